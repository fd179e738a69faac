/*
 * Phone view for signing in with an existing password, driven wholly by its props: it keeps no
 * state, and reports typing, submitting and a forgotten password to the parent through three
 * separate callbacks.
 */
import { View } from 'react-native';
import { useTranslate } from '@/i18n/useTranslate';
import { PasswordInput } from '@/rooms/auth/password/PasswordInput';
import { useHasRoomForPictures } from '../frame/useWindowRoom';
import { AsteriskIcon } from './AsteriskIcon';
import { ForgottenPasswordLink } from './ForgottenPasswordLink';
import { LoginButton } from './LoginButton';
import { stepStyles } from './stepStyles';

interface NewLoginConnectProps {
  readonly password: string;
  readonly onChange: (text: string) => void;
  readonly mainColor: string;
  readonly isLoading: boolean;
  /**
   * Called by the button and by the keyboard's submit key. Only the button is disabled for an
   * empty password, so the callback has to cope with one.
   */
  readonly onPressButton: () => void;
  /**
   * Runs when the forgotten-password link is pressed. Edits of the text go through onChange
   * instead.
   */
  readonly changePassword: () => void;
  /**
   * Both the error mark and its message: undefined or an empty string leaves the field unmarked.
   */
  readonly passwordError?: string;
}

export const NewLoginConnect = ({
  password,
  onChange,
  mainColor,
  isLoading,
  onPressButton,
  changePassword,
  passwordError,
}: NewLoginConnectProps) => {
  const t = useTranslate();
  // Called without a height, so the hook's own default decides whether the picture is shown.
  const hasRoom = useHasRoomForPictures();
  return (
    <View style={stepStyles.column}>
      {hasRoom && <AsteriskIcon fill={mainColor} style={stepStyles.passwordPicto} />}
      <PasswordInput
        value={password}
        onChange={onChange}
        label={t('global-user:login.loginConnect.passwordLabel')}
        placeholder={t('global-user:login.loginConnect.passwordPlaceholder')}
        mainColor={mainColor}
        autoFocus
        error={Boolean(passwordError)}
        errorMessage={passwordError}
        onSubmitEditing={onPressButton}
      />
      <ForgottenPasswordLink onPress={changePassword} />
      <LoginButton
        label={t('global-user:login.connect')}
        onPress={onPressButton}
        mainColor={mainColor}
        isDisabled={!password}
        isLoading={isLoading}
      />
    </View>
  );
};
