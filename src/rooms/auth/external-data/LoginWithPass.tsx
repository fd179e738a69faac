/*
 * Signs in with an identifier and its password. The password is the parent's state, while the
 * request and its error are kept here. The keyboard and the button both run signIn: a refusal
 * comes back as a text under the field, and a success leaves the step loading until the app
 * replaces it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { doLoginExtData } from '@/core/learner-api/sign-in/requests';
import { useAppDispatch } from '@/core/store/hooks';
import { palette } from '@/design-system/earlier/palette';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { answerOf } from '@/rooms/auth/answerOf';
import { findRefusal } from '@/rooms/auth/findRefusal';
import { useHasRoomForPictures } from '@/rooms/auth/login/frame/useWindowRoom';
import { AsteriskIcon } from '@/rooms/auth/login/steps/AsteriskIcon';
import { LoginButton } from '@/rooms/auth/login/steps/LoginButton';
import { stepStyles } from '@/rooms/auth/login/steps/stepStyles';
import { PasswordInput } from '@/rooms/auth/password/PasswordInput';
import { PasswordPolicyTooltip } from './PasswordPolicyTooltip';

interface LoginWithPassProps {
  readonly identifier: string;
  readonly password: string;
  readonly mainColor: string;
  readonly onPasswordChange: (password: string) => void;
  readonly onForgetPassword: () => void;
}

/** For an identifier that has a password already. */
export const LoginWithPass = ({
  identifier,
  password,
  mainColor,
  onPasswordChange,
  onForgetPassword,
}: LoginWithPassProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const hasRoom = useHasRoomForPictures();
  const [isSigningIn, setIsSigningIn] = useState(false);
  // Text and flag in one: empty means no error, and anything else both marks the field and is
  // shown under it.
  const [error, setError] = useState('');

  const signIn = async (): Promise<void> => {
    // Submitting from the keyboard bypasses the disabled button, so an empty password is stopped
    // here. The second test keeps another press from sending a request while one is running.
    if (!password || isSigningIn) return;
    setIsSigningIn(true);
    // The old message goes before the new request, or it would look like the answer to this
    // attempt.
    setError('');
    // The identifier is trimmed, as blanks around it are typing slips; the password goes out
    // exactly as typed, since a blank can be part of it.
    const request = doLoginExtData({ identifier: identifier.trim(), password });
    // Failures arrive as a text and not as an exception, and undefined means success. In the tests
    // a 401 becomes 'Invalid login / password'.
    const failure = await findRefusal(answerOf(dispatch(request)), 'loginInvalid');
    // With a session the app takes over: until it shows, the button goes on working.
    if (failure === undefined) return;
    setError(failure);
    // Only a refusal frees the button again. The password stays in the field to be corrected.
    setIsSigningIn(false);
  };

  return (
    <View style={stepStyles.column}>
      {hasRoom && <AsteriskIcon fill={mainColor} style={stepStyles.passwordPicto} />}
      <PasswordInput
        value={password}
        onChange={onPasswordChange}
        label={t('global-user:login.extData.passwordPlaceholder')}
        placeholder="* * * * * * *"
        error={error !== ''}
        errorMessage={error}
        mainColor={mainColor}
        autoFocus
        onSubmitEditing={signIn}
      />
      <View style={styles.row}>
        <Pressable role="button" onPress={onForgetPassword} style={styles.touchArea}>
          <Body type="bold-2" style={styles.link}>
            {t('global-user:login.passwordForgotten.title')}
          </Body>
        </Pressable>
        <PasswordPolicyTooltip password={password} mainColor={mainColor} />
      </View>
      <LoginButton
        label={t('global-user:validate')}
        mainColor={mainColor}
        isDisabled={!password}
        isLoading={isSigningIn}
        onPress={signIn}
      />
    </View>
  );
};

/**
 * The touch area has a minimum height of its own, so that the link can be hit more easily than its
 * line of text alone.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  touchArea: { minHeight: Tokens.size.pressable, justifyContent: 'center' },
  link: { textDecorationLine: 'underline', color: palette.darkBlue500 },
});
