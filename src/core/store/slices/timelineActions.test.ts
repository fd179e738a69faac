/*
 * Runs two overlapping answers through the timeline reducer and checks that the main feed holds
 * each item once, the newest first.
 */
import { TimelineActionsActionTypes } from '@/core/store/actions/timelineActionsActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import { timelineActions } from './timelineActions';

it('takes an item once that two answers bring, and leaves older ones below', () => {
  const items = (...ids: readonly string[]) => ids.map((_id) => ({ _id, actionType: 'auto-ranking' }));
  const atStart = timelineActions(undefined, {
    type: resolve(TimelineActionsActionTypes.FETCH_GLOBAL_FEED_ACTIONS),
    payload: items('3', '2'),
  });
  // '1' is new to the feed yet older than what is stored, so putting new items on top would not be
  // enough.
  const state = timelineActions(atStart, {
    type: resolve(TimelineActionsActionTypes.FETCH_ACTIONS_GROUP_BY_FEEDS),
    payload: { mainFeed: items('4', '3', '2', '1') },
  });
  expect(state.actionsByFeed.get('mainFeed')?.map(({ _id }) => _id)).toEqual(['4', '3', '2', '1']);
});
