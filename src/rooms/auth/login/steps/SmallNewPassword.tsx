/*
 * New-password fields for phones, shared by the views for a forgotten password and for a new
 * account. Everything typed goes to the parent, which sends back the value, the error and whether
 * the rules are met.
 */
import { useTranslate } from '@/i18n/useTranslate';
import { PasswordInput } from '@/rooms/auth/password/PasswordInput';
import { PasswordStrengthMobile } from '@/rooms/auth/password/PasswordStrengthMobile';
import { LoginButton } from './LoginButton';

/**
 * What the parent of those views has to supply. They extend or reuse this type, so a new required
 * property here becomes required of them too.
 */
export interface SmallNewPasswordProps {
  readonly password: string;
  readonly onChange: (text: string) => void;
  readonly mainColor: string;
  readonly onPressButton: () => void;
  readonly isLoading: boolean;
  /**
   * Disables the button only; the keyboard's submit key calls onPressButton whatever this says.
   */
  readonly allConditionsValidated: boolean;
  readonly passwordError?: string;
}

/**
 * Kept apart because the wrapping views choose these texts themselves and do not ask their parents
 * for them.
 */
interface Texts {
  readonly passwordLabel: string;
  readonly buttonLabel: string;
}

/** Where a password is made up, on a phone. */
export const SmallNewPassword = ({
  password,
  onChange,
  mainColor,
  onPressButton,
  isLoading,
  allConditionsValidated,
  passwordError,
  passwordLabel,
  buttonLabel,
}: SmallNewPasswordProps & Texts) => {
  const t = useTranslate();
  return (
    <>
      <PasswordInput
        value={password}
        onChange={onChange}
        label={passwordLabel}
        placeholder={t('global-user:login.loginConnect.passwordPlaceholder')}
        error={Boolean(passwordError)}
        errorMessage={passwordError}
        mainColor={mainColor}
        isNewPassword
        autoFocus
        onSubmitEditing={onPressButton}
      />
      {password ? <PasswordStrengthMobile password={password} /> : null}
      <LoginButton
        label={buttonLabel}
        onPress={onPressButton}
        mainColor={mainColor}
        isDisabled={!allConditionsValidated}
        isLoading={isLoading}
      />
    </>
  );
};
