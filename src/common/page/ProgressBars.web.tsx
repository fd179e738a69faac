import { StyleSheet, View, type ViewStyle } from 'react-native';
import { BAR_MOTIONS, type BarMotion, type Course, type ProgressBarsProps } from './progressBarMotion';

const STEPS = 40;

const easeInOut = (time: number): number => (time < 0.5 ? 2 * time ** 2 : 1 - 2 * (1 - time) ** 2);

/** The value at a progress; past the last point it goes on as before. */
const follow = (course: Course, progress: number): number => {
  const next = course.findIndex(([at], index) => index > 0 && at >= progress);
  const end = next === -1 ? course.length - 1 : next;
  const [from = [0, 0], to = [1, 0]] = course.slice(end - 1, end + 1);
  return from[1] + ((to[1] - from[1]) * (progress - from[0])) / (to[0] - from[0]);
};

// A browser eases from one keyframe to the next, not the whole way: the easing is worked into the keyframes.
const toKeyframes = ({ distance, scale }: BarMotion) =>
  Object.fromEntries(
    Array.from({ length: STEPS + 1 }, (_, step) => {
      const progress = easeInOut(step / STEPS);
      const shift = (100 * follow(distance, progress)).toFixed(2);
      const transform = `translateX(${shift}%) scaleX(${follow(scale, progress).toFixed(4)})`;
      return [`${(100 * step) / STEPS}%`, { transform }];
    }),
  );

/** The browser moves the bars by itself, also while the app is busy. */
export const ProgressBars = ({ color, duration = 5000 }: ProgressBarsProps) => {
  const look = { backgroundColor: color, animationDuration: `${duration}ms` };
  return (
    <>
      <View style={[styles.bar, styles.first, look]} />
      <View style={[styles.bar, styles.second, look]} />
    </>
  );
};

/** The browser's own styles, which the phone's types do not know. */
const sweep = (bar: number): ViewStyle => {
  const motion = BAR_MOTIONS[bar];
  return {
    animationKeyframes: motion && toKeyframes(motion),
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  } as ViewStyle;
};

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, bottom: 0, left: '-101%', width: '100%' },
  first: sweep(0),
  second: sweep(1),
});
