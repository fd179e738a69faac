/*
 * Checks three rules the feed relies on: who may pin in which feed, which mood is shown while a
 * change is waiting to be sent, and how marked-up text becomes plain. Each test calls the
 * functions directly on a small made-up state, without rendering.
 */
import { Map } from 'immutable';
import { getOwnMood, toggleMood } from '@/common/content/reactions/tipMoods';
import { getPlainText } from '@/common/content/rich-text/plainText';
import type { Tip } from '@/core/model/records/tips';
import { makeState } from '@/core/model/testing/makers';
import { doesUserHaveAnimationRights } from './pinRights';

const animator = { type: 'animator' } as const;

// A right holds in its own feed alone: the main feed's animator fails in 'group', and the group's
// manager fails in 'mainFeed'.
it.each([
  ['the main feed’s animator, in it', 'mainFeed', { main: animator }, false, true],
  ['the main feed’s animator, in a group', 'group', { main: animator }, false, false],
  ['a group’s manager, in the main feed', 'mainFeed', {}, true, false],
  ['a group’s manager, in it', 'group', {}, true, true],
  [
    'a group’s animator, in it',
    'group',
    { communities: [{ ...animator, _userGroupId: 'group' }] },
    false,
    true,
  ],
])('pins: %s', (_who, feedId, roles, isManager, expected) => {
  // Managing is a matter of the userGroups map, not of a role, so the manager rows leave the roles
  // empty.
  const state = makeState({
    userProfile: { dataForMember: [{ _ownerId: 'owner', roles }] },
    manager: { userGroups: Map(isManager ? [['group', { _id: 'group' }]] : []) },
  });
  expect(doesUserHaveAnimationRights(state, feedId, 'owner')).toBe(expected);
});

it('shows the mood that waits to be sent, and takes it back at a second press', () => {
  const tip: Tip = { _id: 'tip', cid: 'cid' };
  const action = { uid: '1', type: 'ADD_MOOD', moodType: 'like', tipsId: 'tip', tipsCid: 'cid' } as const;
  const held = Map({ tip: Map<string, 0 | 1>({ usefull: 1 }) });
  const state = makeState({ tipsMetrics: { metrics: held, actions: Map({ tip: action }) } });
  // The same stored mood is read twice: without a waiting action it is 'usefull', with the waiting
  // ADD_MOOD it is 'like'.
  expect([getOwnMood(makeState({ tipsMetrics: { metrics: held } }), tip), getOwnMood(state, tip)]).toEqual([
    'usefull',
    'like',
  ]);
  const dispatch = jest.fn();
  toggleMood(tip, 'like')(dispatch, () => state);
  // The press is compared with the mood shown, not the stored one: 'like' is already showing, so
  // it is removed.
  expect(dispatch.mock.calls[0][0].action).toMatchObject({ type: 'REMOVE_MOOD', moodType: 'like' });
});

// Links keep their label and lose their target, and bold text loses its stars.
it('reads the words of a message without its marks', () => {
  expect(getPlainText('Hello [Ada](user-12), **read** [this](lesson-3)')).toBe('Hello Ada, read this');
});
