import { type ComponentType, useEffect, useState } from 'react';

const PAUSE = 3000;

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
    load();
    return () => clearTimeout(timer);
  }, []);
  return Toasts ? <Toasts /> : null;
};
