/*
 * The password part shared by the flow-driven steps that set a password. The field writes to the
 * flow, the flow's state decides the error, the strength advice and whether the button works, and
 * the step supplies the texts and the submit action.
 */
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { PasswordInput } from '@/rooms/auth/password/PasswordInput';
import OrganisationPasswordStrength from '@/rooms/auth/password/PasswordStrengthAndPolicy';
import { PasswordStrengthMobile } from '@/rooms/auth/password/PasswordStrengthMobile';
import { LoginButton } from './LoginButton';
import type { StepProps } from './StepFrame';
import { stepStyles } from './stepStyles';

interface NewPasswordFieldsProps extends StepProps {
  readonly passwordLabel: string;
  readonly buttonLabel: string;
  /**
   * Reached from the keyboard even while the password breaks the policy, when the button is
   * disabled. The handler must check for itself, as the flow's createAccount and sendRecovery do:
   * they answer with a message under the field.
   */
  readonly onSubmit: () => void;
}

/** Where a password is made up. */
export const NewPasswordFields = ({
  flow,
  mainColor,
  isLarge,
  passwordLabel,
  buttonLabel,
  onSubmit,
}: NewPasswordFieldsProps) => {
  const t = useTranslate();
  // On phones the advice comes with the rules, once there is something to advise on.
  const PasswordStrength = isLarge ? OrganisationPasswordStrength : PasswordStrengthMobile;
  // The advice below is chosen by a ternary because an empty password joined with && would leave a
  // bare empty string among the children, and React Native wants strings inside a text element.
  return (
    <>
      <PasswordInput
        value={flow.password}
        onChange={flow.changePassword}
        label={passwordLabel}
        placeholder={t('global-user:login.loginConnect.passwordPlaceholder')}
        error={Boolean(flow.passwordError)}
        errorMessage={flow.passwordError}
        mainColor={mainColor}
        isNewPassword
        autoFocus
        onSubmitEditing={onSubmit}
      />
      {isLarge && (
        <Body type="regular-2" style={stepStyles.info}>
          {t('global-user:login.passwordChooseInfo')}
        </Body>
      )}
      {flow.password ? <PasswordStrength password={flow.password} /> : null}
      <LoginButton
        label={buttonLabel}
        onPress={onSubmit}
        mainColor={mainColor}
        isDisabled={!flow.isPasswordGood}
        isLoading={flow.isLoading}
      />
    </>
  );
};
