import { useEffect, useEffectEvent } from 'react';
import { createPinch, type UsePinch } from './pinch';

/** Browsers tell of two fingers on a touchpad as of a wheel that is turned with the control key down. */
const WHEEL_STEP = 100;

export const usePinch: UsePinch = (view, onPinch) => {
  const tell = useEffectEvent(onPinch);
  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (!element) return undefined;
    const fingers = createPinch();
    const listening = new AbortController();
    // The browser would zoom the page, with the buttons over the picture.
    const settings = { passive: false, signal: listening.signal };
    const onTouch = (event: TouchEvent): void => {
      if (event.touches.length === 2) event.preventDefault();
      const pinch = fingers.move(event.touches[0], event.touches[1]);
      if (pinch) tell(pinch);
    };
    const onWheel = (event: WheelEvent): void => {
      if (!event.ctrlKey) return;
      event.preventDefault();
      tell({ factor: Math.exp(-event.deltaY / WHEEL_STEP), x: event.clientX, y: event.clientY });
    };
    element.addEventListener('touchstart', onTouch, settings);
    element.addEventListener('touchmove', onTouch, settings);
    element.addEventListener('touchend', fingers.end, settings);
    element.addEventListener('wheel', onWheel, settings);
    return () => listening.abort();
  }, [view]);
  return {};
};
