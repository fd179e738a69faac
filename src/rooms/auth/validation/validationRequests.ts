/*
 * Builds the requests by which an account is proven, by text message, by e-mail or by a second
 * factor. Each function joins a URL builder to an action type through requestAction and returns a
 * thunk for the caller to dispatch. Apart from sendSecureAccountEmail, which is for somebody
 * signed in, they are marked isPublic and name the account by its login, in the path or in the
 * body. The answer to a code check is meant for getCodeError, which turns it into a value that a
 * screen can show.
 */
import { FETCH_SEND_SECURE_ACCOUNT_EMAIL } from '@/core/store/actions/generalActionTypes';
import {
  CHECK_VALIDATION_CODE,
  EVALUATE_MFA_VALIDATION_CODE,
  FETCH_USER_MOBILE_NUMBER,
  SEND_EMAIL_VALIDATION_CODE,
  SEND_MFA_VALIDATION_CODE,
  SEND_SMS_VALIDATION_CODE,
} from '@/core/store/actions/memberActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import type { UrlBuilder } from '@/core/store/request/types';
import { get, post } from '@/core/store/request/urlBuilder';

/** Whose account it is. What was typed goes to the service alone: actions are kept and reported. */
interface Credentials {
  readonly login: string;
  readonly password?: string;
}

interface CodeRequest extends Credentials {
  readonly cguVersion?: number;
}

/**
 * Adds one segment to public/users, as in public, users, send-mfa-validation-code. Login and
 * password travel in the body and so stay out of the address.
 */
const postPublic = <Answer>(path: string, body: object): UrlBuilder<Answer> =>
  post(() => ['public', 'users', path], { body, isPublic: true });

/**
 * Here the login is part of the path. The answer may come without digits, so callers must expect
 * undefined.
 */
export const fetchUser4LastMobileNumberDigit = (login: string): RequestThunk<{ readonly digits?: string }> =>
  requestAction(
    get(() => ['public', 'users', login, 'mobile-info'], { isPublic: true }),
    FETCH_USER_MOBILE_NUMBER,
  );

export const sendSMSValidationCode = ({ login, password, cguVersion }: CodeRequest): RequestThunk<unknown> =>
  requestAction(
    postPublic('send-sms-code-validation', { login, password, cguVersion }),
    SEND_SMS_VALIDATION_CODE,
  );

export const sendEmailValidationCode = ({
  login,
  password,
  cguVersion,
}: CodeRequest): RequestThunk<unknown> =>
  requestAction(
    postPublic('send-email-code-validation', { login, password, cguVersion }),
    SEND_EMAIL_VALIDATION_CODE,
  );

/** The same e-mail for somebody who is signed in. */
export const sendSecureAccountEmail = (): RequestThunk<unknown> =>
  requestAction(
    post(() => ['user', 'profile', 'secureAccountMail'], { body: {} }),
    FETCH_SEND_SECURE_ACCOUNT_EMAIL,
  );

/**
 * Either field alone can mark a refusal, which is why getCodeError looks at both.
 */
interface CodeCheck {
  readonly validationCodeHasError?: boolean;
  readonly validationCodeMessage?: string;
}

/** Creates the account when it is new, and secures it. */
export const checkValidationCodeThenCreateUser = ({
  login,
  code,
}: {
  readonly login: string;
  readonly code: string;
}): RequestThunk<CodeCheck> =>
  requestAction(
    get(() => ['public', 'users', login, 'code-validation', 'secure'], { query: { code }, isPublic: true }),
    CHECK_VALIDATION_CODE,
  );

/**
 * The answer may lack an MFATokenId, while evaluateMFATokenStatus requires one: test for it before
 * going on.
 */
export const sendMFAValidationCode = ({
  login,
  password,
}: Credentials): RequestThunk<{ readonly MFATokenId?: string }> =>
  requestAction(postPublic('send-mfa-validation-code', { login, password }), SEND_MFA_VALIDATION_CODE);

export const evaluateMFATokenStatus = ({
  login,
  password,
  MFATokenId,
}: Credentials & { readonly MFATokenId: string }): RequestThunk<{ readonly isMFAValidated?: boolean }> =>
  requestAction(
    postPublic('evaluate-mfa-token', { login, password, MFATokenId }),
    EVALUATE_MFA_VALIDATION_CODE,
  );

/**
 * NO_ERROR is falsy on purpose for tests such as codeError ? in SmsProof. The strings are endings
 * of translation keys there, so renaming one means renaming its text.
 */
export const ValidationCodeError = {
  NO_ERROR: 0,
  CODE_ERROR: 'codeError',
  CODE_EXPIRED: 'codeExpired',
} as const;

export type CodeError = (typeof ValidationCodeError)[keyof typeof ValidationCodeError];

const OUTDATED = 'MUST_ASK_FOR_NEW_TOKEN';
/**
 * The type admits undefined so that an answer without a message can be looked up as it is; it is
 * not in the set.
 */
const REFUSALS: ReadonlySet<string | undefined> = new Set([OUTDATED, 'INVALID_TOKEN']);

/**
 * A missing answer becomes an empty object and counts as no error.
 */
export const getCodeError = ({
  validationCodeHasError,
  validationCodeMessage,
}: CodeCheck = {}): CodeError => {
  // Must come first, because OUTDATED is in REFUSALS too and would else end as a plain code error.
  if (validationCodeHasError && validationCodeMessage === OUTDATED) return ValidationCodeError.CODE_EXPIRED;
  // The flag with INVALID_TOKEN or without a message gives codeError, and so does a listed message
  // without the flag. No flag and an unlisted message give 0.
  return validationCodeHasError || REFUSALS.has(validationCodeMessage)
    ? ValidationCodeError.CODE_ERROR
    : ValidationCodeError.NO_ERROR;
};
