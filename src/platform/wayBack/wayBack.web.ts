import { isPassing, nameEntries, takeArrival, travelByName } from './namedEntries';

interface Layer {
  readonly leave: () => void;
  /** A step of a page, such as a sign-in's: what was done there would be lost with the page. A dialog closes with it. */
  readonly isStep: boolean;
}

/** What lies over the page, the latest last: the browser's way back takes one away at a time. */
const layers: Layer[] = [];

interface Entry {
  readonly key: string;
  readonly index: number;
  readonly url: string | null;
  readonly sameDocument: boolean;
}

interface Travel extends Event {
  readonly navigationType: string;
  readonly userInitiated: boolean;
}

interface Entries extends EventTarget {
  readonly currentEntry: Entry | null;
  readonly entries: () => readonly Entry[];
  readonly traverseTo: (key: string) => Readonly<Record<'committed' | 'finished', Promise<unknown>>>;
}

/** Newer browsers tell the entries of their history apart, and ask before somebody leaves one. */
const getEntries = (): Entries | undefined => (window as { navigation?: Entries }).navigation;
const getPosition = (): number => getEntries()?.currentEntry?.index ?? 0;
const getEntry = (distance: number): Entry | undefined => getEntries()?.entries()[getPosition() + distance];

/** The latest travel: whether somebody asked the browser for it, and where it began. */
let latest = { isByUser: false, start: 0 };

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

/**
 * The browser doesn't ask before it leaves the app, nor before a page in a frame takes a step of its own, as a running course
 * does. There a second entry for the same page takes the step.
 */
const keepStep = ({ isStep }: Layer): void => {
  const current = getEntry(0);
  const isLost = isStep && !getEntry(-1)?.sameDocument;
  if (!current || !(isLost || document.querySelector('iframe:not([hidden])'))) return;
  doubled.add(current.key);
  keepDoubled();
  window.history.pushState(window.history.state, '');
};

/**
 * Pages in frames put their steps between those of the app. A course that took a step meant for the app would show, and
 * remember, where the learner was before: so the entry is named.
 */
const travel = (entries: Entries, pages: number): void => {
  const own = entries.entries().filter(({ key }) => !doubled.has(key));
  const target = own[own.findIndex(({ index }) => index === getPosition()) + pages];
  if (!target) return;
  // Another travel may take the place of this one.
  for (const arrival of Object.values(entries.traverseTo(target.key))) arrival.catch(() => {});
};

/** Once the browser and the navigator are done with the step: what a layer does as it goes may be a step of its own. */
const leaveAfterwards = (those: readonly Layer[]): void => {
  setTimeout(() => {
    for (const layer of those) if (layers.includes(layer)) layer.leave();
  });
};

/** Somebody goes back while something lies over the page: the page stays, and the uppermost layer goes. */
const onTravel = (event: Event): void => {
  const { navigationType, userInitiated, cancelable } = event as Travel;
  if (navigationType !== 'traverse') return;
  latest = { isByUser: userInitiated, start: getPosition() };
  const layer = layers.at(-1);
  if (!layer || !userInitiated || !cancelable) return;
  event.preventDefault();
  leaveAfterwards([layer]);
};

/** Somebody has gone back from a second entry to the first. For the eye nothing has changed. */
const takeSecondStep = (): void => {
  const layer = layers.at(-1);
  if (!layer) {
    // They mean what lies before.
    History.prototype.go.call(window.history, -1);
    return;
  }
  keepStep(layer);
  leaveAfterwards([layer]);
};

const onPopState = (event: PopStateEvent): void => {
  if (isPassing()) {
    event.stopImmediatePropagation();
    return;
  }
  const isByUser = getEntries() ? latest.isByUser : !takeArrival();
  if (takeDoubled(getEntry(0))) {
    // The page above may be another one by now, as home is after the sign-in.
    window.history.replaceState(window.history.state, '', getEntry(1)?.url);
    // Whoever comes from further away has come to this page.
    if (latest.start - getPosition() === 1) {
      event.stopImmediatePropagation();
      takeSecondStep();
      return;
    }
  }
  // Dialogs go with the page that was beneath them.
  if (isByUser) leaveAfterwards(layers.filter(({ isStep }) => !isStep).reverse());
};

/** To be called before the navigator is there: whoever listens first hears first. */
export const watchWayBack = (): void => {
  // Whoever opens the page here has not come from the second entry.
  takeDoubled(getEntry(0));
  const entries = getEntries();
  if (entries) entries.addEventListener('navigate', onTravel);
  else nameEntries();
  window.history.go = (pages = 0) => (entries ? travel(entries, pages) : travelByName(pages));
  window.addEventListener('popstate', onPopState);
};

/** Gives a layer its turn when somebody goes back in the browser. The function given takes it off again. */
export const takeWayBack = (leave: () => void, isStep = false): (() => void) => {
  const layer = { leave, isStep };
  keepStep(layer);
  layers.push(layer);
  return () => {
    layers.splice(layers.indexOf(layer), 1);
  };
};
