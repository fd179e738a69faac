import { newId } from '../content/ids';
import { organisations } from '../content/organisations';
import type { Person } from '../content/people';
import type { Data, Fields } from '../data';
import { Refusal } from '../http/refusal';
import { type Call, publicRoute, route } from '../http/router';
import { findByLogin, findPerson, getUserRecord, signIn } from '../people';

const PASSWORD = 'practice-123';

const getPassword = (data: Data, person: Person): unknown =>
  data.getKept('password').find(({ login }) => login === (person.login ?? person.email))?.password ??
  PASSWORD;

const refuseDeactivated = (person: Person): never => {
  throw new Refusal(401, {
    code: '00001',
    userId: person.number,
    askedForReactivation: person.case === 'left.asked',
    email: person.email,
  });
};

const checkPassword = ({ data, body }: Call): Person => {
  const person = findByLogin(String(body.login ?? ''));
  if (!person || body.password !== getPassword(data, person))
    throw new Refusal(401, { message: 'Wrong login or password' });
  if (person.case?.startsWith('left')) refuseDeactivated(person);
  return person;
};

let mfaChecks = 0;

const login = (call: Call): Fields => {
  const person = checkPassword(call);
  if (person.case === 'mfa' && !call.body.MFATokenId)
    return { isMFAValidated: false, MFATokenId: 'demo-mfa' };
  return signIn(call.data, person);
};

const loginWithToken = ({ data, body }: Call): Fields => {
  const name = /^login-([\w.]+)$/.exec(String(body.token))?.[1];
  const person =
    findByLogin(`${name}@example.org`) ?? findPerson(data.records.tokens[String(body.token)] ?? '');
  if (!person) throw new Refusal(401, { message: 'This link has expired' });
  return signIn(data, person);
};

const changeProfile = ({ data, personId, person, body }: Call): Fields => {
  const known = data.records.profiles[personId] ?? {};
  const fields = body.fields ? { fields: { ...(known.fields as object), ...(body.fields as object) } } : {};
  data.records.profiles[personId] = { ...known, ...body, ...fields };
  data.changed();
  return getUserRecord(data, person);
};

const activity = ({ data, body }: Call): Fields => {
  const key = String(body._id ?? newId());
  return { _id: data.keep('activity', key, { ...body, _id: key }, newId)._id };
};

export const accountCalls = [
  publicRoute('POST', 'login', login),
  publicRoute('POST', 'login-wbt', login),
  publicRoute('POST', 'login-cross-kn', login),
  publicRoute('POST', 'login-zorq', login),
  publicRoute('POST', 'login-with-token', loginWithToken),
  publicRoute('POST', 'preview/login-with-token', loginWithToken),
  publicRoute('POST', 'check-login', ({ body }) => {
    throw new Refusal(findByLogin(String(body.email ?? '')) ? 403 : 404);
  }),
  publicRoute('POST', 'logout', ({ data, body }) => {
    delete data.records.tokens[String(body.access_token)];
    data.changed();
    return {};
  }),
  publicRoute('POST', 'public/mobile/change-password', ({ data, query, body }) => {
    const person = findByLogin(query.email ?? '');
    if (!person) throw new Refusal(404);
    const key = person.login ?? person.email ?? '';
    data.keep('password', key, { login: key, password: body.password }, newId);
    return {};
  }),
  publicRoute('POST', 'public/users/send-mfa-validation-code', () => ({ MFATokenId: 'demo-mfa' })),
  publicRoute('POST', 'public/users/evaluate-mfa-token', () => {
    mfaChecks += 1;
    return { isMFAValidated: mfaChecks > 1 };
  }),
  publicRoute('GET', 'public/cgu', () => ({
    cguVersion: 2,
    cguContent: '# Terms of use\n\nNothing that you do in this demo reaches anybody else.',
    cguAreReadOnly: false,
    policyAreReadOnly: true,
  })),
  route('POST', 'cgus/accept', ({ data, personId, organisation, body }) => {
    const profile = data.records.profiles[personId] ?? {};
    const accepted = { version: Number(body.cguVersion), _ownerMemberId: organisation._memberId };
    data.records.profiles[personId] = { ...profile, acceptedTosVersions: [accepted] };
    data.changed();
    return {};
  }),
  route('GET', '{mem}/users/me', ({ data, person }) => getUserRecord(data, person)),
  route('PUT', 'user/profile', changeProfile),
  route('PUT', '{seg}/profile/locale', ({ data, personId, body }) => {
    const profile = data.records.profiles[personId] ?? {};
    data.records.profiles[personId] = { ...profile, locale: body.preferedLocale };
    data.changed();
    return {};
  }),
  route('POST', 'users/last-avatar', () => ({})),
  route('POST', '{segs}/me/pnkeys', () => ({})),
  route('POST', '{seg}/me/user-activity', activity),
  route('GET', '{segs}/me/config', ({ person, organisation }) => ({
    allConfigs: organisations.filter(({ _memberId }) => person.organisations.includes(_memberId)),
    currentConfig: organisation,
  })),
  route('HEAD', '{segs}/me/config', () => ({})),
];
