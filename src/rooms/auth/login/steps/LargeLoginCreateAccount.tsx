/*
 * Shows the address of the new account above the form for its password, on large screens. email
 * and title stay here, and the other props go to the form.
 */
import { View } from 'react-native';
import { useKeyboardStatus } from '@/design-system/hooks/useKeyboardStatus';
import { Body } from '@/design-system/typography/Body';
import { NewPasswordForm, type NewPasswordFormProps } from './NewPasswordForm';
import { stepStyles } from './stepStyles';

interface LargeLoginCreateAccountProps extends NewPasswordFormProps {
  readonly email: string;
  readonly title: string;
}

export const LargeLoginCreateAccount = ({ email, title, ...formProps }: LargeLoginCreateAccountProps) => {
  // The heading makes room for the keyboard, while the address stays in sight.
  const isKeyboardShown = useKeyboardStatus();
  return (
    <View style={stepStyles.column}>
      {isKeyboardShown ? null : (
        <Body type="regular-2" role="heading" style={stepStyles.title}>
          {title}
        </Body>
      )}
      <Body type="regular-2" style={stepStyles.email}>
        {email}
      </Body>
      <NewPasswordForm {...formProps} />
    </View>
  );
};
