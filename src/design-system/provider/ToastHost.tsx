import { type ComponentType, useEffect, useState } from 'react';
import { subscribeToToasts } from '@/design-system/toasts/toasts';

const PAUSE = 3000;
/** The first screen comes first, unless there is something to say already. */
const HEAD_START = 1000;

/**
 * Fetches the toasts after the first frame, which needs none. Whatever is said before they are there, or without a
 * line, is shown as soon as they come.
 */
export const ToastHost = () => {
  const [Toasts, setToasts] = useState<ComponentType>();
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const load = (): void => {
      import('@/design-system/toasts/ToastProvider').then(
        ({ ToastProvider }) => setToasts(() => ToastProvider),
        () => {
          timer = setTimeout(load, PAUSE);
        },
      );
    };
    timer = setTimeout(load, HEAD_START);
    const stop = subscribeToToasts(() => {
      stop();
      clearTimeout(timer);
      load();
    });
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, []);
  return Toasts ? <Toasts /> : null;
};
