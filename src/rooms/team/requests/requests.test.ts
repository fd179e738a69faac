/** @jest-environment node */
import { lastValueFrom } from 'rxjs';
import { makeState } from '@/core/model/testing/makers';
import { initRequest } from '@/core/store/request/requestHelper';
import { manager } from '@/core/store/slices/manager';
import { configureStore } from '@/core/store/store';
import { areManagedUsersKnown, getManagedUsersByGroupId, getUserGlobalStats } from '../managerSelectors';
import { createUserAndFetchUserData, deactivateUser } from './learnerChanges';
import { fetchManagedUserStats } from './learnerRequests';
import { refreshManagedUserGroupUsers } from './refreshes';

/**
 * Sets up a service that answers by path, and a store to go with it. Keys of `answers` leave out
 * the address and `user/manager/`; `calls` logs each request in order, such as `GET
 * user-group/g/users`.
 */
const start = (answers: Readonly<Record<string, unknown>>) => {
  const calls: string[] = [];
  global.fetch = jest.fn(async (url, init) => {
    const path = String(url).replace('https://service/user/manager/', '');
    calls.push(`${init?.method} ${path}`);
    // A path without an answer still succeeds, with an empty object. That is why the deactivation
    // below needs no entry.
    return new Response(JSON.stringify(answers[path] ?? {}));
  });
  initRequest(
    () => 'https://service',
    () => ({}) as never,
  );
  // Only the manager slice is real and reacts to actions; the rest of the state stays as
  // `makeState` gave it.
  const store = configureStore()((state = makeState({}), action) => ({
    ...state,
    manager: manager(state.manager, action),
  }));
  return { calls, store };
};

it('does not bring back, from a kept answer, a learner whose account has ended', async () => {
  const { calls, store } = start({ 'user-group/g/users': [{ _userId: 'sam' }, { _userId: 'mia' }] });
  const refresh = () => lastValueFrom(store.dispatch(refreshManagedUserGroupUsers({ userGroupId: 'g' })));
  await refresh();
  await refresh();
  // Two refreshes, one request: the second came within the three minutes.
  expect(calls).toEqual(['GET user-group/g/users']);
  await lastValueFrom(store.dispatch(deactivateUser({ userId: 'sam' })));
  // Checked before the next refresh, so it is the deactivation itself that takes Sam out of the
  // list.
  expect([...getManagedUsersByGroupId(store.getState(), 'g').keys()]).toEqual(['mia']);
  await refresh();
  // The first request was checked above and is cut off. The second GET shows that the change made
  // the kept answer count no longer, though the three minutes are not over.
  expect(calls.slice(1)).toEqual(['PUT user/deactivate/sam', 'GET user-group/g/users']);
});

it('shows a new learner in the group', async () => {
  // Two steps need two answers: the creation gives the id `new`, and the learner's data is then
  // read from `user/new`.
  const { store } = start({ 'user-group/g/user': { _id: 'new' }, 'user/new': { userName: 'Nina' } });
  await lastValueFrom(store.dispatch(createUserAndFetchUserData({ userGroupId: 'g', fields: {} })));
  expect(getManagedUsersByGroupId(store.getState(), 'g').get('new')).toEqual({ userName: 'Nina' });
  // One learner is not yet the whole team.
  expect(areManagedUsersKnown(store.getState(), 'g')).toBe(false);
});

it("shows nobody another learner's figures", async () => {
  const globalStats = { nbDistinctLessonCompleted: 4 };
  const { store } = start({ 'g/users/sam/stats': { globalStats } });
  await lastValueFrom(store.dispatch(fetchManagedUserStats({ userGroupId: 'g', userId: 'sam' })));
  expect(getUserGlobalStats(store.getState(), 'sam')).toEqual(globalStats);
  expect(getUserGlobalStats(store.getState(), 'mia')).toBeUndefined();
});

it('makes a learner once, though the answer got lost and the line with it', async () => {
  const email = 'nadia@example.org';
  const { calls, store } = start({});
  // Shares the first name with the new learner but has no email. As an email is given, it alone
  // decides, so this one must not be taken for the new learner.
  const users: object[] = [{ _userId: 'old', extData: { firstname: 'Nadia' } }];
  let isBroken = true;
  global.fetch = jest.fn(async (url, { method, body } = {}) => {
    calls.push(String(method));
    // The learner is added before the error is thrown: the service has done its work and only the
    // answer is lost.
    if (method === 'POST') users.push({ _userId: 'new', extData: JSON.parse(String(body)).fields });
    if (isBroken) throw new Error('no line');
    return new Response(JSON.stringify(String(url).endsWith('/users') ? users : {}));
  });
  const create = () =>
    lastValueFrom(
      store.dispatch(createUserAndFetchUserData({ userGroupId: 'g', fields: { firstname: 'Nadia', email } })),
    );
  // The line is still down when the group's list is asked for, so nobody can be looked up and the
  // first failure reaches the caller. The group stays marked as unsure.
  await expect(create()).rejects.toMatchObject({ isNetworkError: true });
  isBroken = false;
  // The second try reads the list first, finds `new` by the email and sends no other POST.
  await create();
  expect(calls.filter((method) => method === 'POST')).toHaveLength(1);
  expect([...getManagedUsersByGroupId(store.getState(), 'g').keys()]).toContain('new');
});
