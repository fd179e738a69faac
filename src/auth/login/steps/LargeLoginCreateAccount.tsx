/*
 * Stacks a title, the e-mail address and the new-password form, which gets the props that remain
 * once those two are taken out.
 */
import { Text, View } from 'react-native';
import { useKeyboardStatus } from '@/design-system/hooks/useKeyboardStatus';
import { NewPasswordForm, type NewPasswordFormProps } from './NewPasswordForm';
import { stepStyles } from './stepStyles';

interface LargeLoginCreateAccountProps extends NewPasswordFormProps {
  readonly email: string;
  readonly title: string;
}

export const LargeLoginCreateAccount = ({ email, title, ...formProps }: LargeLoginCreateAccountProps) => {
  // The title gives way while the keyboard is up, which leaves its height to the address and the
  // form.
  const isKeyboardShown = useKeyboardStatus();
  return (
    <View style={stepStyles.column}>
      {isKeyboardShown ? null : (
        <Text role="heading" style={stepStyles.title}>
          {title}
        </Text>
      )}
      <Text style={stepStyles.email}>{email}</Text>
      <NewPasswordForm {...formProps} />
    </View>
  );
};
