/*
 * Answers the calls a visitor makes before being signed in: logging in by several ways, making an
 * account, asking for codes and changing a password. Handlers end in signIn for a person they have
 * found or made, return plain fields, or throw a Refusal with an HTTP status. The kept records
 * "mfa" and "awaited-account" carry state from one call to the next, and a map in memory holds the
 * passwords that go with the latter. For an unknown login, sendCode therefore has to run before
 * checkCode, and createMfa before checkMfa.
 */
import {
  askedForReactivation,
  changeAccount,
  createPerson,
  findByLogin,
  findByToken,
  findPerson,
  forgetToken,
  hasPassword,
  isDisabled,
  secure,
  secureByMail,
  setPassword,
} from '../accounts';
import { newId } from '../content/ids';
import type { Person } from '../content/people';
import { CODES, DIRECTORY, HIDDEN_EMAIL, KNOWN_BY_DATA, MOBILE_DIGITS } from '../content/signInCases';
import { TERMS } from '../content/terms';
import type { Data, Fields } from '../data';
import { Refusal } from '../http/refusal';
import { Reply } from '../http/reply';
import { type PublicCall, publicRoute } from '../http/router';
import { completeMerge } from '../merges';
import { signIn } from '../people';

/**
 * Throws for a disabled account and otherwise does nothing. The body carries the user id, which is
 * what the request-reactivation route takes in its path, and tells whether that request was
 * already made.
 */
const refuseDisabled = (data: Data, person: Person): void => {
  if (!isDisabled(data, person)) return;
  throw new Refusal(401, {
    code: '00001',
    userId: person._id,
    askedForReactivation: askedForReactivation(data, person),
    email: person.email,
  });
};

/**
 * An unknown login and a wrong password give the same answer. The disabled check comes last, so
 * the account's id and e-mail go out only after the password has matched.
 */
const checkPassword = ({ data, body }: PublicCall): Person => {
  const person = findByLogin(data, body.login);
  if (!person || !hasPassword(data, person, body.password))
    throw new Refusal(401, { message: 'Wrong login or password' });
  refuseDisabled(data, person);
  return person;
};

// The second factor

const CHECKS_UNTIL_CONFIRMED = 2;

/**
 * Each call keeps a new record with its own id and no checks, so a second token starts counting
 * from zero again.
 */
const createMfa = (data: Data, person: Person): string =>
  data.keep('mfa', newId(), { personId: person._id, checks: 0 })._id;

/**
 * The token has to belong to this very person and to have been checked twice. With checks at 0,
 * the first checkMfa makes it 1 and answers false, the second makes it 2 and answers true. An
 * unknown token finds no record and counts as unconfirmed.
 */
const isMfaConfirmed = (data: Data, person: Person, tokenId: unknown): boolean => {
  const mfa = data.getKept('mfa').find(({ _id }) => _id === tokenId);
  return mfa?.personId === person._id && Number(mfa.checks) >= CHECKS_UNTIL_CONFIRMED;
};

/** As if the person had confirmed it on the telephone after the first look. */
const checkMfa = (call: PublicCall): Fields => {
  const { data, body } = call;
  const person = checkPassword(call);
  const mfa = data.getKept('mfa').find(({ _id }) => _id === body.MFATokenId);
  if (!mfa) throw new Refusal(404, { message: 'No such second factor' });
  // The kept record is changed in place, not through data.keep, so data.changed() has to follow.
  // The count goes up before isMfaConfirmed reads it, so the answer includes this check.
  mfa.checks = Number(mfa.checks) + 1;
  data.changed();
  return { isMFAValidated: isMfaConfirmed(data, person, mfa._id) };
};

const login = (call: PublicCall): Fields => {
  const { data, body } = call;
  const person = checkPassword(call);
  // A person with this case logs in twice: the first call gets a token instead of a session, the
  // client has it checked until it is confirmed, then sends the same login again with MFATokenId.
  if (person.case === 'mfa' && !isMfaConfirmed(data, person, body.MFATokenId))
    return { isMFAValidated: false, MFATokenId: createMfa(data, person) };
  return signIn(data, person);
};

/** A partner's directory, which can also make the account there. */
const loginOrCreate = (call: PublicCall): Fields => {
  const { body } = call;
  // Without a parentLogin this is the ordinary login. With one, the literal password "wrong" plays
  // the partner's refusal, and other values go on to make an account.
  if (!body.parentLogin) return login(call);
  if (body.parentPassword === 'wrong') throw new Refusal(401, { code: 'USER_PARENT_PASSWORD_INVALID' });
  return createAccount(call);
};

const createAccount = (call: PublicCall): Fields => {
  const { data, body } = call;
  // A login that was not sent and one that is blank differ: the first makes a guest and signs it
  // in, the second is refused with 400. Trimming comes before the lookup, so spaces around a login
  // can't make a second account.
  const wanted = body.login === undefined ? undefined : String(body.login).trim();
  if (wanted === undefined) return signIn(data, createPerson(call, { firstName: 'Guest' }));
  if (!wanted) throw new Refusal(400, { message: 'An account needs a login' });
  if (findByLogin(data, wanted)) throw new Refusal(409, { message: 'This account exists' });
  const email = wanted.includes('@') ? wanted : undefined;
  return signIn(data, createPerson(call, { login: wanted, email }, String(body.password ?? '')));
};

