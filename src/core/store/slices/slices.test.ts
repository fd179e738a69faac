/*
 * Sends sequences of actions through the combined reducers and checks the state of the whole app,
 * so it also covers actions that several slices answer, such as a logout. A state is built from
 * nothing, and some cases then reduce further actions onto it to compare before and after.
 * Restoring is tested by sending a state through JSON and back in as the payload of REHYDRATE.
 */
import { Map } from 'immutable';
import {
  ADD_POINTS_SUCCESS_LESSON,
  CHANGE_OWNER_MEMBER_ID,
  FETCH_ALL_COACHING_GROUPS,
  FETCH_ALL_DESIGNS,
  FETCH_ALL_PRIVATE_LESSONS,
  FETCH_CATEGORIES,
  FETCH_LESSON_CATALOG,
  FETCH_LIVE_LESSON_SESSIONS,
  FETCH_TIPS,
  FETCH_TRACKS,
  FETCH_USER_TIPS_METRICS,
  INIT_APP_FLAVOUR,
  LOGIN,
  LOGOUT,
  SAVE_CHAPTERS,
  SAVE_LESSON_SHELL,
} from '@/core/store/actions/generalActionTypes';
import { FETCH_DISTRIBUTED_CONTENTS } from '@/core/store/actions/memberActionTypes';
import { ProfilesActionTypes } from '@/core/store/actions/profilesActionTypes';
import { TimelineActionsActionTypes } from '@/core/store/actions/timelineActionsActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { AppState } from '@/core/store/state/AppState';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE } from './restoreSlice';

const reduce = buildReducers();
/**
 * With no actions the inner reduce gives undefined, and the fallback then asks for the initial
 * state. Otherwise the first action meets an undefined state, from which the slices start with
 * their own defaults.
 */
const run = (...actions: readonly AppAction[]): AppState =>
  actions.reduce<AppState | undefined>(reduce, undefined) ?? reduce(undefined, { type: 'START' });

it('gives back the same state when nothing changes', () => {
  const state = run({ type: 'START' });
  // toBe asks for the same object, so a slice that copied itself on an unknown action would fail
  // here though its content were equal.
  expect(reduce(state, { type: 'NOBODY_KNOWS_THIS' })).toBe(state);
});

it('keeps each list itself when its records come again as they are, beside any others', () => {
  // Each call builds new objects with equal content, so a list can stay the same only if the
  // reducers compare contents.
  const changes = ({ title = 'One' } = {}): readonly AppAction[] => {
    const record = { _id: 'a', cid: 'a', title, images: [{ url: '/a' }] };
    const since = { originalData: { since: '2026-01-01' } };
    return [
      { type: SAVE_LESSON_SHELL, lessons: Map({ a: record }) },
      { type: SAVE_CHAPTERS, chapters: { a: { b: { _id: 'b', title } } } },
      { type: resolve(FETCH_TIPS), payload: [record], ...since },
      { type: resolve(FETCH_LESSON_CATALOG), payload: { results: [record] }, ...since },
      { type: resolve(FETCH_LIVE_LESSON_SESSIONS), payload: [record] },
    ] as readonly AppAction[];
  };
  const listsOf = (state: AppState) => [
    state.lessonsPrivate.lessonsPrivate,
    state.lessonsChapters.chapters,
    state.tips.tips,
    state.lessonsCatalog.lessons,
    state.lessonSession.lessonSessions,
  ];
  // The lesson 'other' is named by no later action: it shows that a stored list with more records
  // than the answer is still kept as it is.
  const state = run({ type: SAVE_LESSON_SHELL, lessons: Map({ other: { _id: 'other' } }) }, ...changes());
  const again = listsOf(changes().reduce(reduce, state));
  expect(listsOf(state).map((list, index) => list === again[index])).toEqual(again.map(() => true));
  const changed = listsOf(changes({ title: 'Two' }).reduce(reduce, state));
  // A list that lost its record would also be a new object, so the next check alone could pass for
  // the wrong reason.
  expect(changed.map((list) => list.get('a'))).not.toContain(undefined);
  expect(listsOf(state).some((list, index) => list === changed[index])).toBe(false);
});

