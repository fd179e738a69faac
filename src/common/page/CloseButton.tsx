/*
 * Draws a cross that goes one screen back, or does what the caller gives it. A `design` makes the
 * cross larger and gives it the main colour; without one it is smaller and has the colour of text.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { goBack } from '@/common/navigation/navigationService';
import type { Design } from '@/core/model/records/organisation';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface CloseButtonProps {
  /** Of the bar in which it stands, as on the arrow back. */
  readonly design?: Design;
  readonly style?: StyleProp<ViewStyle>;
  /** Absent: one screen back. */
  readonly onPress?: () => void;
  readonly accessibilityLabel?: string;
}

export const CloseButton = ({ design, style, onPress = goBack, accessibilityLabel }: CloseButtonProps) => {
  const t = useTranslate();
  // One text serves as both name and hint. Only an absent label falls back to the translation; an
  // empty string is kept.
  const label = accessibilityLabel ?? t('terminate');
  // The wrapper keeps the press event away from `onPress` and `goBack`.
  return (
    <AccessibleTouchable
      onPress={() => onPress()}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={label}
      accessibilityState={{ disabled: false }}
      customWrapperStyle={[styles.button, style]}
    >
      <XIcon size={design ? 24 : 20} color={design?.mainColor ?? Look.color.text} />
    </AccessibleTouchable>
  );
};

/**
 * The same component under both kinds of import.
 */
export default CloseButton;

const styles = StyleSheet.create({ button: { justifyContent: 'center', alignItems: 'center' } });
