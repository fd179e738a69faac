import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { takeWayBack } from '@/platform/wayBack/wayBack.web';
import type { UsePressOutside } from './types';

/** The browser tells of every press itself. */
export const PressOutsideProvider = ({ children }: { readonly children: ReactNode }) => children;

export const usePressOutside: UsePressOutside = (views, onPressOutside, isActive) => {
  const leave = useEffectEvent((event: KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    // A dialog around it stays open.
    event.preventDefault();
    onPressOutside();
  });
  const judge = useEffectEvent((event: PointerEvent) => {
    const isInside = views.some(({ current }) =>
      (current as unknown as HTMLElement | null)?.contains(event.target as Node),
    );
    if (!isInside) onPressOutside();
  });

  const close = useEffectEvent(() => onPressOutside());

  useEffect(() => {
    if (!isActive) return;
    const listener = (event: PointerEvent) => judge(event);
    // Before anything else hears of it: what stops the event must not keep a menu open.
    const keyListener = (event: KeyboardEvent) => leave(event);
    document.addEventListener('pointerdown', listener, true);
    document.addEventListener('keydown', keyListener, true);
    const giveWayBack = takeWayBack(() => close());
    return () => {
      giveWayBack();
      document.removeEventListener('pointerdown', listener, true);
      document.removeEventListener('keydown', keyListener, true);
    };
  }, [isActive]);
};
