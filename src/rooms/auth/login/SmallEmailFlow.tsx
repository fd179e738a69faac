/*
 * Maps the step of a `LoginFlow` to its phone view, wiring the flow's values and actions into the
 * props of that view. It holds no state and offers no way back of its own. The confirmation,
 * new-password and account-creation views are loaded lazily, while the e-mail and password views
 * come with the module.
 */
import { lazyView } from '@/common/navigation/lazyView';
import { useTranslate } from '@/i18n/useTranslate';
import type { EmailFlowProps } from './LargeEmailFlow';
import { NewLoginConnect } from './steps/NewLoginConnect';
import { NewLoginEmail } from './steps/NewLoginEmail';

// Steps that few people take come when they are taken.
const ChangePasswordValidation = lazyView(async () => ({
  default: (await import('./steps/ChangePasswordValidation')).ChangePasswordValidation,
}));
const NewLoginChangePassword = lazyView(async () => ({
  default: (await import('./steps/NewLoginChangePassword')).NewLoginChangePassword,
}));
const NewLoginCreateAccount = lazyView(async () => ({
  default: (await import('./steps/NewLoginCreateAccount')).NewLoginCreateAccount,
}));

/** The present step of the sign-in with e-mail and password, on phones. */
export const SmallEmailFlow = ({ flow, mainColor }: EmailFlowProps) => {
  const t = useTranslate();
  const { email, password, isLoading, passwordError } = flow;
  // Shared by the views with a password field; `changePassword` is the handler for typing here.
  const passwordProps = { password, onChange: flow.changePassword, passwordError, mainColor, isLoading };
  // Adds the verdict on the password for the two views where one is chosen, not for signing in
  // with an existing one.
  const newPasswordProps = { ...passwordProps, allConditionsValidated: flow.isPasswordGood };

  switch (flow.step) {
    case 'step2-login':
      // Despite its name, the `changePassword` prop gets `forgetPassword`, which starts the
      // recovery and is not the typing handler.
      return (
        <NewLoginConnect {...passwordProps} onPressButton={flow.logIn} changePassword={flow.forgetPassword} />
      );
    case 'step2-create':
      return <NewLoginCreateAccount {...newPasswordProps} email={email} onPressButton={flow.createAccount} />;
    case 'step2-login-change-password':
      // The form sends the recovery; once `isRecoverySent` is set, the confirmation takes its
      // place and its button signs in with the same password.
      return flow.isRecoverySent ? (
        <ChangePasswordValidation
          email={email}
          isLoading={isLoading}
          mainColor={mainColor}
          hasError={Boolean(passwordError)}
          errorMessage={passwordError}
          onPress={flow.logIn}
        />
      ) : (
        <NewLoginChangePassword {...newPasswordProps} onPressButton={flow.sendRecovery} />
      );
    default:
      // The error text is passed only while `hasEmailError` is set, so `undefined` stands for no
      // error.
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
