/*
 * Animates three loading dots from one looping value, with its own constants and styles. Bundlers
 * that know platform suffixes prefer the .native or .web file of the same name, so a change here
 * does not reach those.
 */
import { useEffect } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';

interface LoadingDotsProps {
  readonly size: number;
  readonly color?: string;
  readonly style?: StyleProp<ViewStyle>;
}

const DOTS = [0, 1, 2];
const ROUND = 900;

/** Three dots that light up one after the other. */
export const LoadingDots = ({ size, color, style }: LoadingDotsProps) => {
  const progress = useAnimationValue(0);
  // Linear easing keeps the pace even across rounds; an eased one would slow down or speed up at
  // each restart.
  useEffect(() => {
    const flow = Animated.loop(
      Animated.timing(progress, {
        toValue: DOTS.length,
        duration: ROUND,
        easing: Easing.linear,
        useNativeDriver: canUseNativeDriver,
      }),
    );
    flow.start();
    return () => flow.stop();
  }, [progress]);

  // A size of 24 gives dots of 6, which leaves 6 to share between two gaps of 3. In the opacities
  // below, moment 3 counts as 0 again, so the first dot ends as bright as it began and the loop
  // shows no jump.
  const diameter = size / 4;
  return (
    <View style={[styles.row, { width: size, height: size }, style]}>
      {DOTS.map((dot) => (
        <Animated.View
          key={dot}
          style={{
            width: diameter,
            height: diameter,
            borderRadius: diameter / 2,
            backgroundColor: color,
            opacity: progress.interpolate({
              inputRange: [0, 1, 2, 3],
              outputRange: [0, 1, 2, 3].map((moment) => (moment % DOTS.length === dot ? 1 : 0.35)),
            }),
          }}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
