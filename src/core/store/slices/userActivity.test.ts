import {
  CREATE_OR_UPDATE_USER_ACTIVITY,
  FINISH_ALL_ACTIVITIES,
  FINISH_USER_ACTIVITY,
  START_USER_ACTIVITY,
  UPDATE_USER_ACTIVITY_DURATION,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { UserActivity } from '@/core/store/state/activity';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE } from './restoreSlice';
import { userActivity as reduce } from './userActivity';

const START = Date.parse('2026-03-01T09:00:00.000Z');
const makeActivity = (fields: Partial<UserActivity> = {}): UserActivity => ({
  cid: 'a',
  type: 'lesson',
  startDate: new Date(START),
  duration: 0,
  ...fields,
});
const started: AppAction = { type: START_USER_ACTIVITY, activity: makeActivity() };
const finished: AppAction = { type: FINISH_USER_ACTIVITY, activityCid: 'a' };
const pulse: AppAction = { type: UPDATE_USER_ACTIVITY_DURATION };
const pause: AppAction = { ...pulse, removeTimeStamp: true };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Runs each action at its number of seconds after the start. */
const runAt = (...steps: readonly (readonly [number, AppAction])[]) =>
  steps.reduce(
    (state, [seconds, action]) => {
      jest.setSystemTime(START + seconds * 1000);
      return reduce(state, action);
    },
    undefined as unknown as ReturnType<typeof reduce>,
  );

it.each([
  ['3 s after the start', [[3, finished]], 3000],
  [
    '3 s after a pulse',
    [
      [5, pulse],
      [8, finished],
    ],
    8000,
  ],
  [
    '30 s after a pulse',
    [
      [5, pulse],
      [35, finished],
    ],
    15_000,
  ],
  ['with all others', [[3, { type: FINISH_ALL_ACTIVITIES }]], 3000],
] as const)('counts the time of an activity that ends %s', (_case, steps, duration) => {
  const state = runAt([0, started], ...steps);
  expect([state.userActivitiesToUpdate.size, state.userActivitiesToFinish.get('a')?.duration]).toEqual([
    0,
    duration,
  ]);
});

it('counts nothing for an absence', () => {
  const state = runAt([0, started], [5, pulse], [600, pause]);
  expect([state.userActivitiesToUpdate.get('a')?.duration, state.lastPulseTimestamp]).toEqual([5000, null]);
});

it('takes an activity for sent when its end was answered', () => {
  const answered = (shouldFinish: boolean): AppAction => ({
    type: resolve(CREATE_OR_UPDATE_USER_ACTIVITY),
    originalData: { activity: makeActivity(), shouldFinish },
    payload: { _id: 'server' },
  });
  expect(runAt([0, started], [1, answered(false)]).userActivitiesToUpdate.get('a')?._id).toBe('server');
  const endedOnTheWay = runAt([0, started], [1, finished], [2, answered(false)]);
  expect(endedOnTheWay.userActivitiesToFinish.get('a')?._id).toBe('server');
  expect(runAt([0, started], [1, finished], [2, answered(true)]).userActivitiesToFinish.size).toBe(0);
});

it('takes what was open when the app ended for finished, and drops what has no time', () => {
  const open = { a: makeActivity({ duration: 5 }), b: { ...makeActivity({ cid: 'b' }), duration: null } };
  const stored = {
    userActivitiesToUpdate: open,
    userActivitiesToFinish: { a: makeActivity({ duration: 9 }) },
  };
  const state = reduce(undefined, { type: REHYDRATE, payload: { userActivity: stored } });
  expect(state.userActivitiesToUpdate.isEmpty()).toBe(true);
  expect(state.userActivitiesToFinish.map(({ duration }) => duration).toObject()).toEqual({ a: 9 });
});
