/** What lies over the page, the latest last: the browser's way back takes one away at a time. */
const layers: (() => void)[] = [];

/** Milliseconds within which a travel that the app itself began arrives. */
const ARRIVAL = 1000;
let ownTravelUntil = 0;
let isReturning = false;

interface Entries {
  readonly currentEntry: { readonly index: number } | null;
  readonly entries: () => readonly { readonly sameDocument: boolean }[];
}

/** Newer browsers know where an entry stands; in others the way back is one step. */
const getEntries = (): Entries | undefined => (window as { navigation?: Entries }).navigation;
const getPosition = (): number | undefined => getEntries()?.currentEntry?.index;
let position: number | undefined;

const travel = (distance: number): void => History.prototype.go.call(window.history, distance);

/** Where the app was opened, once that page has a second entry. */
let doorstep: number | undefined;

/**
 * Before the page on which the app was opened lies what the browser showed until then: one step back would end the app,
 * and nobody could stop it. A second entry for the same page takes that step.
 */
const keepOffDoorstep = (): void => {
  const now = getPosition();
  if (now === undefined || getEntries()?.entries()[now - 1]?.sameDocument) return;
  doorstep = now;
  window.history.pushState(window.history.state, '');
};

const notePosition = (): void => {
  keepOffDoorstep();
  position = getPosition();
};

/**
 * Somebody went back while something lay over the page: the browser is there already, the app isn't. So the browser
 * returns to where it was, the navigator hears of neither, and the uppermost layer goes.
 */
const onPopState = (event: PopStateEvent): void => {
  if (isReturning) {
    isReturning = false;
    event.stopImmediatePropagation();
    // The layer that went may have left its place to another.
    if (layers.length) notePosition();
    return;
  }
  const now = getPosition();
  const leave = layers.at(-1);
  if (!leave && now !== undefined && now === doorstep) {
    // Nothing has changed for the eye: whoever goes back from the first page leaves the app.
    doorstep = undefined;
    event.stopImmediatePropagation();
    travel(-1);
    return;
  }
  if (!leave || Date.now() < ownTravelUntil) return;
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
  // The app's own way back comes with the same event, and must arrive.
  window.history.go = (distance) => {
    ownTravelUntil = Date.now() + ARRIVAL;
    travel(distance ?? 0);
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
