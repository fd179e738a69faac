/*
 * Checks the lists of users and groups built for selection: merging accounts with typed texts,
 * narrowing by a view, searching, ordering, and finding groups by department. The cases call the
 * functions directly on small hand-made data.
 */
import { Map } from 'immutable';
import { getGroupsInCreatorGroup } from '@/core/back-office/groups/creatorGroupMembership';
import { filterAllUsersMapWithView, filterMatch, getMergedUsers, sortUser } from './userLists';

const ann = { _id: 'ann', email: 'ann@example.org' };
/**
 * "bob" occurs by id, by login and as a typed login, yet must be listed once. "nobody" and the
 * mistyped address match no account and become entries marked notUser.
 */
const users = {
  usersById: Map({ ann, bob: { _id: 'bob' } }),
  usersByLogin: Map({ bob: { _id: 'bob' } }),
  logins: ['bob', 'nobody'],
  emails: ['typo@example.org'],
};

it('puts accounts and unknown texts on one list', () => {
  expect(getMergedUsers(users)).toEqual([
    ann,
    { _id: 'bob' },
    { login: 'nobody', displayName: 'nobody', notUser: true },
    { email: 'typo@example.org', notUser: true },
  ]);
  // "gone" matches no user and adds nothing. The view has no filter for addresses, so these stay
  // as they are.
  const view = { activeFilter: true, filterUserIds: ['ann', 'gone'], filterLogins: ['bob'] };
  const shown = filterAllUsersMapWithView(users, view);
  expect([shown.usersById?.toJS(), shown.logins, shown.emails]).toEqual([{ ann }, ['bob'], users.emails]);
  // A view that isn't active has to return the very same object, not an equal copy.
  expect(filterAllUsersMapWithView(users, { ...view, activeFilter: false })).toBe(users);
});

it('finds and orders users', () => {
  expect([ann, { login: 'x@example.org' }, {}].map(filterMatch({ email: 'ann@' }))).toEqual([
    true,
    false,
    false,
  ]);
  const visited = (lastConnexionDate: string) => ({ lastConnexions: [{ lastConnexionDate }] });
  const [old, recent, never] = [visited('2025-01-01'), visited('2026-01-01'), {}];
  // The latest visit comes first, and somebody who never came goes last.
  expect([never, old, recent].sort(sortUser)).toEqual([recent, old, never]);
});

it('finds the groups of a department and of all below it', () => {
  const department = { _id: 'a', children: [{ _id: 'b', children: [{ _id: 'c' }] }] };
  const groups = ['c', 'd', undefined].map((_creatorGroupId, index) => ({
    _id: `${index}`,
    _creatorGroupId,
  }));
  const idsIn = (creatorGroup?: { _id: string }) =>
    getGroupsInCreatorGroup(groups, creatorGroup).map(({ _id }) => _id);
  // Group "0" belongs to "c", two levels below "a". The id "none" finds the group without a
  // department, and no department at all lets every group through.
  expect([idsIn(department), idsIn({ _id: 'none' }), idsIn()]).toEqual([['0'], ['2'], ['0', '1', '2']]);
});
