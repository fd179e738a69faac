/*
 * Holds the state of the whole sign-in and gives the screens the actions that move it. An action
 * returns a promise of an Outcome, the fields to change, and run takes that promise. From an
 * address, goOn looks up the current step in a table: check the account, then log in, create or
 * recover. From a button, choose records the type, and the external forms call logInWith.
 * findEntry decides from type, button and outsider flag which request carries the credentials.
 */
import { Keyboard } from 'react-native';
import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import type { AuthConfig, CustomLoginProps, LoginConfig } from '@/core/context/build/types';
import { fetchConfig } from '@/core/learner-api/organisation/requests';
import { checkLogin, doLoginGoogle } from '@/core/learner-api/sign-in/requests';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useNewStep } from '@/design-system/hooks/useNewStep';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { translate } from '@/i18n/translator';
import { askGoogle } from '@/platform/googleSignIn/googleSignIn';
import type { RequestFailure } from '@/platform/network/types';
import { passRecoveryEmail } from '@/rooms/auth/accountRequests';
import { answerOf } from '@/rooms/auth/answerOf';
import { describeFailure, isDeactivated } from '@/rooms/auth/describeFailure';
import { LOGIN_TYPES } from '@/rooms/auth/login/loginTypes';
import { createAccount } from '@/rooms/auth/login/signInThunks';
import { afterLogin, useFlowState } from '@/rooms/auth/login/useFlowState';
import { isValidPassword, PASSWORD_STATUS } from '@/rooms/auth/password/passwordRules';
import type { LegacySettings } from './legacySettings';
import { createShopAccount, findEntry, signInBy } from './legacySignIn';

export type LegacyStep =
  | 'step1-create'
  | 'step2-create'
  | 'step2-login'
  | 'step2-login-change-password'
  | 'step2-login-password-changed'
  | 'external-login'
  | 'mfa-validation';

/**
 * The email is kept as typed, apart from outer spaces, and chosenType is undefined until a button
 * is pressed. Changes are partial, so an error stays until an action names it.
 */
interface LegacyState {
  readonly email: string;
  readonly password: string;
  readonly parentLogin: string;
  readonly parentPassword: string;
  readonly step: LegacyStep;
  readonly chosenType?: string;
  readonly isOutsider: boolean;
  readonly isLoading: boolean;
  readonly hasEmailError: boolean;
  readonly passwordError?: string;
  /** The service knows the account, and not this password. */
  readonly isRefused: boolean;
  readonly lastFailure?: RequestFailure;
  readonly hasEntryError: boolean;
  readonly MFATokenId: string;
}

const START: LegacyState = {
  email: '',
  password: '',
  parentLogin: '',
  parentPassword: '',
  step: 'step1-create',
  isOutsider: false,
  isLoading: false,
  hasEmailError: false,
  isRefused: false,
  hasEntryError: false,
  MFATokenId: '',
};

/** The service says later what it thinks of an address: accounts of directories have strange ones. */
const EMAIL = /^\S+@\S+\.\S+$/;

/**
 * Refusals that tell whether the account exists: 404 means unknown, so create one; 403 means
 * known, so ask for the password. Another status has no step and ends in a toast.
 */
const STEP_OF_CHECK: Readonly<Record<number, LegacyStep>> = { 404: 'step2-create', 403: 'step2-login' };

const say = (failure: RequestFailure, refusal = 'loginInvalid'): void => {
  defaultErrorToast({ text: describeFailure(failure, refusal) });
};

const getCode = ({ response }: RequestFailure): unknown =>
  (response?.body as { readonly code?: unknown } | undefined)?.code;

type Outcome = Partial<LegacyState>;

