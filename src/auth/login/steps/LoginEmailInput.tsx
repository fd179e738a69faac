/*
 * Sets the labelled input up for e-mail addresses, with the matching keyboard, autofill hints and
 * label style. The value lives with the caller, which gets each edit through onChange.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { LabelledTextInput } from '@/design-system/selects/inline/LabelledTextInput';

interface LoginEmailInputProps {
  readonly value: string;
  readonly onChange: (text: string) => void;
  readonly label: string;
  readonly error?: boolean;
  readonly errorMessage?: string;
  readonly placeholder?: string;
  readonly placeholderTextColor?: string;
  readonly editable?: boolean;
  readonly mainColor?: string;
  /**
   * The return key calls this without taking the focus off the field, so moving on to the next
   * field is the callback's job.
   */
  readonly onSubmitEditing?: () => void;
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly customClientStyle?: StyleProp<TextStyle>;
  readonly accessibilityLabel?: string;
  readonly isLabelAccessible?: boolean;
}

/**
 * The caller's props are spread first: a prop fixed below them, such as the keyboard type, cannot
 * be overridden from outside.
 */
export const LoginEmailInput = (props: LoginEmailInputProps) => (
  <LabelledTextInput
    {...props}
    textContentType="emailAddress"
    keyboardType="email-address"
    autoComplete="email"
    returnKeyType="next"
    // The next field takes the focus over: the keyboard must not close and open again.
    submitBehavior="submit"
    labelStyle={styles.label}
    style={styles.field}
  />
);

const styles = StyleSheet.create({
  label: {
    marginStart: 0,
    marginBottom: 6,
    fontSize: 12,
    fontWeight: 'bold',
    textAlign: 'left',
    color: palette.darkBlue500,
  },
  field: { fontSize: 16, color: palette.darkBlue500 },
});