it('saves and restores every slice as it was', () => {
  // Some of these answers fill maps inside maps, which restoreSlice leaves plain, so the slices
  // concerned have to turn them back themselves.
  const filled = run(
    {
      type: resolve(FETCH_TRACKS),
      payload: { results: [{ _id: 't', lastUpdate: '2026-01-01' }] },
      originalData: { since: null },
      locale: 'fr',
    },
    { type: resolve(FETCH_USER_TIPS_METRICS), payload: { tip: { like: 1 } } },
    {
      type: resolve(FETCH_DISTRIBUTED_CONTENTS),
      payload: { distributedContentIdsByUser: { sam: ['l'] } },
    },
    { type: resolve(FETCH_ALL_COACHING_GROUPS), payload: { coachesGroups: { g: {} } } },
    { type: ProfilesActionTypes.FETCH_DATA, originalData: { profileId: 'me' } },
    {
      type: resolve(ProfilesActionTypes.FETCH_DATA),
      originalData: { profileId: 'me' },
      payload: { points: 3 },
    },
    {
      type: resolve(FETCH_ALL_DESIGNS),
      payload: {
        allConfigs: [
          { _id: 'b', _memberId: 'b' },
          { _id: 'a', _memberId: 'a' },
        ],
      },
    },
  );
  const restored = run({ type: REHYDRATE, payload: JSON.parse(JSON.stringify(filled)) });

  expect(restored.distributedContents.distributedContentIdsByUser?.get('sam')).toEqual(['l']);
  expect(restored.coaching.coachesGroups.has('g')).toBe(true);
  // The cursor comes back, but stored tracks don't count as fetched in this run.
  expect(restored.tracks).toMatchObject({ since: '2026-01-01', locale: 'fr', hasFetchTracks: false });
  expect(restored.tipsMetrics.metrics.get('tip')?.get('like')).toBe(1);
  expect(restored.profiles.profiles.get('me')?.get('data')).toEqual({ points: 3 });
  expect(restored.profiles.hasFetch.isEmpty()).toBe(true);
  // The designs arrived as b, a, so sorting by key on the way would show.
  expect([...restored.memberDesign.allDesigns.keys()]).toEqual(['b', 'a']);
});

it('knows the children of a category, and forgets deleted ones', () => {
  const categories = (since: string | null, payload: object): AppAction => ({
    type: resolve(FETCH_CATEGORIES),
    payload,
    originalData: { since },
  });
  // The first answer, asked from the start, names c with p as its parent. The second is asked
  // since 2026-01-02 and brings only a deletion, whose lastUpdate moves the cursor on to
  // 2026-01-03.
  const state = run(
    categories(null, { results: [{ _id: 'p' }, { _id: 'c', _parentIds: ['p'], lastUpdate: '2026-01-02' }] }),
    categories('2026-01-02', { deleted: [{ _id: 'c', lastUpdate: '2026-01-03' }] }),
  );
  expect(state.categories.categories.get('p')?._childIds).toEqual(['c']);
  expect([state.categories.categories.has('c'), state.categories.since]).toEqual([false, '2026-01-03']);
});

it.each([
  ['an answer without lessons', { type: resolve(FETCH_ALL_PRIVATE_LESSONS), payload: { results: [] } }],
  ['an empty answer', { type: resolve(FETCH_ALL_PRIVATE_LESSONS) }],
  ['a failure', { type: reject(FETCH_ALL_PRIVATE_LESSONS) }],
])('%s ends the wait for lessons', (_case, action) => {
  // The flag means that the request has ended, not that there are lessons; a failure has to set it
  // too, or whoever waits for it would wait on.
  expect(run(action).lessonsPrivate.hasFetchLessons).toBe(true);
});

it('keeps the organisation of a single build, and the design after a refused token', () => {
  const signedIn: readonly AppAction[] = [
    { type: INIT_APP_FLAVOUR, appFlavour: 'tavolen-orva' },
    { type: CHANGE_OWNER_MEMBER_ID, _ownerMemberId: 'owner' },
    { type: resolve(FETCH_ALL_DESIGNS), payload: { allConfigs: [{ _id: 'a', _memberId: 'a' }] } },
    { type: resolve(LOGIN), payload: { token: 'token', _id: 'alex', points: 120 } },
    { type: ADD_POINTS_SUCCESS_LESSON, points: 10 },
  ];
  expect(run(...signedIn).userProfile).toMatchObject({ token: 'token', points: 130 });

  const refused = run(...signedIn, {
    type: LOGOUT,
    _ownerMemberId: 'owner',
    logoutConfig: { keepDesign: true },
  });
  expect([refused.appContextNatif._ownerMemberId, refused.memberDesign.allDesigns.size]).toEqual([
    'owner',
    1,
  ]);
  // Without keepDesign a logout empties the designs.
  expect(run(...signedIn, { type: LOGOUT }).memberDesign.allDesigns.size).toBe(0);
});

