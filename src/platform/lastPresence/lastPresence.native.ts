import type { Presence } from './types';

/** A phone runs the app once, and its database has the time to write when the app leaves the front. */
export const notePresence = (_session: number): void => {};

export const readPresence = (_session: number): Presence | undefined => undefined;

export const noteLock = (_session: number): void => {};
