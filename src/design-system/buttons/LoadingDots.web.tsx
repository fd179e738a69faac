import { StyleSheet, View, type ViewStyle } from 'react-native';
import { DIMMED, DOTS, dotStyles, getDotStyle, type LoadingDotsProps, ROUND } from './loadingDotStyles';

const KEYFRAMES = {
  '0%': { opacity: 1 },
  '33%': { opacity: DIMMED },
  '67%': { opacity: DIMMED },
  '100%': { opacity: 1 },
};

/** The browser's own styles, which the phone's types do not know. It lights the dots by itself. */
const styles = StyleSheet.create({
  dot: {
    animationKeyframes: KEYFRAMES,
    animationDuration: `${ROUND}ms`,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  } as ViewStyle,
});

/** Three dots that light up one after the other. */
export const LoadingDots = ({ size, color, style }: LoadingDotsProps) => (
  <View style={[dotStyles.row, { width: size, height: size }, style]}>
    {DOTS.map((dot) => {
      const animationDelay = `${(dot / DOTS.length - 1) * ROUND}ms`;
      return (
        <View key={dot} style={[getDotStyle(size, color), styles.dot, { animationDelay } as ViewStyle]} />
      );
    })}
  </View>
);
