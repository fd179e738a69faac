import type { Presence } from './types';

const KEY = 'last-presence';
const LOCKED = 'locked';

const write = (...words: readonly (string | number)[]): void => {
  try {
    localStorage.setItem(KEY, words.join(' '));
  } catch {
    // Where nothing may be kept, the time in the store has to do.
  }
};

/**
 * Notes that somebody is here, for all pages of the browser. A page that leaves for another address is ended before its
 * database has written; this is kept at once.
 */
export const notePresence = (session: number): void => write(session, Date.now());

/** When the user of that session was last here, in whichever page. */
export const readPresence = (session: number): Presence | undefined => {
  try {
    const [owner, time, mark] = (localStorage.getItem(KEY) ?? '').split(' ');
    return Number(owner) === session && Number(time)
      ? { time: Number(time), isLocked: mark === LOCKED }
      : undefined;
  } catch {
    return undefined;
  }
};

/** Notes that the device was locked. It holds until somebody is noted again, whatever becomes of the clock. */
export const noteLock = (session: number): void => {
  const presence = readPresence(session);
  if (presence) write(session, presence.time, LOCKED);
};
