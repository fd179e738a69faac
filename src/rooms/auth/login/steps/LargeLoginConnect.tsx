/*
 * Draws the password step for large screens, with the ways to a forgotten password and back. The
 * caller holds the text, gets each change and passes the new value in again. Nothing is checked
 * here.
 */
import { View } from 'react-native';
import { useTranslate } from '@/i18n/useTranslate';
import { PasswordInput } from '@/rooms/auth/password/PasswordInput';
import { ForgottenPasswordLink } from './ForgottenPasswordLink';
import { LargeBackLink } from './LoginBackLink';
import { LoginButton } from './LoginButton';
import { stepStyles } from './stepStyles';

interface LargeLoginConnectProps {
  readonly passwordValue: string;
  readonly onPasswordChange: (text: string) => void;
  readonly passwordLabel: string;
  readonly buttonLabel: string;
  /**
   * Given to the button and to the field's submit alike. Only the button is told of loading, so
   * the handler has to cope with an empty password and with a submit while a request runs.
   */
  readonly onButtonPress: () => void;
  readonly loading: boolean;
  readonly mainColor: string;
  /** The password is forgotten. */
  readonly onPress: () => void;
  /**
   * Drives both the error state and its message; undefined and an empty string both mean no error.
   */
  readonly passwordError?: string;
  readonly onBackPress: () => void;
}

export const LargeLoginConnect = ({
  passwordValue,
  onPasswordChange,
  passwordLabel,
  buttonLabel,
  onButtonPress,
  loading,
  mainColor,
  onPress,
  passwordError,
  onBackPress,
}: LargeLoginConnectProps) => {
  const t = useTranslate();
  return (
    <View style={stepStyles.column}>
      <PasswordInput
        value={passwordValue}
        onChange={onPasswordChange}
        label={passwordLabel}
        placeholder={t('global-user:login.loginConnect.passwordPlaceholder')}
        mainColor={mainColor}
        autoFocus
        error={Boolean(passwordError)}
        errorMessage={passwordError}
        onSubmitEditing={onButtonPress}
      />
      <ForgottenPasswordLink onPress={onPress} />
      <LoginButton label={buttonLabel} onPress={onButtonPress} mainColor={mainColor} isLoading={loading} />
      <LargeBackLink onPress={onBackPress} mainColor={mainColor} />
    </View>
  );
};
