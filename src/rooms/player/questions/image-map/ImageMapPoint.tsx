/*
 * Puts a round pin on the picture at a given place and lets it spring out as it appears. The
 * animation is a wrapper of its own, so other marks can use it with their own content.
 */
import { type ReactNode, useEffect } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { Box } from '@/core/model/records/common';
import { shadows } from '@/design-system/earlier/tokens';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { MapPinIcon } from '@/design-system/icons/general/MapPinIcon';
import { getCentredStyle } from './placement';

interface PopProps {
  readonly label?: string;
  readonly children?: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
}

/** Springs out of the picture. */
export const Pop = ({ label, children, style }: PopProps) => {
  const scale = useAnimationValue(0.01);
  // Grows to 1.2 in 425 ms and settles at 1 in another 175, so 600 ms in all. It runs on mount and
  // is stopped if the mark goes away earlier.
  useEffect(() => {
    const move = (toValue: number, duration: number) =>
      Animated.timing(scale, { toValue, duration, useNativeDriver: canUseNativeDriver });
    const pop = Animated.sequence([move(1.2, 425), move(1, 175)]);
    pop.start();
    return () => pop.stop();
  }, [scale]);
  // Only a mark with a label gets the role of an image; otherwise it has no name to announce.
  return (
    <Animated.View
      role={label ? 'img' : undefined}
      aria-label={label}
      style={[style, { transform: [{ scale }] }]}
    >
      {children}
    </Animated.View>
  );
};

interface ImageMapPointProps {
  /** A spot, or a zone in whose middle the pin stands. */
  readonly place: Partial<Box>;
  readonly color?: string;
  /** What it stands for, for those who can't see where it is. */
  readonly label?: string;
}

/**
 * Disc and pin follow from this one size: a corner radius of 22 and an icon of about 27.
 */
const SIZE = 44;

export const ImageMapPoint = ({ place, color, label }: ImageMapPointProps) => (
  <Pop label={label} style={[styles.disc, getCentredStyle(place, SIZE)]}>
    <MapPinIcon size={0.62 * SIZE} weight="fill" color={color} />
  </Pop>
);

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: 'white',
    ...shadows.soft,
  },
});