/**
 * Object.hasOwn keeps inherited names out: an identifier such as "constructor" would otherwise
 * find a member of Object.prototype instead of an entry.
 */
const findInDirectory = (identifier: unknown) => {
  const name = String(identifier).trim();
  return Object.hasOwn(DIRECTORY, name) ? DIRECTORY[name] : undefined;
};

/**
 * A directory entry is missing, a string or an object with flags. Missing and string entries need
 * the account's own password. An object entry signs in without one, unless mustSecure is set: then
 * a password has to be sent, and it becomes the account's new one.
 */
const loginWithDirectory = ({ data, body }: PublicCall): Fields => {
  const person = findByLogin(data, body.identifier);
  const entry = findInDirectory(body.identifier);
  if (!person || (entry === undefined && !body.password))
    throw new Refusal(401, { message: 'INVALID_IDENTIFIER' });
  // TypeScript narrows entry to the object form through this constant, which is why
  // entry.mustSecure compiles below. Turning it into a let would lose that.
  const needsPassword = entry === undefined || typeof entry === 'string';
  if (needsPassword && !hasPassword(data, person, body.password))
    throw new Refusal(401, { message: 'Wrong password' });
  if (!needsPassword && entry.mustSecure) {
    if (!body.password) throw new Refusal(400, { message: 'MUST_SECURE_ACCOUNT' });
    setPassword(data, person, body.password);
    secure(data, person);
  }
  return signIn(data, person);
};

/**
 * Looks at the entry without signing in. A string entry is itself the error message, and an
 * identifier that isn't listed is treated as such a string, so both end in a 400 with the three
 * flags false.
 */
const checkDirectory = ({ body }: PublicCall): Fields => {
  const entry = findInDirectory(body.identifier) ?? 'INVALID_IDENTIFIER';
  const { mustSecure = false, mustAccept = false } = typeof entry === 'string' ? {} : entry;
  const answer = {
    askToSecureAccount: mustSecure,
    isSecureRequired: mustSecure,
    askToValidateCgu: mustAccept,
  };
  if (typeof entry === 'string') throw new Refusal(400, { ...answer, message: entry });
  return answer;
};

const loginWithGoogle = (call: PublicCall): Fields => {
  const { data, body } = call;
  const { email } = (body.userData ?? {}) as { email?: string };
  if (!email) throw new Refusal(400, { message: 'The account has no e-mail' });
  // The e-mail is stored as the login too, so the next call with the same address finds this
  // account instead of making another.
  return signIn(data, findByLogin(data, email) ?? createPerson(call, { email, login: email }));
};

/** Links in e-mails carry "login-" and the name before the @. */
const loginWithToken = ({ data, body, query }: PublicCall): Fields => {
  // "login-sam" gives the name "sam". A token that doesn't fit, such as "login-a-b" with its
  // second hyphen, leaves name undefined and is looked up as a stored token.
  const [, name] = /^login-([\w.]+)$/.exec(String(body.token)) ?? [];
  const person = name ? findByLogin(data, `${name}@example.org`) : findByToken(data, body.token);
  if (!person) throw new Refusal(401, { message: 'This link has expired' });
  refuseDisabled(data, person);
  // The merge comes after both refusals, so a link that is turned down leaves the accounts
  // unmerged.
  if (query.mergeToken) completeMerge(data, query.mergeToken);
  return signIn(data, person);
};

// Codes by e-mail and telephone. Nothing is sent: the right code is always the same.

const sendCode = ({ data, body }: PublicCall): Fields => {
  const name = String(body.login ?? '').trim();
  if (!name) throw new Refusal(400, { message: 'For which account?' });
  const person = findByLogin(data, name);
  if (person?.case === 'unsecured') secureByMail(data, person);
  // The key is in lower case because checkCode lowers the login from its path before it looks
  // here. The answer is empty whether or not the account exists.
  if (!person) data.keep('awaited-account', name.toLowerCase(), { login: name, hasAsked: true });
  if (!person && body.password) awaitedPasswords.set(name.toLowerCase(), String(body.password));
  return {};
};

/** Passwords of accounts that wait for their code. They are written down nowhere. */
const awaitedPasswords = new Map<string, string>();

/** A new account is made with the e-mail that secures it: its link is followed a moment later. */
const sendMail = (call: PublicCall): Fields => {
  const { data, body } = call;
  const name = String(body.login ?? '').trim();
  // Only an unknown login with a password is made at once. The rest goes to sendCode, which also
  // refuses a blank name.
  if (!name || findByLogin(data, name) || !body.password) return sendCode(call);
  const email = name.includes('@') ? name : undefined;
  secureByMail(data, createPerson(call, { login: name, email }, String(body.password)));
  return {};
};

