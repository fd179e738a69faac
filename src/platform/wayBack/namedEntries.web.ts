/** Within this time the browser has travelled, if it does at all. */
const TRAVEL = 100;
const MOST_TRIES = 5;

/** The app's own entries in their order, by the names that the navigator gives them. */
let names: readonly unknown[] = [];
let target: unknown;

const getName = (): unknown => window.history.state?.id;

const travelOn = (tries: number): void => {
  if (target === undefined) return;
  const distance = names.indexOf(target) - names.indexOf(getName());
  if (!distance || !tries) {
    target = undefined;
    return;
  }
  History.prototype.go.call(window.history, distance);
  setTimeout(travelOn, TRAVEL, tries - 1);
};

/**
 * For browsers that don't tell the entries of their history apart. Pages in frames put their steps between those of the app, and
 * a way back of some steps ends among them: it is gone on with until the entry is there that was meant.
 */
export const nameEntries = (): void => {
  names = [getName()];
  window.history.pushState = (...change) => {
    target = undefined;
    const before = names.slice(0, names.indexOf(getName()) + 1);
    History.prototype.pushState.apply(window.history, change);
    names = [...before, getName()];
  };
  window.history.replaceState = (...change) => {
    const position = names.indexOf(getName());
    History.prototype.replaceState.apply(window.history, change);
    names = position < 0 ? [getName()] : names.with(position, getName());
  };
};

/** Goes so many pages of the app. Of the entries before a reload nothing is known. */
export const travelByName = (pages: number): void => {
  target = names[names.indexOf(getName()) + pages];
  if (target === undefined) History.prototype.go.call(window.history, pages);
  else travelOn(MOST_TRIES);
};

/** The browser has come to a page that is only passed. */
export const isPassing = (): boolean => target !== undefined && getName() !== target;

/** Tells whether the browser has come where the app itself sent it. */
export const takeArrival = (): boolean => {
  const isThere = target !== undefined && getName() === target;
  if (isThere) target = undefined;
  return isThere;
};
