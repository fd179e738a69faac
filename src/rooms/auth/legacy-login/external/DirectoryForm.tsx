/*
 * Shows an identifier field and a password field, both bound to the shared flow, so what is typed
 * outlives the form. The button, or submitting the password, starts the log-in, and a refusal
 * comes back as passwordError.
 */
import { useTranslate } from '@/i18n/useTranslate';
import { PanelButton } from '../PanelButton';
import { PanelError } from '../PanelError';
import { PanelField } from '../PanelField';
import type { LegacyLogin } from '../useLegacyLogin';

interface DirectoryFormProps {
  readonly flow: LegacyLogin;
  /** What the directory knows its people by. */
  readonly identifierLabel: string;
}

/** For the accounts of a partner's directory. */
export const DirectoryForm = ({ flow, identifierLabel }: DirectoryFormProps) => {
  const t = useTranslate();
  // Passing no arguments makes logInWith fall back on the flow's own values: the identifier held
  // as email, in lower case, and the password.
  const logIn = (): void => flow.logInWith();
  return (
    <>
      <PanelField
        label={identifierLabel}
        value={flow.email}
        onChange={flow.changeEmail}
        autoComplete="username"
        returnKeyType="next"
        isFirst
      />
      <PanelField
        label={t('global-user:login.passwordEnterPlaceholder')}
        value={flow.password}
        onChange={flow.changePassword}
        onSubmitEditing={logIn}
        autoComplete="current-password"
        isPassword
      />
      <PanelError text={flow.passwordError} />
      <PanelButton text={t('global-user:login.connect')} isLoading={flow.isLoading} onPress={logIn} />
    </>
  );
};
