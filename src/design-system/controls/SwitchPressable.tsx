/*
 * Makes a row out of its children and gives it the role, the spoken state and the press of a
 * switch. It keeps no state: a press passes the opposite of `isChecked` to `onChange`, and the row
 * changes when the owner renders it again with the new value.
 */
import type { ReactNode } from 'react';
import {
  type AccessibilityProps,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

export interface SwitchState {
  readonly isChecked: boolean;
  /** Receives the state wanted. */
  readonly onChange?: (isChecked: boolean) => void;
  readonly isDisabled?: boolean;
  readonly accessibilityLabel?: string;
  readonly containerStyle?: StyleProp<ViewStyle>;
}

/**
 * The children are the visible part, such as a track with a label beside it; pressing them presses
 * the row.
 */
interface SwitchPressableProps extends SwitchState {
  readonly children: ReactNode;
}

/** The row that turns a switch over, wherever it is pressed. */
export const SwitchPressable = ({
  isChecked,
  onChange,
  isDisabled = false,
  accessibilityLabel,
  containerStyle,
  children,
}: SwitchPressableProps) => {
  const t = useTranslate();
  // Browsers say by themselves whether a switch is on; phones read the text.
  const state: AccessibilityProps =
    Platform.OS === 'web'
      ? { 'aria-checked': isChecked }
      : { 'aria-valuetext': t(`accessibilitySettings.${isChecked ? 'activated' : 'deactivated'}`) };
  // Two presses before the owner renders again ask for the same state, since both negate the same
  // `isChecked`. `containerStyle` comes last and so wins over the row's own styles.
  return (
    <Pressable
      role="switch"
      aria-label={accessibilityLabel}
      {...state}
      disabled={isDisabled}
      onPress={() => onChange?.(!isChecked)}
      style={[styles.row, getPressableStyle(isDisabled), containerStyle]}
    >
      {children}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: Tokens.size.pressable,
    borderRadius: Tokens.radius.xs,
  },
});
