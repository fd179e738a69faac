import { isAndroid, isWeb } from './platformFlags';

/** Touchables may answer a press with the system's ripple. */
export const canUseRipple: boolean = isAndroid;
/** Without a pointer, what a hover would reveal is shown at all times. */
export const canUseHover: boolean = isWeb;
export const canUseTouch: boolean =
  !isWeb || (typeof navigator !== 'undefined' && navigator.maxTouchPoints > 0);
