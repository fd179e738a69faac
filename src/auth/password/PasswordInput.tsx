/*
 * Renders a labelled input for passwords with an eye button that switches between hidden and
 * readable text. The text belongs to the caller, while whether it is readable is state of this
 * component alone. The look derives from the main colour, and the autofill hints depend on whether
 * the password is new or an existing one.
 */
import { useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { fieldStyles, getFieldLook } from '@/auth/fieldStyles';
import { palette } from '@/design-system/earlier/palette';
import { EyeIcon } from '@/design-system/icons/general/EyeIcon';
import { EyeSlashIcon } from '@/design-system/icons/general/EyeSlashIcon';
import { LabelledTextInput } from '@/design-system/selects/inline/LabelledTextInput';
import { useTranslate } from '@/i18n/useTranslate';

interface PasswordInputProps {
  readonly value: string;
  readonly onChange: (text: string) => void;
  readonly label?: string;
  readonly placeholder?: string;
  readonly placeholderTextColor?: string;
  readonly error?: boolean;
  readonly errorMessage?: string;
  readonly editable?: boolean;
  readonly onSubmitEditing?: () => void;
  readonly autoFocus?: boolean;
  /** The user makes a password up: the device may offer one. */
  readonly isNewPassword?: boolean;
  readonly mainColor: string;
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly labelStyle?: StyleProp<TextStyle>;
}

/**
 * Both the button's size and the field's end padding come from this number, so long text stops
 * before the button instead of running under it.
 */
const TOUCH_SIZE = 48;

/** A field whose text is hidden until the user wants to see it. */
export const PasswordInput = ({
  value,
  mainColor,
  isNewPassword = false,
  labelStyle,
  ...inputProps
}: PasswordInputProps) => {
  const t = useTranslate();
  const [isShown, setIsShown] = useState(false);
  const look = getFieldLook(mainColor);
  // The icon shows what a press will do, not the present state: a slashed eye while the text is
  // readable.
  const Icon = isShown ? EyeSlashIcon : EyeIcon;

  // Handed to the input as a function that renders the button. It is announced as a checkbox whose
  // label stays the same, so the checked state alone tells whether the password is shown.
  const toggle = () => (
    <Pressable
      role="checkbox"
      aria-label={t('global-user:login.loginConnect.showPassword')}
      aria-checked={isShown}
      onPress={() => setIsShown(!isShown)}
      style={styles.toggle}
    >
      <Icon size={22} color={palette.darkBlue300} />
    </Pressable>
  );

  // Order matters here: the look may bring a style of its own, so the last style prop merges it
  // with the end padding instead of replacing it. An empty field gets no button, as there is
  // nothing to reveal.
  return (
    <LabelledTextInput
      {...inputProps}
      {...look}
      mainColor={mainColor}
      value={value}
      secureTextEntry={!isShown}
      textContentType={isNewPassword ? 'newPassword' : 'password'}
      autoComplete={isNewPassword ? 'new-password' : 'current-password'}
      labelStyle={[fieldStyles.label, labelStyle]}
      displayIcon={value ? toggle : undefined}
      style={[look.style, styles.field]}
    />
  );
};

const styles = StyleSheet.create({
  field: { paddingEnd: TOUCH_SIZE },
  toggle: {
    position: 'absolute',
    end: 0,
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
