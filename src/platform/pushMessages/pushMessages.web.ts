import type { PushMessage, PushToken } from './types';

// A browser gets none.

export const requestPushToken = (): Promise<PushToken | undefined> => Promise.resolve(undefined);
export const onPushMessageOpened =
  (_listener: (message: PushMessage) => void): (() => void) =>
  () => {};
export const setBadgeCount = (_count: number): void => {};
