/*
 * Draws the button that confirms an answer and lets a key press do the same as a tap. Both ways
 * run one handler, which reports the press and then shakes the button. A single animated value
 * drives the shift and the tilt, so the two can't drift apart.
 */
import { Animated, StyleSheet } from 'react-native';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { ACTION_KEYS, KEY_PRESSED_DELAY, useKeyPress } from '@/design-system/hooks/useKeyPress';
import { useTranslate } from '@/i18n/useTranslate';
import { isMotionReduced } from '@/platform/reducedMotion/reducedMotion';

interface QuestionValidationButtonProps {
  readonly mainColor?: string;
  readonly disabled: boolean;
  readonly onPress: () => void;
}

/**
 * Sideways offsets, visited in turn. The last is 0, so that the button ends where it began; four
 * steps of 175 ms take 700 ms.
 */
const WIGGLE = [10, -10, 10, 0];
const WIGGLE_STEP = 175;

export const QuestionValidationButton = ({ mainColor, disabled, onPress }: QuestionValidationButtonProps) => {
  const t = useTranslate();
  const offset = useAnimationValue(0);
  const press = (): void => {
    onPress();
    // The press was reported before this, so reduced motion costs the movement and not the answer.
    if (isMotionReduced()) return;
    const steps = WIGGLE.map((toValue) =>
      Animated.timing(offset, { toValue, duration: WIGGLE_STEP, useNativeDriver: canUseNativeDriver }),
    );
    Animated.sequence(steps).start();
  };
  useKeyPress(ACTION_KEYS.NEXT, press, { isEnabled: !disabled, delay: KEY_PRESSED_DELAY });

  // The tilt follows the shift: 10 gives 5deg, 0 gives none.
  const rotate = offset.interpolate({ inputRange: [-10, 10], outputRange: ['-5deg', '5deg'] });
  return (
    <Animated.View style={[styles.box, { transform: [{ translateX: offset }, { rotate }] }]}>
      <APPLabelButtonDWQ
        size="large"
        variant="primary-default"
        color={mainColor}
        label={t('global-user:lesson.chapter.button.validate')}
        isDisabled={disabled}
        onPress={press}
        containerStyle={styles.fullWidth}
        style={styles.fullWidth}
      />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  box: { flex: 1, minHeight: 48, justifyContent: 'center' },
  fullWidth: { width: '100%' },
});
