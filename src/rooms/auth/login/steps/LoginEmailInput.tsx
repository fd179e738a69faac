import type { StyleProp, ViewStyle } from 'react-native';
import { LabelledTextInput } from '@/design-system/selects/inline/LabelledTextInput';
import { fieldStyles, getFieldLook } from '@/rooms/auth/fieldStyles';

interface LoginEmailInputProps {
  readonly value: string;
  readonly onChange: (text: string) => void;
  readonly label: string;
  readonly error?: boolean;
  readonly errorMessage?: string;
  readonly placeholder?: string;
  readonly editable?: boolean;
  readonly mainColor: string;
  readonly onSubmitEditing?: () => void;
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly accessibilityLabel?: string;
  readonly isLabelAccessible?: boolean;
}

export const LoginEmailInput = (props: LoginEmailInputProps) => (
  <LabelledTextInput
    {...props}
    {...getFieldLook(props.mainColor)}
    textContentType="emailAddress"
    keyboardType="email-address"
    autoComplete="email"
    returnKeyType="next"
    // A mistake is mended here, and else the next field takes the focus over: the keyboard must not close and open again.
    submitBehavior="submit"
    labelStyle={fieldStyles.label}
  />
);
