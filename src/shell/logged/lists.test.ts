/** @jest-environment node */

import { EMPTY, lastValueFrom, type Observable, timer } from 'rxjs';
import { fetchBattles } from '@/core/learner-api/battles/requests';
import { fetchAllCoachingGroups } from '@/core/learner-api/coaching/requests';
import { fetchUserNotifications } from '@/core/learner-api/notifications/requests';
import { fetchManagedUserGroups } from '@/core/learner-api/organisation/requests';
import { fetchProductSheets } from '@/core/learner-api/product-sheets/requests';
import { fetchUser, fetchUserProfileBadges } from '@/core/learner-api/profile/requests';
import {
  fetchLessonLiveSessions,
  fetchLessonSessions,
  fetchLessonSessionsForLesson,
} from '@/core/learner-api/sessions/requests';
import { fetchOwnTips, fetchSingleTip, fetchTips } from '@/core/learner-api/tips/requests';
import {
  FETCH_USER_PROFILE,
  NETWORK_ERROR,
  SEND_REVISION_SESSION,
} from '@/core/store/actions/generalActionTypes';
import { checkLists, watchList } from '@/core/store/lists/keeper';
import { getList, LISTS, type ListName } from '@/core/store/lists/lists';
import { signalMiddleware } from '@/core/store/lists/signals';
import { RESTORE_PENDING } from '@/core/store/persistence/restorePending';
import { buildReducers } from '@/core/store/reducers';
import { initRequest } from '@/core/store/request/requestHelper';
import { resolve } from '@/core/store/request/suffixes';
import type { AppState } from '@/core/store/state/AppState';
import { configureStore } from '@/core/store/store';
import type { Thunk } from '@/core/store/types';
import { fetchUserMilestones } from '@/rooms/coaching/milestoneRequests';
import { fetchWidgetData } from '@/rooms/home/widgets/serverWidgets';
import { fetchScoresForGroup } from '@/rooms/practice/rankings/groupScoreRequest';
import { fetchAuthors } from '@/rooms/profile/authors/authorRequests';
import * as team from '@/rooms/team/requests/groupRequests';

/**
 * What one list needs for the common test below: a request, the service's answers and a way to
 * count what the store then holds. The count must be 1 after the first good answer, and 0 after
 * the last unless stays is set.
 */
interface Walk {
  readonly request: Thunk<Observable<unknown>>;
  /** What the service answers while there is one record, and when it is gone. */
  readonly one: unknown;
  /**
   * Left out, it stands for an empty array. It is given where the service answers with an object,
   * which has to keep its shape when empty, or as the number 404, which the faked fetch turns into
   * a status instead of a body.
   */
  readonly none?: unknown;
  /** What was told once stays told. */
  readonly stays?: boolean;
  /**
   * An undefined fails the test as much as a wrong number does: after an empty answer the place in
   * the store must still be there and hold nothing.
   */
  readonly count: (state: AppState) => number | undefined;
}

const _id = 'a';
/**
 * One record that serves many of the lists. Its ids match the arguments of the requests below:
 * group g, lesson l, learner b.
 */
const RECORD = [{ _id, _lessonId: 'l', _userGroupId: 'g', _coachId: 'me', _learnerId: 'b', _userId: _id }];
const TIP = [{ _id, cid: 'c', updatedAt: '2030-01-01' }];

