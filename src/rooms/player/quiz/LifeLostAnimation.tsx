/*
 * Plays a heart that sways, splits in two and fades, then calls onEnd. One linear progress value
 * from 0 to 1 drives it all, so the phases below are fractions of DURATION. It starts on mount,
 * and the parent has to remove it when onEnd comes.
 */
import { useEffect, useEffectEvent } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { colors } from '@/design-system/earlier/tokens';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { HeartIcon } from '@/design-system/icons/general/HeartIcon';

const DURATION = 1500;
const SIZE = 180;

/** A heart that breaks. */
export const LifeLostAnimation = ({ onEnd }: { readonly onEnd: () => void }) => {
  const progress = useAnimationValue(0);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    const breaking = Animated.timing(progress, {
      toValue: 1,
      duration: DURATION,
      easing: Easing.linear,
      useNativeDriver: canUseNativeDriver,
    });
    // Stopping on unmount reports finished as false, so onEnd is called just when the animation
    // ran to its end.
    breaking.start(({ finished }) => finished && end());
    return () => breaking.stop();
  }, [progress]);

  // Three swings fill the first half, 0 to 750 ms, and the heart hangs straight again when it
  // breaks.
  const sway = progress.interpolate({
    inputRange: [0, 0.12, 0.25, 0.37, 0.5, 1],
    outputRange: ['0deg', '-6deg', '6deg', '-6deg', '0deg', '0deg'],
  });
  // The halves stay together until 0.5 and move apart until 0.75, that is from 750 to 1125 ms: 26
  // to each side, a gap of 52.
  const half = (direction: 1 | -1) => {
    const along = (distance: number) =>
      progress.interpolate({ inputRange: [0, 0.5, 0.75, 1], outputRange: [0, 0, distance, distance] });
    return { transform: [{ translateX: along(26 * direction) }] };
  };
  const opacity = progress.interpolate({ inputRange: [0, 0.1, 0.85, 1], outputRange: [0, 1, 1, 0] });

  return (
    <Animated.View style={[styles.layer, { opacity }]}>
      <Animated.View style={[styles.heart, { transform: [{ rotate: sway }] }]}>
        <Animated.View style={[styles.half, half(-1)]}>
          <HeartIcon size={SIZE} weight="fill" color={colors.red.$60} />
        </Animated.View>
        <Animated.View style={[styles.half, half(1)]}>
          <View style={styles.rightHeart}>
            <HeartIcon size={SIZE} weight="fill" color={colors.red.$60} />
          </View>
        </Animated.View>
      </Animated.View>
    </Animated.View>
  );
};

/**
 * Each half is a window 90 wide onto a whole heart of 180. The right heart is pulled left by 90,
 * so that its right side shows. The layer lets touches through to the question beneath.
 */
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  heart: { flexDirection: 'row' },
  half: { width: SIZE / 2, height: SIZE, overflow: 'hidden' },
  rightHeart: { marginLeft: -SIZE / 2 },
});
