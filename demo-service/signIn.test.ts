/** @jest-environment node */
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { type Demo, type Device, startDemo } from './testing/client';

/**
 * One service answers every test here but the restart one, so what a test changes stays changed
 * for those after it. A new test that alters a person should pick somebody no other test relies
 * on.
 */
let demo: Demo;
/**
 * Connected without a token, so its calls carry an empty bearer. It suits the calls made before
 * anybody has signed in.
 */
let nobody: Device;

beforeAll(async () => {
  demo = await startDemo();
  nobody = demo.connect();
});
afterAll(() => demo.close());

const PASSWORD = 'practice-123';
/**
 * `more` is spread last: it adds fields such as `MFATokenId`, and would also win over the name or
 * password.
 */
const login = (name: string, password = PASSWORD, more: object = {}) =>
  nobody.call('POST', 'login', { login: name, password, ...more });

it.each([
  ['alex@example.org', PASSWORD, 200, { firstName: 'Alex' }],
  ['alex@example.org', 'wrong', 401, {}],
  ['unknown@example.org', PASSWORD, 401, {}],
  ['left@example.org', PASSWORD, 401, { code: '00001', askedForReactivation: false }],
  ['left.asked@example.org', PASSWORD, 401, { code: '00001', askedForReactivation: true }],
  ['mfa@example.org', PASSWORD, 200, { isMFAValidated: false }],
  ['strict@example.org', PASSWORD, 200, { isAccountSecured: false }],
])('%s with "%s" is answered with %i', async (name, password, status, body) => {
  // `toMatchObject` looks only at the fields that are listed, so a row with `{}` checks nothing
  // but the status.
  expect(await login(name, password)).toMatchObject({ status, body });
});

// `constructor` is a name that plain objects inherit. A lookup by key that did not ask for own
// properties would find something there, so the row expects the same plain refusal as for an
// unknown identifier.
it.each([
  ['E2001', 200, { isSecureRequired: false }],
  ['E2002', 400, { message: 'MUST_ASK_PASSWORD' }],
  ['E2004', 200, { isSecureRequired: true }],
  ['E2005', 200, { askToValidateCgu: true }],
  ['constructor', 400, { message: 'INVALID_IDENTIFIER' }],
])('the outside directory says of %s: %i', async (identifier, status, body) => {
  expect(await nobody.call('POST', 'check-login-with-lms-account', { identifier })).toMatchObject({
    status,
    body,
  });
});

// The order of calls is the test: the first check says false, a login with the still unconfirmed
// id brings no token, the second check says true, and the same login then brings one. Another
// check in between would shift this.
it('opens an account with a second factor only once that is confirmed', async () => {
  const { MFATokenId } = (await login('mfa@example.org')).body;
  const check = async () => {
    const body = { login: 'mfa@example.org', password: PASSWORD, MFATokenId };
    return (await nobody.call('POST', 'public/users/evaluate-mfa-token', body)).body.isMFAValidated;
  };
  expect(await check()).toBe(false);
  expect((await login('mfa@example.org', PASSWORD, { MFATokenId })).body.token).toBeUndefined();
  expect(await check()).toBe(true);
  expect((await login('mfa@example.org', PASSWORD, { MFATokenId })).body.token).toEqual(expect.any(String));
});

it('gives a new account the language in which it was made, and no skills that nobody has seen', async () => {
  // The first language in the header is expected back whole, region included: `de-AT`, not `de`.
  const headers = { 'accept-language': 'de-AT,de;q=0.9' };
  const { locale, token } = (await nobody.call('POST', 'public/users', { login: 'uwe' }, headers)).body;
  expect(locale).toBe('de-AT');
  // `getSkillLevels` starts with no levels for somebody who is not in `people`, and without
  // evaluated milestones nothing is added.
  expect((await demo.connect(token).call('GET', 'user/profile/me/skills')).body).toEqual([]);
});

