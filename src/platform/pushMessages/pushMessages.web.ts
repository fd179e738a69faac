/*
 * Gives browsers no token, never calls the listener and drops the badge count.
 */
import type { PushMessage } from './types';

// A browser gets none.

export const requestPushToken = (): Promise<string | undefined> => Promise.resolve(undefined);
export const onPushMessageOpened =
  (_listener: (message: PushMessage) => void): (() => void) =>
  () => {};
export const setBadgeCount = (_count: number): void => {};
