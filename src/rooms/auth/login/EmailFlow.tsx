/*
 * Picks the view for the step held in `flow` and hands it the shared step props. The flow object
 * carries both the state and the actions, so nothing is stored here: a view calls an action, the
 * step changes, and the next render picks another view. `onLeave` goes to the e-mail view alone.
 */
import { lazyView } from '@/common/navigation/lazyView';
import { LoginConnect } from './steps/LoginConnect';
import { LoginEmail } from './steps/LoginEmail';
import { StepFrame, type StepProps } from './steps/StepFrame';

// Steps that few people take come when they are taken.
const ChangePasswordValidation = lazyView(async () => ({
  default: (await import('./steps/ChangePasswordValidation')).ChangePasswordValidation,
}));
const LoginChangePassword = lazyView(() => import('./steps/LoginChangePassword'));
const LoginCreateAccount = lazyView(() => import('./steps/LoginCreateAccount'));

interface EmailFlowProps extends StepProps {
  /** Back to the choice between several ways to sign in. */
  readonly onLeave?: () => void;
}

/** The present step of the sign-in with e-mail and password. */
export const EmailFlow = ({ onLeave, ...stepProps }: EmailFlowProps) => {
  const { flow, mainColor, isLarge } = stepProps;
  // The step is a plain string, and one without a case of its own lands on the e-mail form.
  switch (flow.step) {
    case 'step2-login':
      return <LoginConnect {...stepProps} />;
    case 'step2-create':
      return <LoginCreateAccount {...stepProps} />;
    case 'step2-login-change-password':
      // One step has two faces: the form for a new password until `isRecoverySent` is set, then
      // the page that waits for confirmation and signs in through `flow.logIn`.
      return flow.isRecoverySent ? (
        <StepFrame isLarge={isLarge} mainColor={mainColor} onBack={flow.backToEmail}>
          <ChangePasswordValidation
            email={flow.email}
            isLoading={flow.isLoading}
            mainColor={mainColor}
            hasError={Boolean(flow.passwordError)}
            errorMessage={flow.passwordError}
            onPress={flow.logIn}
          />
        </StepFrame>
      ) : (
        <LoginChangePassword {...stepProps} />
      );
    default:
      return <LoginEmail {...stepProps} onLeave={onLeave} />;
  }
};
