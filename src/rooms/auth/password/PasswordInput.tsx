import { useEffect, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInputInstance,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { LabelledTextInput } from '@/design-system/selects/inline/LabelledTextInput';
import { fieldStyles, getFieldLook } from '@/rooms/auth/fieldStyles';
import { ShowPasswordButton, TOUCH_SIZE } from './ShowPasswordButton';

interface PasswordInputProps {
  readonly value: string;
  readonly onChange: (text: string) => void;
  readonly label?: string;
  readonly placeholder?: string;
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

/** A field whose text is hidden until the user wants to see it. */
export const PasswordInput = ({
  value,
  mainColor,
  isNewPassword = false,
  labelStyle,
  ...inputProps
}: PasswordInputProps) => {
  const [isShown, setIsShown] = useState(false);
  const look = getFieldLook(mainColor);
  const field = useRef<TextInputInstance>(null);
  const { errorMessage } = inputProps;
  useEffect(() => {
    // The button that was pressed has let go of the focus, and what comes next is another try.
    if (errorMessage) field.current?.focus();
  }, [errorMessage]);
  const toggle = () => (
    <ShowPasswordButton isShown={isShown} onChange={setIsShown} color={palette.darkBlue300} />
  );

  return (
    <LabelledTextInput
      {...inputProps}
      {...look}
      ref={field}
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

const styles = StyleSheet.create({ field: { paddingEnd: TOUCH_SIZE } });
