/*
 * New-password fields of the large layout for a parent that passes plain values instead of a flow.
 * Typing goes out through onPasswordChange, and the parent returns the new value together with its
 * verdict on the rules. The fields, the info text and the strength advice are followed by the
 * button and a link back.
 */
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { PasswordInput } from '@/rooms/auth/password/PasswordInput';
import OrganisationPasswordStrength from '@/rooms/auth/password/PasswordStrengthAndPolicy';
import { LargeBackLink } from './LoginBackLink';
import { LoginButton } from './LoginButton';
import { stepStyles } from './stepStyles';

export interface NewPasswordFormProps {
  readonly passwordValue: string;
  readonly onPasswordChange: (text: string) => void;
  readonly passwordLabel: string;
  readonly buttonLabel: string;
  /**
   * Also called by the keyboard's submit key, which skips the two checks that disable the button.
   * The parent must therefore check the address and the password again before it sends anything.
   */
  readonly onButtonPress: () => void;
  readonly passwordError?: string;
  readonly loading: boolean;
  /**
   * The address is not shown here, yet a bad one blocks the button: with validEmail false, even a
   * password that meets all conditions cannot be submitted by pressing it.
   */
  readonly validEmail: boolean;
  readonly mainColor: string;
  readonly onBackPress: () => void;
  /**
   * The parent's verdict on the password. The strength advice gets only the text, and does not
   * affect the button.
   */
  readonly allConditionsValidated: boolean;
}

/** Where a password is made up, in the large layout. */
export const NewPasswordForm = ({
  passwordValue,
  onPasswordChange,
  passwordLabel,
  buttonLabel,
  onButtonPress,
  passwordError,
  loading,
  validEmail,
  mainColor,
  onBackPress,
  allConditionsValidated,
}: NewPasswordFormProps) => {
  const t = useTranslate();
  return (
    <>
      <PasswordInput
        value={passwordValue}
        onChange={onPasswordChange}
        label={passwordLabel}
        placeholder={t('global-user:login.loginConnect.passwordPlaceholder')}
        error={Boolean(passwordError)}
        errorMessage={passwordError}
        mainColor={mainColor}
        isNewPassword
        autoFocus
        onSubmitEditing={onButtonPress}
      />
      <Body type="regular-2" style={stepStyles.info}>
        {t('global-user:login.passwordChooseInfo')}
      </Body>
      {passwordValue ? <OrganisationPasswordStrength password={passwordValue} /> : null}
      <LoginButton
        label={buttonLabel}
        onPress={onButtonPress}
        mainColor={mainColor}
        isDisabled={!validEmail || !allConditionsValidated}
        isLoading={loading}
      />
      <LargeBackLink onPress={onBackPress} mainColor={mainColor} />
    </>
  );
};
