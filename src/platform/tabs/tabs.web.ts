import type { TabMessage } from './types';

const CHANNEL = 'orva';

/** How long a tab waits for its turn: one that a phone's browser has put to sleep may never give it back. */
const PATIENCE = 15_000;

let channel: BroadcastChannel | undefined;

const getChannel = (): BroadcastChannel | undefined => {
  if (typeof BroadcastChannel !== 'undefined') channel ??= new BroadcastChannel(CHANNEL);
  return channel;
};

/** Tells the other open pages of this app. */
export const tellOtherTabs = (message: TabMessage): void => getChannel()?.postMessage(message);

export const hearOtherTabs = (listener: (message: TabMessage) => void): void =>
  getChannel()?.addEventListener('message', ({ data }: MessageEvent<TabMessage>) => listener(data));

/** Starts this page anew: it then shows what the device holds by now. */
export const startTabAnew = (): void => {
  window.history.replaceState({ ...window.history.state, isFollowing: true }, '');
  window.location.reload();
};

/** Has this page started because of what happened in another one? True until it shows a screen of its own. */
export const isFollowingOtherTab = (): boolean => Boolean(window.history.state?.isFollowing);

/** Runs `work` while no other page runs work of that name. */
export const inOneTab = async <Result>(name: string, work: () => Promise<Result>): Promise<Result> => {
  // Browsers offer locks on secure pages only.
  if (!navigator.locks) return work();
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), PATIENCE);
  let hasBegun = false;
  try {
    return await navigator.locks.request(name, { signal: patience.signal }, () => {
      hasBegun = true;
      return work();
    });
  } catch (error) {
    // Nobody gave the lock: in time, or at all, as where the browser keeps nothing for this page.
    if (hasBegun) throw error;
    return work();
  } finally {
    clearTimeout(timer);
  }
};

const HELD = 'held:';

let heldHere: readonly string[] = [];
let heldElsewhere: ReadonlySet<string> = new Set();

/**
 * Keeps something for this page, like a text that somebody edits in it, until the function that it gives back is called
 * or the page is closed. Other pages learn it when they look.
 */
export const holdInThisTab = (name: string): (() => void) => {
  let release = (): void => {};
  const released = new Promise<void>((done) => {
    release = done;
  });
  heldHere = [...heldHere, name];
  navigator.locks?.request(HELD + name, { mode: 'shared' }, () => released).catch(() => {});
  return () => {
    heldHere = heldHere.filter((_other, index) => index !== heldHere.indexOf(name));
    release();
  };
};

/** What other pages hold now, for `isHeldByOtherTab`. */
export const lookAtOtherTabs = async (): Promise<void> => {
  // Where the browser keeps nothing for this page, it knows of no other one either.
  const { held = [] } = (await navigator.locks?.query().catch(() => undefined)) ?? {};
  const own = [...heldHere];
  const names = held.flatMap(({ name = '' }) => (name.startsWith(HELD) ? [name.slice(HELD.length)] : []));
  heldElsewhere = new Set(
    names.filter((name) => {
      const place = own.indexOf(name);
      if (place >= 0) own.splice(place, 1);
      return place < 0;
    }),
  );
};

/** As the last look found it. */
export const isHeldByOtherTab = (name: string): boolean => heldElsewhere.has(name);