/** A real request of each line. A new line asks for its own here. */
const WALKS: Readonly<Record<ListName, Walk>> = {
  user: {
    request: fetchUser(),
    one: { _id: 'me', points: 1 },
    none: { _id: 'me', points: 0 },
    count: ({ userProfile }) => userProfile.points,
  },
  sessions: {
    request: fetchLessonSessions(),
    one: RECORD,
    count: ({ lessonSession }) => lessonSession.lessonSessions.size,
  },
  liveSessions: {
    stays: true,
    request: fetchLessonLiveSessions(),
    one: RECORD,
    count: ({ lessonSession }) => lessonSession.lessonSessions.size,
  },
  sessionsOfLesson: {
    request: fetchLessonSessionsForLesson('l'),
    one: RECORD,
    count: ({ lessonSession }) => lessonSession.lessonSessions.size,
  },
  battles: {
    request: fetchBattles(),
    one: { results: [{ clientId: _id }] },
    none: { results: [] },
    count: ({ battles }) => battles.battles.size,
  },
  rankings: {
    request: fetchScoresForGroup('g'),
    one: { groupId: 'g', scoreMap: RECORD },
    none: { groupId: 'g', scoreMap: [] },
    count: ({ score }) => score.scores.get('g')?.scoreMap?.length,
  },
  homeFigures: {
    request: fetchWidgetData('rankingSmall'),
    one: [{ name: 'Alex' }],
    count: ({ widgets }) => (widgets.rankingSmall?.data as readonly unknown[] | undefined)?.length,
  },
  profile: {
    request: fetchUserProfileBadges({ profileId: 'me' }),
    one: RECORD,
    count: ({ profiles }) => (profiles.profiles.get('me')?.get('badges') as unknown[] | undefined)?.length,
  },
  contributors: { request: fetchAuthors(), one: RECORD, count: ({ authors }) => authors.authors.size },
  notifications: {
    stays: true,
    request: fetchUserNotifications(),
    one: RECORD,
    count: ({ userNotifications }) => userNotifications.userNotifications.size,
  },
  tips: {
    request: fetchTips(null),
    one: TIP,
    count: ({ tips }) => tips.tips.size,
  },
  coachingGroups: {
    request: fetchAllCoachingGroups(),
    one: { coachesGroups: { g: {} } },
    none: { coachesGroups: {} },
    count: ({ coaching }) => coaching.coachesGroups.size,
  },
  tip: {
    request: fetchSingleTip('c'),
    one: TIP[0],
    none: 404,
    // Reads the same map as the list of tips. For a single record it is the 404 that tells that it
    // is gone, and it has to leave the map then.
    count: ({ tips }) => tips.tips.size,
  },
  ownTips: { request: fetchOwnTips(), one: TIP, count: ({ memberTips }) => memberTips.tips.size },
  productSheets: {
    request: fetchProductSheets(null),
    one: TIP,
    count: ({ productSheets }) => productSheets.productSheets.size,
  },
  milestones: {
    request: fetchUserMilestones({ groupId: 'g', personId: 'b' }),
    one: RECORD,
    count: ({ milestones }) => milestones.milestones.size,
  },
  managedGroups: {
    request: fetchManagedUserGroups(),
    one: RECORD,
    count: ({ manager }) => manager.userGroups.size,
  },
  team: {
    request: team.fetchManagedUserGroupUsers({ userGroupId: 'g' }),
    one: RECORD,
    count: ({ manager }) => manager.usersByGroup.get('g')?.userList.size,
  },
  teamContents: {
    request: team.fetchManagedGroupLessons({ groupId: 'g' }),
    one: RECORD,
    count: ({ manager }) => manager.managerContentByGroup.get('g')?.lessonList?.length,
  },
  reports: {
    request: team.fetchManagedGroupTrackReport({ userGroupId: 'g', trackId: 't' }),
    one: { lessons: RECORD },
    none: { lessons: [] },
    count: ({ manager }) => manager.managerContentByGroup.get('g')?.trackDetails?.get('t')?.lessons?.length,
  },
  registrations: {
    request: team.fetchManagedUsersSessions({ userGroupId: 'g' }),
    one: RECORD,
    count: ({ manager }) => manager.managedUsersSessions.size,
  },
};

/**
 * Gives the promises of the faked fetch a turn of the event loop to go on. It needs real timers:
 * RxJS schedules with setInterval, and with a faked one this would never end.
 */
const settle = () => lastValueFrom(timer(0));

/**
 * Kept out here so that afterEach can stop it even when an expectation fails halfway.
 */
let watch: ReturnType<typeof watchList>;

// The clock stands still until setSystemTime moves it, which makes ages exact to the millisecond.
// These four stay real because settle waits for them.
beforeEach(() =>
  jest.useFakeTimers({ doNotFake: ['setTimeout', 'setInterval', 'setImmediate', 'nextTick'] }),
);
afterEach(() => {
  watch.stop();
  jest.useRealTimers();
});

