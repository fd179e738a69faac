import { FETCH_APP_WIDGET_DATA, FETCH_USER_GROUPS, LOGIN } from '@/core/store/actions/generalActionTypes';
import { UPDATE_USER_PROFILE } from '@/core/store/actions/memberActionTypes';
import { TimelineActionsActionTypes } from '@/core/store/actions/timelineActionsActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { AppAction } from '@/core/store/types';
import { userGroups } from './userGroups';
import { userProfile } from './userProfile';
import { widgets } from './widgets';

const signedIn: AppAction = {
  type: resolve(LOGIN),
  payload: {
    _id: 'alex',
    img: [{ type: 'mobile', url: 'a.jpg' }],
    fields: { team: 'Sales' },
    dataForMember: [{ _ownerId: 'o', feedData: [{ feedId: 'g', _lastSeenActionId: '1' }] }],
  },
};
const run = (...actions: readonly AppAction[]) => actions.reduce(userProfile, undefined as never);

it.each([
  [
    'a removed picture',
    { fields: { thumbnail_url: null } },
    { fields: { team: 'Sales', thumbnail_url: null }, img: undefined },
  ],
  [
    'a new picture',
    { fields: { thumbnail_url: 'b.jpg' } },
    { fields: { team: 'Sales', thumbnail_url: 'b.jpg' }, img: [{ url: 'a.jpg' }] },
  ],
  ['no fields', undefined, { fields: { team: 'Sales' } }],
])('shows at once a change of the profile with %s', (_case, payload, expected) => {
  expect(run(signedIn, { type: UPDATE_USER_PROFILE, payload })).toMatchObject(expected);
});

it('notes the newest item seen in each feed of the organisation', () => {
  const seen = (actionId: string, ownerId = 'o'): AppAction => ({
    type: TimelineActionsActionTypes.UPDATE_MOST_RECENT_FEED_ITEM_VIEWED,
    originalData: { feedId: 'f', actionId, ownerId },
  });
  expect(run(signedIn, seen('2'), seen('3'), seen('4', 'unknown')).dataForMember?.[0]?.feedData).toEqual([
    { feedId: 'g', _lastSeenActionId: '1' },
    { feedId: 'f', _lastSeenActionId: '3' },
  ]);
});

it("drops the groups that are no longer the user's", () => {
  const answer = (...results: readonly object[]): AppAction => ({
    type: resolve(FETCH_USER_GROUPS),
    payload: { results },
    originalData: { since: null },
  });
  const state = [
    answer({ _id: 'a', name: 'A', lastUpdate: '2026-01-02' }, { _id: 'b' }),
    answer({ _id: 'a', lastUpdate: '2026-01-01' }),
  ].reduce(userGroups, undefined as never);
  expect(state.userGroups.toObject()).toEqual({ a: { _id: 'a', name: 'A', lastUpdate: '2026-01-01' } });
  expect(state.since).toBe('2026-01-02');
});

it("keeps a widget's data when its next request fails", () => {
  const originalData = { widgetName: 'rankingSmall' };
  const state = [
    { type: resolve(FETCH_APP_WIDGET_DATA), originalData, payload: { rank: 3 } },
    { type: reject(FETCH_APP_WIDGET_DATA), originalData },
  ].reduce(widgets, undefined as never);
  expect(state.rankingSmall).toEqual({ data: { rank: 3 }, error: true, loading: false, hasFetchData: true });
});
