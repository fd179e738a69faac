/*
 * Draws the current sign-in step from a `LoginFlow` and translates the texts the step views need.
 * Values and actions of the flow are first gathered into shared prop sets, which the cases then
 * spread and complete with their own title, labels and action. The component keeps no state: each
 * press goes to the flow, whose new step or flags decide the next render.
 */
import { lazyView } from '@/common/navigation/lazyView';
import { useTranslate } from '@/i18n/useTranslate';
import { LargeLoginConnect } from './steps/LargeLoginConnect';
import { LargeLoginEmail } from './steps/LargeLoginEmail';
import { LargeBackLink } from './steps/LoginBackLink';
import type { LoginFlow } from './useLoginFlow';

// Steps that few people take come when they are taken.
const ChangePasswordValidation = lazyView(async () => ({
  default: (await import('./steps/ChangePasswordValidation')).ChangePasswordValidation,
}));
const LargeLoginChangePassword = lazyView(async () => ({
  default: (await import('./steps/LargeLoginChangePassword')).LargeLoginChangePassword,
}));
const LargeLoginCreateAccount = lazyView(async () => ({
  default: (await import('./steps/LargeLoginCreateAccount')).LargeLoginCreateAccount,
}));

/**
 * Holds what a layout of the e-mail flow needs at the least; the phone layout takes it as it is,
 * while this one adds `onLeave`.
 */
export interface EmailFlowProps {
  readonly flow: LoginFlow;
  readonly mainColor: string;
}

interface LargeEmailFlowProps extends EmailFlowProps {
  /** Back to the choice between several ways to sign in. */
  readonly onLeave?: () => void;
}

/** The present step of the sign-in with e-mail and password, in the panel of large screens. */
export const LargeEmailFlow = ({ flow, mainColor, onLeave }: LargeEmailFlowProps) => {
  const t = useTranslate();
  const { email, password, step, isLoading, passwordError } = flow;
  // Going back from a password step returns to the e-mail step. The e-mail step doesn't spread
  // this set, since its own way back is `onLeave`.
  const common = { mainColor, loading: isLoading, onBackPress: flow.backToEmail };
  const passwordProps = { passwordValue: password, onPasswordChange: flow.changePassword, passwordError };
  // Shared by the two forms where a password is chosen, for a new account and after a forgotten
  // one. Both get `isPasswordGood`, which the form for an existing password doesn't. An account
  // creation and a recovery differ here in title, label and action.
  const newPasswordProps = {
    ...common,
    ...passwordProps,
    validEmail: flow.isEmailValid,
    allConditionsValidated: flow.isPasswordGood,
    buttonLabel: t('global-user:login.confirm'),
  };

  switch (step) {
    case 'step2-login':
      // Two actions with similar names: `onButtonPress` signs in, while `onPress` is for a
      // forgotten password.
      return (
        <LargeLoginConnect
          {...common}
          {...passwordProps}
          passwordLabel={t('global-user:login.loginConnect.passwordLabel')}
          buttonLabel={t('global-user:login.connect')}
          onButtonPress={flow.logIn}
          onPress={flow.forgetPassword}
        />
      );
    case 'step2-create':
      return (
        <LargeLoginCreateAccount
          {...newPasswordProps}
          email={email}
          title={t('global-user:login.accountCreateMessage')}
          passwordLabel={t('global-user:login.passwordChooseLabel')}
          onButtonPress={flow.createAccount}
        />
      );
    case 'step2-login-change-password':
      // After the recovery is sent, the button signs in with the e-mail and password still held by
      // the flow. The confirmation view gets no way back among its props, so the link is added
      // beside it.
      return flow.isRecoverySent ? (
        <>
          <ChangePasswordValidation
            email={email}
            isLoading={isLoading}
            mainColor={mainColor}
            hasError={Boolean(passwordError)}
            errorMessage={passwordError}
            onPress={flow.logIn}
          />
          <LargeBackLink onPress={flow.backToEmail} mainColor={mainColor} />
        </>
      ) : (
        <LargeLoginChangePassword
          {...newPasswordProps}
          title={t('global-user:login.chooseNewPasswordText')}
          passwordLabel={t('global-user:login.chooseNewPasswordLabel')}
          onButtonPress={flow.sendRecovery}
        />
      );
    default:
      // The message is passed at all times, and `error` tells whether it applies.
      return (
        <LargeLoginEmail
          emailValue={email}
          onEmailChange={flow.changeEmail}
          emailLabel={t('global-user:login.loginConnect.emailLabel')}
          buttonLabel={t('global-user:login.confirm')}
          onButtonPress={flow.checkAccount}
          error={flow.hasEmailError}
          errorMessage={t('global-user:login.invalidEmail')}
          loading={isLoading}
          validEmail={flow.isEmailValid}
          mainColor={mainColor}
          onBackPress={onLeave}
        />
      );
  }
};
