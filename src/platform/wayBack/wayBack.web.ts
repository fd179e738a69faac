/** What lies over the page, the latest last: the browser's way back takes one away at a time. */
const layers: (() => void)[] = [];

/** Milliseconds within which a travel that the app itself began arrives. */
const ARRIVAL = 1000;
let ownTravelUntil = 0;
let isReturning = false;

/** Newer browsers know where an entry stands; in others the way back is one step. */
const getPosition = (): number | undefined =>
  (window as { navigation?: { currentEntry?: { index: number } } }).navigation?.currentEntry?.index;
let position: number | undefined;

/**
 * Somebody went back while something lay over the page: the browser is there already, the app isn't. So the browser
 * returns to where it was, the navigator hears of neither, and the uppermost layer goes.
 */
const onPopState = (event: PopStateEvent): void => {
  if (isReturning) {
    isReturning = false;
    event.stopImmediatePropagation();
    return;
  }
  const leave = layers.at(-1);
  if (!leave || Date.now() < ownTravelUntil) return;
  const now = getPosition();
  const distance = position === undefined || now === undefined ? 1 : position - now;
  // The side menu has an entry of its own, which the navigator takes back.
  if (distance === 0) return;
  event.stopImmediatePropagation();
  isReturning = true;
  History.prototype.go.call(window.history, distance);
  leave();
};

/** To be called before the navigator is there: whoever listens first hears first. */
export const watchWayBack = (): void => {
  // The app's own way back comes with the same event, and must arrive.
  window.history.go = (distance) => {
    ownTravelUntil = Date.now() + ARRIVAL;
    History.prototype.go.call(window.history, distance);
  };
  window.addEventListener('popstate', onPopState);
};

/** Gives a layer its turn when somebody goes back in the browser. The function given takes it off again. */
export const takeWayBack = (leave: () => void): (() => void) => {
  position = getPosition();
  layers.push(leave);
  return () => {
    layers.splice(layers.indexOf(leave), 1);
  };
};
