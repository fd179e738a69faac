/*
 * Holds the state of a sign-in and the actions that move it on. The address check picks the next
 * step: a password, or a new account. Signing in or creating an account then ends in a session or
 * in a request for a further token. Requests go through run, which shows the loading state and
 * drops answers that a newer request, a changed address or a reset has overtaken. Failures are
 * turned into state or toasts before they reach it.
 */
import { doesUserNeedAccountValidation } from '@/core/context/accountValidationSelectors';
import { checkLogin } from '@/core/learner-api/sign-in/requests';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useNewStep } from '@/design-system/hooks/useNewStep';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { isValidEmail } from '@/helpers/isValidEmail';
import { translate } from '@/i18n/translator';
import type { RequestFailure } from '@/platform/network/types';
import { passRecoveryEmail } from '@/rooms/auth/accountRequests';
import { answerOf } from '@/rooms/auth/answerOf';
import { describeFailure, isDeactivated } from '@/rooms/auth/describeFailure';
import { usePasswordPolicy } from '@/rooms/auth/password/passwordPolicy';
import { isValidPassword, PASSWORD_STATUS } from '@/rooms/auth/password/passwordRules';
import { type AssociationTokens, createAccount, signIn } from './signInThunks';
import { afterLogin, useFlowState } from './useFlowState';

/**
 * The empty string is the first step, where the address is entered.
 */
type LoginStep =
  | ''
  | 'step2-login'
  | 'step2-create'
  | 'step2-login-change-password'
  | 'mfa-validation'
  | 'account-validation';

interface LoginState {
  readonly email: string;
  readonly password: string;
  readonly step: LoginStep;
  readonly isLoading: boolean;
  readonly hasEmailError: boolean;
  /** What is wrong with the password, in the user's words. */
  readonly passwordError?: string;
  readonly isRecoverySent: boolean;
  readonly MFATokenId: string;
}

/**
 * Also what a reset returns to, so a new field needs its resting value here.
 */
const START: LoginState = {
  email: '',
  password: '',
  step: '',
  isLoading: false,
  hasEmailError: false,
  passwordError: undefined,
  isRecoverySent: false,
  MFATokenId: '',
};

/**
 * The check answers through its failure status: 404 leads to creating an account, 403 to entering
 * the password. Other statuses have no entry and end in a toast.
 */
const STEP_OF_CHECK: Readonly<Record<number, LoginStep>> = { 404: 'step2-create', 403: 'step2-login' };

const WRONG_PASSWORD = 'invalidEmailOrPassword.title';

/** The way from an e-mail address to a session. */
export const useLoginFlow = (tokens: AssociationTokens) => {
  const dispatch = useAppDispatch();
  const { state, change, run, startAgainWith, reset } = useFlowState(START);
  const { email, password, MFATokenId } = state;
  /** Differs from page to page. */
  const page = state.isRecoverySent ? 'recovery-sent' : state.step;
  useNewStep(page);
  const isEmailValid = isValidEmail(email);
  const mustProveAccount = useAppSelector(doesUserNeedAccountValidation);
  const passwordPolicy = usePasswordPolicy();
  // Worked out on each render from the current password and policy, so it cannot lag behind
  // either.
  const isPasswordGood = isValidPassword(password, passwordPolicy).status === PASSWORD_STATUS.GOOD;

  // Returns a handler. The address is kept, but a password typed for one step is not carried to
  // the next.
  const goToStep = (step: LoginStep) => (): void => change({ step, password: '', passwordError: undefined });

  const checkAccount = (): void => {
    if (state.isLoading) return;
    if (!isEmailValid) {
      // An empty field is not called an error; only a non-empty invalid address is.
      change({ hasEmailError: email !== '' });
      return;
    }
    // Both outcomes must resolve: run does not catch, so a rejection would leave isLoading true.
    run(
      answerOf(dispatch(checkLogin(email))).then(
        () => ({}),
        (failure: RequestFailure) => {
          // A failure without a status looks up 0, finds no step, and so gets the toast.
          const step = STEP_OF_CHECK[failure.status ?? 0];
          if (!step) defaultErrorToast(failure.isNetworkError ? { text: describeFailure(failure, '') } : {});
          return step ? { step } : {};
        },
      ),
    );
  };

  const logIn = (): void => {
    if (state.isLoading || !password) return;
    // MFATokenId is empty on the first attempt. If the answer brings one instead of a session, it
    // is stored, and the next logIn sends it along.
    run(
      dispatch(signIn({ email, password, MFATokenId, ...tokens })).then(
        afterLogin,
        (failure: RequestFailure) => ({
          passwordError: isDeactivated(failure)
            ? undefined
            : describeFailure(failure, state.isRecoverySent ? 'changePasswordEmailConfirm' : WRONG_PASSWORD),
        }),
      ),
    );
  };

  /** The organisation's rule comes first, whatever the next step is. */
  const withGoodPassword = (proceed: () => void) => (): void => {
    // An empty password is passed over without a message. One that breaks the policy gets a text
    // with the policy's own numbers, and proceed is not called.
    if (state.isLoading || !password) return;
    if (isPasswordGood) {
      proceed();
      return;
    }
    const { minPasswordLength: minChar, minVariationNumber } = passwordPolicy;
    change({
      passwordError: translate('global-user:login.createPasswordInvalid', { minChar, minVariationNumber }),
    });
  };

  const create = withGoodPassword(() => {
    // No request is sent in this case. Only the step changes, so the address and password stay in
    // the state.
    if (mustProveAccount) {
      change({ step: 'account-validation' });
      return;
    }
    run(
      dispatch(createAccount(email, password)).then(afterLogin, (failure: RequestFailure) => {
        // A 409 or a network failure gets its own text; anything else gets the default toast.
        // Either way the user stays on the step with the password kept.
        const isKnown = failure.status === 409 || failure.isNetworkError;
        defaultErrorToast(isKnown ? { text: describeFailure(failure, 'loginExist') } : {});
        return {};
      }),
    );
  });

  // Success keeps the password in the state, so logIn can use it afterwards without its being
  // typed again.
  const sendRecovery = withGoodPassword(() => {
    run(
      answerOf(dispatch(passRecoveryEmail(email, password))).then(
        () => ({ isRecoverySent: true }),
        () => {
          defaultErrorToast();
          return { passwordError: translate(`global-user:login.${WRONG_PASSWORD}`) };
        },
      ),
    );
  });

  return {
    ...state,
    page,
    isEmailValid,
    isPasswordGood,
    // Keyboards that complete an address put a space after it.
    changeEmail: (text: string) => startAgainWith({ email: text.trim().toLowerCase(), hasEmailError: false }),
    changePassword: (text: string) => change({ password: text, passwordError: undefined }),
    changeMFATokenId: (id: string) => change({ MFATokenId: id }),
    checkAccount,
    logIn,
    forgetPassword: goToStep('step2-login-change-password'),
    createAccount: create,
    sendRecovery,
    // Wrapped so that an event passed by a press handler is not taken for the state that reset
    // should keep.
    backToEmail: () => reset(),
    reset: () => reset(),
  };
};

export type LoginFlow = ReturnType<typeof useLoginFlow>;
