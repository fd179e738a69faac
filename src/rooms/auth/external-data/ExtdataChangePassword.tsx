/*
 * Sends a new password for an identifier whose old one is forgotten. The partly hidden e-mail
 * address is fetched first, behind a loader; then the form takes a password that has to meet the
 * policy. A toast tells where the confirmation goes, and onValidate follows only once the request
 * has succeeded.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useAppDispatch } from '@/core/store/hooks';
import { defaultErrorToast, defaultInfoToast } from '@/design-system/toasts/toasts';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { answerOf } from '@/rooms/auth/answerOf';
import { LoginLoader } from '@/rooms/auth/login/frame/LoginLoader';
import { LoginButton } from '@/rooms/auth/login/steps/LoginButton';
import { stepStyles } from '@/rooms/auth/login/steps/stepStyles';
import { PasswordInputWithStrengthBar } from '@/rooms/auth/password/PasswordInputWithStrengthBar';
import { useIsValidPassword } from '@/rooms/auth/password/passwordPolicy';
import { PASSWORD_STATUS } from '@/rooms/auth/password/passwordRules';
import { useTask } from '@/rooms/auth/useTask';
import { changeExtDataPassword, fetchHiddenEmailForLmsLearnerId } from './directoryRequests';

interface ExtdataChangePasswordProps {
  readonly identifier: string;
  readonly mainColor: string;
  readonly onValidate: () => void;
}

/** Undefined until it is known; empty when the service does not tell it. */
const useHiddenEmail = (identifier: string): string | undefined => {
  const dispatch = useAppDispatch();
  const [email, setEmail] = useState<string>();
  useEffect(() => {
    const request = dispatch(fetchHiddenEmailForLmsLearnerId(identifier)).subscribe({
      // An answer that is no text and an error both end in an empty string. Left undefined, the
      // address would keep the loader up and the form out of reach.
      next: ({ body }) => setEmail(typeof body === 'string' ? body : ''),
      error: () => {
        setEmail('');
        defaultErrorToast();
      },
    });
    // Drops the request on unmounting or when the identifier changes, so that a late answer for
    // the old identifier cannot replace the address of the new one.
    return () => request.unsubscribe();
  }, [dispatch, identifier]);
  return email;
};

/** A new password for an identifier. It is confirmed from an e-mail. */
export const ExtdataChangePassword = ({ identifier, mainColor, onValidate }: ExtdataChangePasswordProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const [password, setPassword] = useState('');
  const [isSending, send] = useTask();
  const isGood = useIsValidPassword(password).status === PASSWORD_STATUS.GOOD;
  // Trimmed as in the change request below, so that the address shown and the password sent
  // concern the same identifier.
  const email = useHiddenEmail(identifier.trim());

  const change = async (): Promise<void> => {
    try {
      // As a promise the request throws when it fails. The return in the catch then skips the
      // toast and onValidate, and the typed password stays for another try.
      await answerOf(dispatch(changeExtDataPassword(identifier.trim(), password)));
    } catch {
      defaultErrorToast();
      return;
    }
    // A known address follows the label after a space. With an empty one, trim takes away the
    // space that would be left at the end.
    const sentTo = `${t('global-user:login.emailTo')} ${email ?? ''}`.trim();
    defaultInfoToast({ text: `${sentTo}\n${t('global-user:login.emailConfirm')}` });
    onValidate();
  };

  // Compared with undefined and not by truthiness, since an empty address still has to show the
  // form.
  if (email === undefined) return <LoginLoader loaderColor={mainColor} />;
  return (
    <View style={stepStyles.column}>
      <Body type="regular-2" role="heading" style={stepStyles.title}>
        {t('global-user:login.passwordForgotten.passwordLabel')}
      </Body>
      <View>
        <Body type="regular-2">{t('global-user:login.emailWillBeSentTo')}</Body>
        <Body type="bold-2">{email}</Body>
      </View>
      <PasswordInputWithStrengthBar
        password={password}
        onPasswordChange={setPassword}
        mainColor={mainColor}
      />
      <LoginButton
        label={t('global-user:validate')}
        mainColor={mainColor}
        isDisabled={!isGood}
        isLoading={isSending}
        onPress={() => send(change)}
      />
    </View>
  );
};
