/*
 * Draws a shield with the outcome written on a band across it, and lets both grow together on
 * mount. The label and the colours come from the caller, and the growth does not start again when
 * they change.
 */
import { useEffect } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { Look } from '@/design-system/tokens/look';
import { Heading } from '@/design-system/typography/Heading';
import { type SceneColors, Shield } from './drawings';

interface BattleResultProps {
  readonly label: string;
  /**
   * Width and height of the shield; the place of the band is derived from it too.
   */
  readonly size: number;
  readonly colors: SceneColors;
  readonly isLarge: boolean;
}

const DURATION = 600;

/** The outcome in a word, on a band that grows over a shield. */
export const BattleResult = ({ label, size, colors, isLarge }: BattleResultProps) => {
  const progress = useAnimationValue(0);
  // The back easing overshoots its target by about 7 percent before it settles.
  useEffect(() => {
    const growth = timing(progress, {
      toValue: 1,
      duration: DURATION,
      easing: Easing.out(Easing.back(1.4)),
      useNativeDriver: canUseNativeDriver,
      isInteraction: false,
    });
    growth.start();
    return () => growth.stop();
  }, [progress]);
  // The range is not clamped, so the overshoot gets through: 1.07 gives a scale of about 1.05, and
  // then it returns to 1.
  const scale = progress.interpolate({ inputRange: [0, 1], outputRange: [0.25, 1] });
  // The band follows the shield in the layout and is pulled up over it: a size of 120 gives a
  // margin of -74.4.
  return (
    <Animated.View style={[styles.result, { transform: [{ scale }] }]}>
      <Shield size={size} colors={colors} />
      <View style={[styles.band, { marginTop: -size * 0.62, backgroundColor: colors.dark }]}>
        <Heading namespace="Vedo" level={isLarge ? 2 : 5} color="white" style={styles.text}>
          {label}
        </Heading>
      </View>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  result: { alignItems: 'center' },
  band: {
    maxWidth: 280,
    paddingHorizontal: 18,
    paddingVertical: 8,
    borderRadius: Look.corner.field,
    borderWidth: 2,
    borderColor: 'white',
  },
  text: { textAlign: 'center' },
});
