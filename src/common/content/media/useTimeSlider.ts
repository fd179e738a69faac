import { useRef, useState } from 'react';
import type { Ms } from '@/core/model/records/common';
import { type Media, TICK } from './useMedia';

/** From one end to the other with the keyboard. */
const STEPS = 100;

/** For a slider through a film or sound, which goes there when it is let go. */
export const useTimeSlider = ({ time, duration, goTo }: Media, onTouch?: () => void) => {
  const [dragged, setDragged] = useState<Ms>();
  /** A key moves the thumb and lets it go before anything is drawn. */
  const target = useRef<Ms>(undefined);
  const shownTime = dragged ?? time;
  return {
    shownTime,
    sliderProps: {
      value: shownTime,
      maximumValue: duration || 1,
      step: Math.max(TICK, duration / STEPS),
      onValueChange: (value: Ms) => {
        onTouch?.();
        target.current = value;
        setDragged(value);
      },
      onSlidingComplete: () => {
        if (target.current !== undefined && duration) goTo(target.current);
        target.current = undefined;
        setDragged(undefined);
      },
    },
  };
};