const checkCode = (call: PublicCall): Fields => {
  const { data, params, query } = call;
  const name = (params.login ?? '').toLowerCase();
  const person = findByLogin(data, name);
  const isExpected = person ?? data.find('awaited-account', name);
  // The right code counts only for an existing account or one that sendCode has noted. Otherwise
  // the client is told to ask for a new code, as with the outdated one. These errors are returned
  // as fields, not thrown.
  if (query.code === CODES.outdated || (query.code === CODES.right && !isExpected))
    return { validationCodeHasError: true, validationCodeMessage: 'MUST_ASK_FOR_NEW_TOKEN' };
  if (query.code !== CODES.right)
    return { validationCodeHasError: true, validationCodeMessage: 'INVALID_TOKEN' };
  const email = name.includes('@') ? name : undefined;
  // An existing person is only secured; an awaited one is made first, with the lower-case name as
  // login. The password is undefined if none was sent or the process has restarted since. Both
  // notes are then dropped, as the account now exists.
  secure(data, person ?? createPerson(call, { login: name, email }, awaitedPasswords.get(name)));
  awaitedPasswords.delete(name);
  data.forget('awaited-account', name);
  return {};
};

const changePassword = (data: Data, name: unknown, password: unknown): Fields => {
  const person = findByLogin(data, name);
  if (!person) throw new Refusal(404, { message: 'No such account' });
  if (!password) throw new Refusal(400, { message: 'A password is missing' });
  setPassword(data, person, password);
  return {};
};

/**
 * Names and country are compared without case or outer spaces. A field that was not sent becomes
 * the text "undefined" and so doesn't match. The birthdate only has to begin with the known one,
 * so a time after it does no harm. No match gives an empty answer, not an error.
 */
const findByData = ({ body }: PublicCall): Fields => {
  const isSame = (key: 'firstName' | 'lastName' | 'countryCode'): boolean =>
    String(body[key]).trim().toLowerCase() === KNOWN_BY_DATA[key].toLowerCase();
  const isKnown =
    isSame('firstName') &&
    isSame('lastName') &&
    isSame('countryCode') &&
    String(body.birthdate).startsWith(KNOWN_BY_DATA.birthdate);
  return isKnown ? { login: KNOWN_BY_DATA.login } : {};
};

export const signInCalls = [
  publicRoute('POST', 'login', login),
  publicRoute('POST', 'login-wbt', login),
  publicRoute('POST', 'login-cross-kn', login),
  publicRoute('POST', 'login-zorq', loginOrCreate),
  publicRoute('POST', 'login-against-ext-data', loginWithDirectory),
  publicRoute('POST', 'login-google-token', loginWithGoogle),
  publicRoute('POST', 'login-with-token', loginWithToken),
  publicRoute('POST', 'preview/login-with-token', loginWithToken),
  publicRoute('POST', 'check-login', ({ data, body }) => {
    // Answers by status alone and so throws in both cases: 403 when the login exists, 404 when it
    // doesn't.
    throw new Refusal(findByLogin(data, body.email) ? 403 : 404);
  }),
  publicRoute('POST', 'check-login-with-lms-account', checkDirectory),
  publicRoute('POST', 'logout', ({ data, body }) => {
    forgetToken(data, body.access_token);
    return {};
  }),
  publicRoute('POST', 'public/users', createAccount),
  publicRoute('POST', 'public/mobile/change-password', ({ data, query, body }) =>
    changePassword(data, query.email, body.password),
  ),
  publicRoute('POST', 'public/users/change-password-extdata', ({ data, body }) =>
    changePassword(data, body.identifier, body.password),
  ),
  publicRoute(
    'GET',
    'public/users/infos/{userId}/email',
    () => new Reply('text/plain; charset=utf-8', HIDDEN_EMAIL),
  ),
  publicRoute('POST', 'public/users/by-search-data', findByData),
  publicRoute('POST', '{userId}/request-reactivation', ({ data, params }) => {
    const person = findPerson(data, params.userId);
    if (!person) throw new Refusal(404, { message: 'No such account' });
    // This flag comes back in the body of refuseDisabled, and managers find the account by it in
    // their list of reactivation requests.
    changeAccount(data, person, { askedForReactivation: true });
    return {};
  }),
  publicRoute('GET', 'public/users/{login}/mobile-info', ({ data, params }) => {
    const person = findByLogin(data, params.login);
    // The digits depend on the person's case. An unknown login, or a person without a case, gives
    // undefined digits, not a 404.
    return { digits: person?.case && MOBILE_DIGITS[person.case] };
  }),
  publicRoute('POST', 'public/users/send-sms-code-validation', sendCode),
  publicRoute('POST', 'public/users/send-email-code-validation', sendMail),
  publicRoute('GET', 'public/users/{login}/code-validation/secure', checkCode),
  publicRoute('POST', 'public/users/send-mfa-validation-code', (call) => ({
    MFATokenId: createMfa(call.data, checkPassword(call)),
  })),
  publicRoute('POST', 'public/users/evaluate-mfa-token', checkMfa),
  publicRoute('GET', 'public/cgu', () => ({
    cguVersion: TERMS.version,
    cguContent: TERMS.content,
    cguAreReadOnly: false,
    policyAreReadOnly: true,
  })),
];
