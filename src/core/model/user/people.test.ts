/*
 * Checks what people are called in general, on their own pages and among players, and where points
 * place a user on the ladder of avatars. Each table row holds an input and its expected results.
 */
import { byId, makeState } from '../testing/makers';
import * as avatars from './avatars';
import * as names from './names';

/**
 * The prefix fills indexes 0 to 4 and the letters 5 to 28, so a search for a hyphen from 28 finds
 * the one at 29 and leaves "learner42".
 */
const saml = `saml-${'a'.repeat(24)}-learner42`;

it.each([
  [{ firstname: ' Ann ', lastname: 'Lee' }, 'Ann Lee', 'Ann Lee'],
  [{ firstname: '  ', alias: 'ann' }, 'ann', 'ann'],
  [{ displayName: 'ANN', login: 'ann', alias: 'annie' }, 'annie', 'annie'],
  [{ email: 'ann.LEE@example.org', login: 'x' }, 'Ann Lee', 'ann.LEE'],
  [{ email: '@ann' }, '', '@ann'],
  [{ email: 'a@b@example.org' }, 'A', 'a@b'],
  [{ login: saml, email: 'ann@example.org' }, '[SSO] learner42', 'ann'],
  [undefined, '', ''],
])('%j is called "%s", and "%s" on their own pages', (user, name, shortName) => {
  expect([names.getUserDisplayName(user), names.getOwnShortName(user)]).toEqual([name, shortName]);
});

it.each([
  [{ alias: 'Captain', firstName: 'Zoe', lastName: 'Hart' }, 'Captain'],
  [{ firstName: 'Zoe', userName: 'zoe.hart' }, 'Zoe'],
  [{ userName: 'zoe.hart', email: 'zoe@example.org' }, 'zoe.hart'],
  [{ email: 'zoe@example.org' }, 'zoe'],
  [{}, 'Anonyme'],
])('among players %j is "%s"', (user, name) => {
  expect(names.forumName(user)).toBe(name);
});

// Progress is the share of the way to the next avatar: (250 - 100) / (500 - 100) gives 37.5.
// Without a next one it is 0.
it.each([
  [0, 0, 100, 0, 1],
  [99, 0, 100, 99, 1],
  [100, 100, 500, 0, 1],
  [250, 100, 500, 37.5, 2],
  [600, 500, undefined, 0, 3],
])('%i points stand between the avatars of %i and %i points', (points, current, next, progress, level) => {
  // The avatars are stored out of order, so the results can't rest on the order of storage.
  const ladder = byId(...[500, 0, 100].map((start) => ({ _id: String(start), points: start, rank: start })));
  const state = makeState({ avatars: { avatars: ladder }, userProfile: { points } });
  expect(avatars.userAvatar(state)?.points).toBe(current);
  expect(avatars.userNextAvatar(state)?.points).toBe(next);
  expect(avatars.getUserAvatarProgress(state)).toBe(progress);
  expect(avatars.getAvatarLevelForPoints(ladder, points)).toBe(level);
});
