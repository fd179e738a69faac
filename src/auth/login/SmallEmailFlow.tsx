/*
 * Shows one page of the e-mail sign-in, chosen by the step of the flow. It holds no state of its
 * own: values come from `flow`, and buttons and inputs call its actions.
 */
import { useTranslate } from '@/i18n/useTranslate';
import type { EmailFlowProps } from './LargeEmailFlow';
import { ChangePasswordValidation } from './steps/ChangePasswordValidation';
import { NewLoginChangePassword } from './steps/NewLoginChangePassword';
import { NewLoginConnect } from './steps/NewLoginConnect';
import { NewLoginCreateAccount } from './steps/NewLoginCreateAccount';
import { NewLoginEmail } from './steps/NewLoginEmail';

/** The present step of the sign-in with e-mail and password, on phones. */
export const SmallEmailFlow = ({ flow, mainColor }: EmailFlowProps) => {
  const t = useTranslate();
  const { email, password, isLoading, passwordError } = flow;
  const passwordProps = { password, onChange: flow.changePassword, passwordError, mainColor, isLoading };
  // Pages that set a new password also need the verdict on the password rule. The login page goes
  // without it and takes the password as it is.
  const newPasswordProps = { ...passwordProps, allConditionsValidated: flow.isPasswordGood };

  switch (flow.step) {
    case 'step2-login':
      return (
        <NewLoginConnect {...passwordProps} onPressButton={flow.logIn} changePassword={flow.forgetPassword} />
      );
    case 'step2-create':
      return <NewLoginCreateAccount {...newPasswordProps} email={email} onPressButton={flow.createAccount} />;
    case 'step2-login-change-password':
      // Recovery has two pages within one step: the form until the request is sent, then the
      // confirmation. The button there logs in with the password that the flow still holds.
      return flow.isRecoverySent ? (
        <ChangePasswordValidation
          email={email}
          isLoading={isLoading}
          mainColor={mainColor}
          hasError={Boolean(passwordError)}
          onPress={flow.logIn}
        />
      ) : (
        <NewLoginChangePassword {...newPasswordProps} onPressButton={flow.sendRecovery} />
      );
    // Takes the first step, `''`, and would take any step that has no case of its own.
    default:
      return (
        <NewLoginEmail
          email={email}
          onChange={flow.changeEmail}
          mainColor={mainColor}
          isLoading={isLoading}
          onPressButton={flow.checkAccount}
          validEmail={flow.isEmailValid}
          errorMessage={flow.hasEmailError ? t('global-user:login.invalidEmail') : undefined}
        />
      );
  }
};
