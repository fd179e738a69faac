import type { StackScreenOptions } from './stackViewTypes';

/** Pages draw their own headers; a swipe would take a learner out of a lesson. */
export const getDefaultStackScreenOptions = (): StackScreenOptions => ({
  headerShown: false,
  gestureEnabled: false,
});

/** For screens that open as a sheet does. */
export const getSlideFromBottomAnimationConfig = (): StackScreenOptions => ({
  animation: 'slide_from_bottom',
});
