import { isPassing, nameEntries, travelByName } from './namedEntries';

/** What lies over the page, the latest last: the browser's way back takes one away at a time. */
const layers: (() => void)[] = [];

/** Milliseconds within which a travel that the app itself began arrives. */
const ARRIVAL = 1000;
/** Until when each of those that are on their way is waited for. */
let ownTravels: readonly number[] = [];
let isReturning = false;

interface Entry {
  readonly key: string;
  readonly url: string | null;
  readonly sameDocument: boolean;
}

interface Entries {
  readonly currentEntry: { readonly index: number } | null;
  readonly entries: () => readonly Entry[];
  readonly traverseTo: (key: string) => Readonly<Record<'committed' | 'finished', Promise<unknown>>>;
}

/** Newer browsers know where an entry stands; in others the way back is one step. */
const getEntries = (): Entries | undefined => (window as { navigation?: Entries }).navigation;
const getPosition = (): number | undefined => getEntries()?.currentEntry?.index;
const getEntry = (distance: number): Entry | undefined =>
  getEntries()?.entries()[(getPosition() ?? 0) + distance];
let position: number | undefined;

const step = (distance: number): void => History.prototype.go.call(window.history, distance);

/**
 * Pages in frames put their steps between those of the app. A course that took a step meant for the app would show, and
 * remember, where the learner was before: so the entry is named, where the browser can find it.
 */
const travel = (distance: number): void => {
  const target = distance ? getEntry(distance) : undefined;
  if (!target) {
    step(distance);
    return;
  }
  // Another travel may take the place of this one.
  for (const arrival of Object.values(getEntries()?.traverseTo(target.key) ?? {})) arrival.catch(() => {});
};

const takeOwnTravel = (): boolean => {
  const [own, ...others] = ownTravels.filter((end) => Date.now() < end);
  ownTravels = others;
  return own !== undefined;
};

const KEPT_AS = 'doubledEntries';

const readDoubled = (): readonly string[] => {
  try {
    return JSON.parse(sessionStorage.getItem(KEPT_AS) ?? '[]');
  } catch {
    return [];
  }
};

/**
 * The entries whose page has a second one above them, by their keys. The browser's history outlives the page: after a reload
 * the way back would else lead to an entry that shows nothing of its own.
 */
const doubled = new Set(readDoubled());

const keepDoubled = (): void => {
  try {
    sessionStorage.setItem(KEPT_AS, JSON.stringify([...doubled]));
  } catch {
    // Some browsers keep nothing: the way back takes one step more there.
  }
};

/** Forgets that an entry has a second one, and tells whether it had. */
const takeDoubled = (entry: Entry | undefined): boolean => {
  const wasDoubled = doubled.delete(entry?.key ?? '');
  if (wasDoubled) keepDoubled();
  return wasDoubled;
};

/** How long the browser's history was when the latest second entry came. */
let lengthWhenDoubled = 0;

const isSecond = (distance: number): boolean => doubled.has(getEntry(distance - 1)?.key ?? '');

/** How many entries lie between here and the page so many pages away. */
const countEntries = (pages: number): number => {
  // Where entries can't be told apart none was doubled.
  if (!getEntry(0)) return pages;
  const direction = Math.sign(pages);
  let entries = 0;
  for (let left = Math.abs(pages); left > 0 && getEntry(entries); entries += direction)
    if (!isSecond(direction < 0 ? entries : entries + 1)) left -= 1;
  return entries;
};

/**
 * One step back from here would end the app, where the page before is another site's, or go to a frame, where one has
 * steps of its own. Nobody could stop either.
 */
const isStepLost = (): boolean => {
  if (!getEntry(-1)?.sameDocument) return true;
  const isTaken = isSecond(0) && window.history.length === lengthWhenDoubled;
  return !isTaken && document.querySelector('iframe:not([hidden])') !== null;
};

/** A second entry for the same page takes the step that would be lost. */
const notePosition = (): void => {
  const current = getEntry(0);
  if (current && isStepLost()) {
    doubled.add(current.key);
    keepDoubled();
    window.history.pushState(window.history.state, '');
    lengthWhenDoubled = window.history.length;
  }
  position = getPosition();
};

/**
 * Somebody went back while something lay over the page: the browser is there already, the app isn't. So the browser
 * returns to where it was, the navigator hears of neither, and the uppermost layer goes.
 */
const onPopState = (event: PopStateEvent): void => {
  if (isPassing()) {
    event.stopImmediatePropagation();
    return;
  }
  if (isReturning) {
    isReturning = false;
    event.stopImmediatePropagation();
    // The layer that went may have left its place to another.
    if (layers.length) notePosition();
    return;
  }
  const isOwn = takeOwnTravel();
  const now = getPosition();
  const leave = layers.at(-1);
  if (!leave && takeDoubled(getEntry(0))) {
    // Nothing has changed for the eye: whoever goes back from a second entry means what lies before the first.
    event.stopImmediatePropagation();
    // The page above may be another one by now, as home is after the sign-in: whoever comes forward again finds that one.
    const { url } = getEntry(1) ?? {};
    if (url) window.history.replaceState(window.history.state, '', url);
    step(-1);
    return;
  }
  if (!leave || isOwn) return;
  const distance = position === undefined || now === undefined ? 1 : position - now;
  // The side menu has an entry of its own, which the navigator takes back.
  if (distance === 0) return;
  event.stopImmediatePropagation();
  isReturning = true;
  travel(distance);
  leave();
};

/** To be called before the navigator is there: whoever listens first hears first. */
export const watchWayBack = (): void => {
  // Whoever opens the page here has not come from the second entry.
  takeDoubled(getEntry(0));
  if (!getEntries()) nameEntries();
  // The app's own way back comes with the same event, and must arrive.
  window.history.go = (distance) => {
    ownTravels = [...ownTravels, Date.now() + ARRIVAL];
    if (getEntries()) travel(countEntries(distance ?? 0));
    else travelByName(distance ?? 0);
  };
  window.addEventListener('popstate', onPopState);
};

/** Gives a layer its turn when somebody goes back in the browser. The function given takes it off again. */
export const takeWayBack = (leave: () => void): (() => void) => {
  // A new entry would cut off the one that the browser is returning to.
  if (!isReturning) notePosition();
  layers.push(leave);
  return () => {
    layers.splice(layers.indexOf(leave), 1);
  };
};