it('takes a second factor for no session', () => {
  const state = run({ type: resolve(LOGIN), payload: { MFATokenId: 'mfa', isMFAValidated: false } });
  expect(state.userProfile.token).toBeUndefined();
  expect(state.userProfile).not.toHaveProperty('MFATokenId');
  expect(state.profiles.profiles.isEmpty()).toBe(true);
});

it('merges feeds, withdraws items and pins', () => {
  const feed = TimelineActionsActionTypes;
  const item = (_id: string, fields: object = {}) => ({
    _id,
    commonId: `common-${_id}`,
    actionType: 'activity-new-badge',
    ...fields,
  });
  // A withdrawal travels as a feed item. It names the other item by _id, whereas pins and removals
  // go by commonId, so the reducer has to get from '1' to 'common-1'.
  const withdrawal = item('3', {
    actionType: 'remove-timeline-action-by-id',
    data: { deletedActionId: '1' },
  });
  const pinned = (timelineActionCommonId: string): AppAction => ({
    type: resolve(feed.PIN_TIMELINE_ACTION),
    originalData: { feedId: 'mainFeed', timelineActionCommonId },
  });
  const brought = { type: resolve(feed.FETCH_GLOBAL_FEED_ACTIONS), payload: [item('2'), item('1')] };
  // One request answers with a list and the other with lists by feed; a withdrawal must work the
  // same through both.
  for (const withdrawn of [
    { type: resolve(feed.FETCH_GLOBAL_FEED_ACTIONS), payload: [withdrawal] },
    { type: resolve(feed.FETCH_ACTIONS_GROUP_BY_FEEDS), payload: { mainFeed: [withdrawal] } },
  ]) {
    const { timelineActions } = run(brought, pinned('common-1'), withdrawn);
    expect(timelineActions.actionsByFeed.get('mainFeed')?.map(({ _id }) => _id)).toEqual(['2']);
    expect(timelineActions.pinnedActionsByFeed.get('mainFeed')).toEqual([]);
    expect(timelineActions.removedActionsCommonIds).toEqual(['common-1']);
  }
  // A pin without a withdrawal stays, so the empty list above isn't just a pin that never took.
  expect(run(brought, pinned('common-2')).timelineActions.pinnedActionsByFeed.get('mainFeed')).toHaveLength(
    1,
  );
});

describe('feeds', () => {
  const feed = TimelineActionsActionTypes;
  // Ids count down from 900, newest first: a count of 2 gives '900' and '899'.
  const makeItems = (count: number, fields: object = {}) =>
    Array.from({ length: count }, (_item, index) => ({ _id: String(900 - index), ...fields }));
  const idsOf = (state: AppState, feedId: string) =>
    state.timelineActions.actionsByFeed.get(feedId)?.map(({ _id }) => _id);

  it('take older items once, and note when there are no more', () => {
    const older = (...ids: readonly string[]): AppAction => ({
      type: resolve(feed.FETCH_OLD_FEED_ACTIONS),
      originalData: { feedId: 'mainFeed' },
      payload: ids.map((_id) => ({ _id })),
    });
    // '899' comes twice, in the feed and again among the older items, and must appear once.
    const some = run(
      { type: resolve(feed.FETCH_ACTIONS_GROUP_BY_FEEDS), payload: { mainFeed: makeItems(2) } },
      older('899', '898'),
    );
    expect(idsOf(some, 'mainFeed')).toEqual(['900', '899', '898']);
    expect(some.timelineActions.canFetchOldActionsByFeed.get('mainFeed')).toBe(true);
    // An empty answer is what ends the list: the three items stay and the flag turns false.
    const all = reduce(some, older());
    expect(idsOf(all, 'mainFeed')).toHaveLength(3);
    expect(all.timelineActions.canFetchOldActionsByFeed.get('mainFeed')).toBe(false);
  });

  it.each([
    ['by feed', { actionsByFeed: { mainFeed: makeItems(30), g: makeItems(30) } }, [10, 5]],
    ['in one list', { actions: [...makeItems(45), ...makeItems(35, { _userGroupIds: ['g'] })] }, [45, 5]],
  ])('stored %s come back with their newest items', (_case, timelineActions, lengths) => {
    // Two stored shapes are read. By feed, 30 and 30 items shrink to 10 and 5; in one list, the 35
    // items of group g shrink to 5 and the 45 others stay.
    const state = run({ type: REHYDRATE, payload: { timelineActions } });
    expect(['mainFeed', 'g'].map((feedId) => idsOf(state, feedId)?.length)).toEqual(lengths);
  });
});
