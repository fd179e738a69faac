/*
 * Draws a smiley, a sad smiley or a trophy for the result, growing into place with a spring when
 * it appears. It is hidden from screen readers, so the words next to it have to tell the result.
 */
import { useEffect } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { spring } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { SmileyIcon } from '@/design-system/icons/general/SmileyIcon';
import { SmileySadIcon } from '@/design-system/icons/general/SmileySadIcon';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import { Tokens } from '@/design-system/tokens/tokens';

interface AchievementMarkProps {
  readonly isSucceeded: boolean;
  readonly size: number;
  /** The mark as a picture of its own, on a disc. */
  readonly isPicture?: boolean;
}

/** The result at a glance. It jumps into its place. */
export const AchievementMark = ({ isSucceeded, size, isPicture = false }: AchievementMarkProps) => {
  // Starts at 60 percent, not at 0, so the mark is visible from the first frame.
  const scale = useAnimationValue(0.6);
  useEffect(() => {
    // The spring overshoots 1 and settles back, which makes the jump. Scale is a transform, one of
    // the properties the native driver can animate.
    spring(scale, { toValue: 1, speed: 8, bounciness: 14, useNativeDriver: canUseNativeDriver }).start();
  }, [scale]);
  const tone = isSucceeded ? 'success' : 'warning';
  // The trophy belongs to the large picture; failure has the same icon in both forms.
  const SuccessIcon = isPicture ? TrophyIcon : SmileyIcon;
  const Icon = isSucceeded ? SuccessIcon : SmileySadIcon;
  // On a disc, `size` is the disc and the icon takes 62 percent of it: 128 leaves about 79.
  // Without a disc the icon has the full size.
  return (
    <Animated.View
      aria-hidden
      style={[
        { transform: [{ scale }] },
        isPicture && [
          styles.disc,
          { width: size, height: size, backgroundColor: Tokens.color.background[tone].default },
        ],
      ]}
    >
      <Icon size={isPicture ? size * 0.62 : size} weight="fill" color={Tokens.color.icon[tone].secondary} />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', borderRadius: Tokens.radius.rounded },
});