it.each(Object.keys(LISTS) as readonly ListName[])(
  '%s: fails at first, comes later, grows old, is gone',
  async (list) => {
    const { request, one, none = [], stays, count } = WALKS[list];
    let answer: unknown;
    let calls = 0;
    // Reads the answer at each call, so the test changes what the service says by assigning to it.
    // The call is counted before it can throw, so failures count too. Each call builds its own
    // Response, since a body can be read only once.
    global.fetch = jest.fn(async () => {
      calls += 1;
      if (!answer) throw new Error('no line');
      return answer === 404 ? new Response('{}', { status: 404 }) : new Response(JSON.stringify(answer));
    });
    initRequest(
      () => 'https://service',
      () => ({ locale: 'en' }) as never,
    );
    const { dispatch, getState } = configureStore([signalMiddleware])(buildReducers());
    // Moves the clock, has the lists checked and waits for what was asked. Gives back all calls
    // since the start of the test, not just those of this pass.
    const pass = async (time: number) => {
      jest.setSystemTime(Date.now() + time);
      checkLists();
      await settle();
      await settle();
      return calls;
    };
    let isLookedAt = true;
    const onEnd = jest.fn();
    // The watch asks at once, without a checkLists: that is call 1, and it fails as there is no
    // answer yet. Being a function, isLookedAt lets the later assignments reach the watch.
    watch = watchList({ list, ask: () => dispatch(request), isLookedAt: () => isLookedAt, onEnd });
    await settle();
    await settle();
    expect(onEnd).toHaveBeenLastCalledWith(expect.objectContaining({ isNetworkError: true }));

    dispatch({ type: NETWORK_ERROR });
    // After one second there is still 1 call; a further minute brings the second, which fails as
    // well. The elements are evaluated in order, so the second pass builds on the first.
    expect([await pass(1000), await pass(60_000)]).toEqual([1, 2]);
    answer = one;
    // Something else came through: the line is back.
    dispatch({ type: 'OTHER_RESOLVED' });
    // No time passes here: the confirmation of another request is enough for call 3.
    expect(await pass(0)).toBe(3);
    expect([count(getState()), onEnd.mock.lastCall]).toEqual([1, [undefined]]);

    answer = none;
    const { fresh } = getList(list);
    // With a fresh of 60000, a pass of 59999 leaves it at 3 calls. One millisecond more makes the
    // list old, but nobody looks at it; once somebody does, call 4 goes out without any further
    // time.
    expect(await pass(fresh - 1)).toBe(3);
    isLookedAt = false;
    expect(await pass(1)).toBe(3);
    isLookedAt = true;
    expect(await pass(0)).toBe(4);
    expect(count(getState())).toBe(stays ? 1 : 0);
  },
);

it('asks for the ranking anew when the service tells of other points, wherever they were won', async () => {
  const { dispatch } = configureStore([signalMiddleware])(buildReducers());
  // Plays the successful end of a profile request, without the network.
  const tell = (points: number) =>
    dispatch({ type: resolve(FETCH_USER_PROFILE), payload: { _id: 'me', points } });
  tell(980);
  const ask = jest.fn(() => EMPTY);
  watch = watchList({ list: 'homeFigures', ask, isLookedAt: () => true });
  // The points told, and how often the ranking has been asked for by then. 980 was already told
  // before the watch began, so it is no news; 1010 is, once. A minute passes in each round, so the
  // last one shows that time alone doesn't lead to another ask.
  for (const [points, times] of [
    [980, 1],
    [1010, 2],
    [1010, 2],
  ] as const) {
    jest.setSystemTime(Date.now() + 60_000);
    tell(points);
    checkLists();
    expect(ask).toHaveBeenCalledTimes(times);
  }
});

// One ask is there in both cases; a confirmed revision adds a second only if it was restored from
// another tab.
it.each([
  ['once more for the own points when it has sent the work of another page', true, 2],
  ['for nothing new when it has sent what was made in this page', undefined, 1],
])('asks %s', (_name, isFromOtherTab, times) => {
  const { dispatch } = configureStore([signalMiddleware])(buildReducers());
  const ask = jest.fn(() => EMPTY);
  watch = watchList({ list: 'user', ask, isLookedAt: () => true });
  const collections = [{ slice: 'revisions', field: 'revisions', records: { r: { cid: 'r' } } }];
  dispatch({ type: RESTORE_PENDING, collections, isFromOtherTab });
  // Names the restored record by its cid, which ties this confirmation to it.
  dispatch({ type: resolve(SEND_REVISION_SESSION), originalData: { cid: 'r' } });
  jest.setSystemTime(Date.now() + 60_000);
  checkLists();
  expect(ask).toHaveBeenCalledTimes(times);
});