/** The way into the app that builds without the new sign-in take: from an address, or a button, to a session. */
export const useLegacyLogin = (settings: LegacySettings, { iosClientId, webClientId }: LoginConfig) => {
  const dispatch = useAppDispatch();
  const ownerId = useAppSelector(getCurrentOwnerMemberId) ?? '';
  const { state, change, run, startAgainWith, reset } = useFlowState(START);
  const { step, password, parentLogin, parentPassword, chosenType, isOutsider } = state;
  useNewStep(step);
  const email = state.email.toLowerCase();
  const entry = findEntry({ type: settings.type, chosenType, isOutsider });
  const isShopAccount = entry === LOGIN_TYPES.ZORQ;

  const checkAccount = (): Promise<Outcome> =>
    answerOf(dispatch(checkLogin(email))).then(
      () => {
        // The service answers with a refusal always. Something else on the way has answered in its place.
        defaultErrorToast({ text: translate('global-user:login.networkUnavailable') });
        return {};
      },
      (failure: RequestFailure) => {
        // A failure without a status looks up 0, which is not in the table, so the user stays on
        // the step and sees the toast.
        const next = STEP_OF_CHECK[failure.status ?? 0];
        if (!next) say(failure);
        return next ? { step: next } : {};
      },
    );

  const getRefusal = (): string => {
    // Here a refusal most likely means that the e-mail has not been confirmed yet, so the text
    // says so.
    if (step === 'step2-login-password-changed') return 'changePasswordEmailConfirm';
    return isShopAccount ? 'invalid' : 'loginInvalid';
  };

  // A deactivated account is only recorded in lastFailure, with no toast or field error. A 401
  // appears at the password without a toast. A network failure gives a toast alone, since it says
  // nothing about the password; other failures give both.
  const refuseLogin = (failure: RequestFailure): Outcome => {
    if (isDeactivated(failure)) return { lastFailure: failure };
    const isRefused = failure.status === 401;
    if (!isRefused) say(failure);
    return failure.isNetworkError
      ? { lastFailure: failure }
      : {
          lastFailure: failure,
          isRefused,
          passwordError: describeFailure(failure, getRefusal()),
        };
  };

  // Defaults replace undefined only: an empty login or secret is sent as it is.
  const logIn = (
    login = email,
    fields?: Readonly<Record<string, string>>,
    secret = password,
  ): Promise<Outcome> =>
    dispatch(signInBy({ entry, ownerId, login, password: secret, fields })).then(afterLogin, refuseLogin);

  const refuseAccount = (failure: RequestFailure): Outcome => {
    const refusal =
      getCode(failure) === 'USER_PARENT_PASSWORD_INVALID' ? 'parentPasswordInvalid' : 'loginExist';
    // The parent's refusal is told by its code, whatever the status; an existing account by 409.
    // Both can be put right in the form, so they appear there and not in a toast.
    if (refusal === 'parentPasswordInvalid' || failure.status === 409)
      return { passwordError: translate(`global-user:login.${refusal}`) };
    say(failure, failure.status === 500 ? 'authError' : 'loginInvalid');
    return {};
  };

  const create = (): Promise<Outcome> => {
    const creation = isShopAccount
      ? createShopAccount({ ownerId, email, password, parentLogin, parentPassword })
      : createAccount(email, password);
    return dispatch(creation).then(afterLogin, refuseAccount);
  };

  // The new password goes along with the request and stays in the state, so the next step can log
  // in with it.
  const sendRecovery = (): Promise<Outcome> =>
    answerOf(dispatch(passRecoveryEmail(email, password))).then(
      () => ({ step: 'step2-login-password-changed' }),
      (failure: RequestFailure) => {
        say(failure);
        return {};
      },
    );

  // Wraps an action so that it runs only with a password the policy accepts. Otherwise no request
  // is sent and the message names the limits, such as 8 and 2 with the default settings.
  const withGoodPassword = (proceed: () => Promise<Outcome>) => async (): Promise<Outcome> => {
    if (isValidPassword(password, settings.passwordPolicy).status === PASSWORD_STATUS.GOOD) return proceed();
    const { minPasswordLength: minChar, minVariationNumber } = settings.passwordPolicy;
    return {
      passwordError: translate('global-user:login.createPasswordInvalid', { minChar, minVariationNumber }),
    };
  };

  // 'external-login' and 'mfa-validation' have no entry, so goOn does nothing there.
  const actions: Readonly<Partial<Record<LegacyStep, () => Promise<Outcome>>>> = {
    'step1-create': checkAccount,
    'step2-create': withGoodPassword(create),
    'step2-login': logIn,
    'step2-login-change-password': withGoodPassword(sendRecovery),
    'step2-login-password-changed': logIn,
  };

  const goOn = (): void => {
    const action = actions[step];
    if (state.isLoading || !action) return;
    if (EMAIL.test(email)) run(action());
    else change({ hasEmailError: true });
  };

  /** Asked at once: a browser opens windows for nobody but a user who has just pressed. */
  const logInWithGoogle = async (): Promise<Outcome> => {
    try {
      const userData = await askGoogle({ webClientId, phoneClientId: iosClientId });
      // The await keeps a refused request inside the try, so that the catch below reports it.
      if (userData) return afterLogin(await answerOf(dispatch(doLoginGoogle(userData, ownerId))));
    } catch (failure) {
      const isRequest = typeof failure === 'object' && failure !== null && 'isNetworkError' in failure;
      if (isRequest) say(failure as RequestFailure, 'authError');
      else defaultErrorToast({ text: translate('global-user:login.authError') });
    }
    // Reached after a failure and also when Google gives no user data; the latter returns to the
    // start without a toast.
    return { step: 'step1-create', chosenType: undefined };
  };

  const choose = ({ loginType }: AuthConfig): void => {
    // An anonymous account needs no form, so it is created at once, without address or password,
    // and the step stays.
    if (loginType === LOGIN_TYPES.ANONYMOUS) {
      run(dispatch(createAccount()).then(afterLogin, refuseAccount));
      return;
    }
    // The step changes before Google is asked, so that the loader is on screen meanwhile.
    change({ step: 'external-login', chosenType: loginType, passwordError: undefined });
    if (loginType === LOGIN_TYPES.GOOGLE) run(logInWithGoogle());
  };

  const goBack = (): void => {
    Keyboard.dismiss();
    // What was typed is carried over, along with isOutsider; the step, the chosen type and the
    // errors are not.
    reset({ email: state.email, password, parentLogin, parentPassword, isOutsider });
  };

  return {
    ...state,
    isShopAccount,
    changeEmail: (text: string): void => {
      const changed = { email: text.trim(), hasEmailError: false, passwordError: undefined };
      if (step === 'step1-create') startAgainWith(changed);
      else change(changed);
    },
    changePassword: (text: string) => change({ password: text, passwordError: undefined, isRefused: false }),
    changeParentLogin: (text: string) => change({ parentLogin: text, passwordError: undefined }),
    changeParentPassword: (text: string) => change({ parentPassword: text, passwordError: undefined }),
    changeMFATokenId: (id: string) => change({ MFATokenId: id }),
    goOn,
    /** For the forms of other ways, which have an identifier in place of an address. */
    logInWith: (login?: string, fields?: Readonly<Record<string, string>>): void => {
      if (!state.isLoading) run(logIn(login, fields));
    },
    /** For a part of the build's own. Only a directory takes what it is given here. */
    sendLogin: ({ ldapLogin, ldapPassword }: Parameters<CustomLoginProps['sendLogin']>[0] = {}): void => {
      if (state.isLoading) return;
      const isDirectory = entry === LOGIN_TYPES.WBT_LDAP;
      // An empty ldapLogin or ldapPassword becomes undefined, so that logIn falls back on the
      // typed values. With another entry both are ignored.
      run(isDirectory ? logIn(ldapLogin || undefined, undefined, ldapPassword || undefined) : logIn());
    },
    goToNextPage: (): void => {
      // Success sets isLoading to true, so the form stays busy while the app moves on.
      const entering = answerOf(dispatch(fetchConfig())).then(
        () => ({ isLoading: true }),
        () => ({ hasEntryError: true }),
      );
      run(entering);
    },
    choose,
    // Makes findEntry answer with the default entry, whatever the build's type.
    chooseEmail: () => change({ isOutsider: true }),
    // Unlike goBack, this passes nothing to keep, so the typed values and isOutsider go too.
    leaveEmail: () => reset(),
    forgetPassword: () =>
      change({ step: 'step2-login-change-password', password: '', passwordError: undefined }),
    goBack,
  };
};

export type LegacyLogin = ReturnType<typeof useLegacyLogin>;
