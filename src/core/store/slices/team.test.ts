/*
 * Runs the manager, coaching, distributedContents and milestones reducers one at a time, without a
 * store around them. The cases fold a list of actions into a state, since the outcome depends on
 * their order: what was fetched first is what later actions change. Answers often name their
 * group, user or lesson in originalData, as the payload alone doesn't say.
 */
import {
  DEACTIVATE_MANAGED_USER,
  DISTRIBUTE_CONTENT_TO_USER,
  DISTRIBUTE_CONTENT_TO_USER_GROUP,
  EVALUATE_MILESTONE,
  FETCH_ALL_COACHING_GROUPS,
  FETCH_MANAGED_GROUP_LESSON_REPORT,
  FETCH_MANAGED_USER_GROUP_USERS,
  FETCH_MANAGED_USERS_GLOBAL_STATS,
  FETCH_MANAGED_USERS_SESSIONS,
  FETCH_USER_MILESTONES,
  UPDATE_MANAGED_USER_LOCAL_REGISTRATION_STATUS,
} from '@/core/store/actions/generalActionTypes';
import { REMOVE_DISTRIBUTED_CONTENT_FROM_USER } from '@/core/store/actions/memberActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { AppAction } from '@/core/store/types';
import { coaching } from './coaching';
import { distributedContents } from './distributedContents';
import { manager } from './manager';
import { milestones } from './milestones';
import { REHYDRATE } from './restoreSlice';

/**
 * Starting from undefined makes the reducer use its own initial state; the cast only quiets the
 * type of the parameter.
 */
const run = (...actions: readonly AppAction[]) => actions.reduce(manager, undefined as never);
const usersOf = (userGroupId: string, ...ids: readonly string[]): AppAction => ({
  type: resolve(FETCH_MANAGED_USER_GROUP_USERS),
  originalData: { userGroupId },
  payload: ids.map((_userId) => ({ _userId })),
});

it('takes a deactivated user out of every group', () => {
  const originalData = { userId: 'sam' };
  // sam is in both groups. Group h loses its last user but keeps its entry with an empty list.
  const state = run(usersOf('g', 'sam', 'mia'), usersOf('h', 'sam'), {
    type: resolve(DEACTIVATE_MANAGED_USER),
    originalData,
  });
  expect(state.usersByGroup.map(({ userList }) => [...userList.keys()]).toObject()).toEqual({
    g: ['mia'],
    h: [],
  });
  expect(state.deactivateUserLoadingStatus).toBe('loading-success');
});

it('tells the failure of one request from the state of another', () => {
  const state = run(
    usersOf('g', 'sam'),
    { type: FETCH_MANAGED_USERS_GLOBAL_STATS },
    { type: reject(FETCH_MANAGED_USERS_GLOBAL_STATS) },
  );
  // The failed statistics leave the status of the users, loaded before, as it was.
  expect([state.globalStatsLoadingStatus, state.usersByGroupLoadingStatus]).toEqual([
    'loading-error',
    'loading-success',
  ]);
});

it("keeps a manager's last word on a registration, and the others' words", () => {
  const validations = { managers: [{ _managerId: 'other', status: 'refused' }] };
  const session = { _id: 's', registrations: [{ _userId: 'sam', validations }, { _userId: 'mia' }] };
  const decided = (status: string): AppAction => ({
    type: UPDATE_MANAGED_USER_LOCAL_REGISTRATION_STATUS,
    sessionId: 's',
    userId: 'sam',
    managerId: 'me',
    status,
  });
  // The same manager decides twice: the second word replaces the first, so 'me' appears once,
  // after the entry of 'other'.
  const state = run(
    { type: resolve(FETCH_MANAGED_USERS_SESSIONS), payload: [session] },
    decided('refused'),
    decided('validated'),
  );
  expect(state.managedUsersSessions.get('s')?.registrations).toEqual([
    {
      _userId: 'sam',
      validations: { managers: [...validations.managers, { _managerId: 'me', status: 'validated' }] },
    },
    { _userId: 'mia' },
  ]);
});

it("restores a manager's groups with the maps inside them", () => {
  const filled = run(usersOf('g', 'sam'), {
    type: resolve(FETCH_MANAGED_GROUP_LESSON_REPORT),
    originalData: { userGroupId: 'g', lessonId: 'l' },
    payload: { done: 3 },
  });
  // restoreSlice reads the stored slice under its own key and leaves inner maps plain, so userList
  // and lessonDetails show whether the manager slice turned them itself.
  const restored = run({ type: REHYDRATE, payload: { manager: JSON.parse(JSON.stringify(filled)) } });
  expect(restored.usersByGroup.get('g')?.userList.has('sam')).toBe(true);
  expect(restored.managerContentByGroup.get('g')?.lessonDetails?.get('l')).toEqual({ done: 3 });
});

it('notes to whom a lesson was distributed', () => {
  const toGroup = {
    type: resolve(DISTRIBUTE_CONTENT_TO_USER_GROUP),
    originalData: { lessonId: 'l', userGroupId: 'g' },
  };
  const toUser = { lessonId: 'l', userId: 'sam' };
  const distributed = [
    toGroup,
    toGroup,
    { type: resolve(DISTRIBUTE_CONTENT_TO_USER), originalData: toUser },
  ].reduce(distributedContents, undefined as never);
  // Three distributions leave 'l' once in the overall list, while the group's list holds one entry
  // per distribution to it, hence two.
  expect([distributed.distributedContentIds, distributed.distributedContentIdsByGroup.get('g')]).toEqual([
    ['l'],
    ['l', 'l'],
  ]);
  const removed = distributedContents(distributed, {
    type: resolve(REMOVE_DISTRIBUTED_CONTENT_FROM_USER),
    originalData: toUser,
  });
  // Taking the lesson from the user leaves the group's entries alone. The user keeps an empty
  // list.
  expect(removed.distributedContentIdsByUser?.get('sam')).toEqual([]);
  expect(removed.distributedContentIdsByGroup.get('g')).toEqual(['l', 'l']);
});

it('stores the latest evaluation of a skill with the learner and the milestone', () => {
  const evaluated = (level: number): AppAction => ({
    type: resolve(EVALUATE_MILESTONE),
    payload: { _id: 'm', _learnerId: 'sam', feedback: { skills: [{ id: 's', level }] } },
  });
  const learners = { type: resolve(FETCH_ALL_COACHING_GROUPS), payload: { userData: { sam: {} } } };
  // The evaluations run in order, so level 2 replaces level 1 under the skill's id 's'.
  const state = [learners, evaluated(1), evaluated(2)].reduce(coaching, undefined as never);
  expect(state.userData.get('sam')?.userSkills).toEqual({ s: { id: 's', level: 2 } });
  // The learner's answer stays, though the service says nothing of it.
  const fetched = { type: resolve(FETCH_USER_MILESTONES), payload: [{ _id: 'm', tips: { cid: 'answer' } }] };
  // The evaluation's payload has no tips, so replacing the milestone with it would lose the
  // answer; it has to be merged.
  const stored = [fetched, evaluated(2)].reduce(milestones, undefined as never).milestones.get('m');
  expect(stored).toMatchObject({ tips: { cid: 'answer' }, feedback: { skills: [{ level: 2 }] } });
});