// The code 12345 is refused until one has been asked for, and a wrong code in between does not
// spoil it. The login stays at 401 until the right code is given. The last call has a slash at its
// end, which the service cuts off before it looks for the route.
it('makes an account once its code is right', async () => {
  const name = 'rosa@example.org';
  const give = async (code: string) =>
    (await nobody.call('GET', `public/users/${name}/code-validation/secure?code=${code}`)).body;
  expect((await give('12345')).validationCodeMessage).toBe('MUST_ASK_FOR_NEW_TOKEN');
  await nobody.call('POST', 'public/users/send-sms-code-validation', { login: name, password: 'my-own-1' });
  expect((await give('11111')).validationCodeMessage).toBe('INVALID_TOKEN');
  expect((await login(name, 'my-own-1')).status).toBe(401);
  expect(await give('12345')).toEqual({});
  expect((await login(name, 'my-own-1')).body).toMatchObject({ isAccountSecured: true });
  expect((await nobody.call('POST', 'public/users/', { login: name, password: 'x' })).status).toBe(409);
});

it('lets somebody in who waits to be accepted, or who joins the trial group', async () => {
  const will = await demo.signIn('waiting');
  const visit = async () => (await will.call('GET', 'member/users/me')).body.dataForMember[0].isPending;
  // Reading is what moves this on: two visits still find the person waiting, the third does not.
  // The elements are awaited from left to right, so the order is certain.
  expect([await visit(), await visit(), await visit()]).toEqual([true, true, false]);

  const noel = await demo.signIn('nogroup');
  const countGroups = async () => (await noel.call('GET', 'user/user-groups/300/1')).body.results.length;
  expect(await countGroups()).toBe(0);
  await noel.call('PUT', 'user/user-groups/demo');
  expect(await countGroups()).toBe(1);
});

it('asks for what is missing, until it is given', async () => {
  const fay = await demo.signIn('fields');
  const getGiven = async () => {
    const { currentConfig } = (await fay.call('GET', 'users/me/config')).body;
    // Asks whether the key is there at all, since a field without input comes back without
    // `userInput`.
    return currentConfig.compulsoryFieldsInfos.filter((field: object) => 'userInput' in field);
  };
  expect(await getGiven()).toEqual([]);
  await fay.call('PUT', 'user/user-ext-data', { site: 'office' });
  expect(await getGiven()).toMatchObject([{ name: 'site', userInput: 'office' }]);
});

it('ends the sessions of whoever leaves, and the manager can take them back', async () => {
  const omar = await demo.signIn('omar');
  await omar.call('PUT', 'users/me/disable');
  expect((await omar.call('GET', 'member/users/me')).status).toBe(401);
  // The login is refused by now, but its answer still names the `userId`. The request for
  // reactivation needs that id, and goes out without a token because Omar's session has ended.
  const { userId } = (await login('omar@example.org')).body;
  await nobody.call('POST', `${userId}/request-reactivation`);

  const team = 'user/manager/user-group/5eed04000000000000000001';
  const sam = await demo.signIn('sam');
  const { body } = await sam.call('GET', `${team}/reactivation-requests`);
  // Paul is in the list without any call from this test, so he has to be expected beside Omar.
  expect(body.map(({ firstName }: { firstName: string }) => firstName)).toEqual(['Omar', 'Paul']);
  const activate = `${team}/users/${userId}/activate-user`;
  expect((await (await demo.signIn('mia')).call('PUT', activate)).status).toBe(403);
  await sam.call('PUT', activate);
  expect((await login('omar@example.org')).status).toBe(200);
});

it('knows its people after a restart, from a file that opens no account', async () => {
  const folder = mkdtempSync(path.join(tmpdir(), 'demo-'));
  const dataFile = path.join(folder, 'service.json');
  const before = await startDemo({ dataFile });
  const { token, call } = await before.signIn('alex');
  // `call` can be taken out of the device because it uses no `this`.
  await call('POST', 'public/mobile/change-password?email=mia@example.org', { password: 'new-secret-9' });
  await before.close();
  // Read after `close`, which saves the data. The token must not stand in the file as it is, yet
  // the second service still has to accept it.
  const file = readFileSync(dataFile, 'utf8');
  expect(file).not.toContain(token);
  expect(file).not.toContain('new-secret-9');

  const after = await startDemo({ dataFile });
  expect((await after.connect(token).call('GET', 'member/users/me')).body.firstName).toBe('Alex');
  // `signIn` uses the old password. The refusal carries no token, so `connect` falls back to its
  // default, the empty string.
  expect((await after.signIn('mia')).token).toBe('');
  await after.close();
  rmSync(folder, { recursive: true });
});
