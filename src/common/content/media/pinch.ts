import type { RefObject } from 'react';
import type { ViewInstance, ViewProps } from 'react-native';

export interface Pinch {
  /** How much further apart the fingers are than a moment ago. */
  readonly factor: number;
  /** The middle between them. */
  readonly x: number;
  readonly y: number;
}

/** What the view gets that two fingers zoom. */
export type UsePinch = (view: RefObject<ViewInstance | null>, onPinch: (pinch: Pinch) => void) => ViewProps;

interface Touch {
  readonly pageX: number;
  readonly pageY: number;
}

/** Follows two fingers from one moment to the next. */
export const createPinch = () => {
  let before: number | undefined;
  return {
    end: (): void => {
      before = undefined;
    },
    move: (one?: Touch, other?: Touch): Pinch | undefined => {
      const last = before;
      before = one && other && Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY);
      if (!one || !other || !last || !before) return undefined;
      return {
        factor: before / last,
        x: (one.pageX + other.pageX) / 2,
        y: (one.pageY + other.pageY) / 2,
      };
    },
  };
};
