/*
 * A wide button that leads on, with the NEXT keys as a second way to do the same. Both call the
 * same onPress without arguments, and isDisabled switches off both, so that a key can't get past a
 * disabled button.
 */
import { StyleSheet } from 'react-native';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import type { LabelButtonProps } from '@/design-system/buttons/types';
import { ACTION_KEYS, KEY_PRESSED_DELAY, useKeyPress } from '@/design-system/hooks/useKeyPress';
import { useTranslate } from '@/i18n/useTranslate';

interface QuestionNextButtonProps
  extends Pick<
    LabelButtonProps,
    'label' | 'accessibilityLabel' | 'isDisabled' | 'LeadingIcon' | 'TrailingIcon'
  > {
  /**
   * Left out, the choice of colour is up to the button.
   */
  readonly mainColor?: string;
  readonly onPress: () => void;
}

export const QuestionNextButton = ({
  mainColor,
  onPress,
  label,
  accessibilityLabel,
  isDisabled = false,
  ...icons
}: QuestionNextButtonProps) => {
  const t = useTranslate();
  // Stands in for a missing or empty label, and separately for a missing or empty
  // accessibilityLabel.
  const usualLabel = t('global-user:lesson.chapter.button.next');
  useKeyPress(ACTION_KEYS.NEXT, () => onPress(), { isEnabled: !isDisabled, delay: KEY_PRESSED_DELAY });
  return (
    <APPLabelButtonDWQ
      {...icons}
      size="large"
      variant="primary-default"
      color={mainColor}
      label={label || usualLabel}
      accessibilityLabel={accessibilityLabel || usualLabel}
      isDisabled={isDisabled}
      onPress={() => onPress()}
      containerStyle={styles.box}
      style={styles.fullWidth}
    />
  );
};

const styles = StyleSheet.create({ box: { flex: 1 }, fullWidth: { width: '100%' } });
