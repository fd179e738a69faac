import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const keep = (isEnabled: boolean): void => {
  isReduced = isEnabled;
};

AccessibilityInfo.isReduceMotionEnabled().then(keep, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', keep);

/** Whether the user has asked the device for less motion. */
export const isMotionReduced = (): boolean => isReduced;
