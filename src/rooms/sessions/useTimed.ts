import { useSyncExternalStore } from 'react';

const TICK = 10_000;
const listeners = new Set<() => void>();
let timer: ReturnType<typeof setInterval> | undefined;

const subscribe = (listener: () => void): (() => void) => {
  listeners.add(listener);
  timer ??= setInterval(() => {
    for (const notify of listeners) notify();
  }, TICK);
  return () => {
    listeners.delete(listener);
    if (listeners.size) return;
    clearInterval(timer);
    timer = undefined;
  };
};

/** What depends on the time of day, such as whether a session has begun. The view is drawn anew when it changes. */
export const useTimed = <Value extends string | number | boolean | undefined>(read: () => Value): Value =>
  useSyncExternalStore(subscribe, read, read);
