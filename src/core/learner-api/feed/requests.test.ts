/** @jest-environment node */
import { lastValueFrom } from 'rxjs';
import type { TimelineAction } from '@/core/model/records/social';
import { TimelineActionsActionTypes } from '@/core/store/actions/timelineActionsActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { initRequest } from '@/core/store/request/requestHelper';
import { resolve } from '@/core/store/request/suffixes';
import { configureStore } from '@/core/store/store';
import { fetchGlobalNewTimelineActions } from './requests';
import { getFeedTimelineActions } from './selectors';

/**
 * Three digits keep the ids in order when they are compared as strings: '010' comes after '009',
 * while a bare '10' would sort before '9'.
 */
const post = (index: number): TimelineAction => ({
  _id: String(index).padStart(3, '0'),
  actionType: 'activity-share-capsule',
});

// With 25, the first page is exactly full (028 to 004), so one more request goes out and finds
// nothing. With 60, the pages end at 039 and 014, and a third one brings the last ten.
it.each([0, 10, 25, 60])('shows all of %i posts that came since, without a gap', async (count) => {
  const posts = Array.from({ length: count + 3 }, (_post, index) => post(count + 3 - index));
  global.fetch = jest.fn(async (address) => {
    const query = new URL(String(address)).searchParams;
    // A default replaces `undefined` but not null, hence the `?? undefined`. '999' lies above the
    // ids made here.
    const [firstId = '', lastId = '999'] = ['firstId', 'lastId'].map((name) => query.get(name) ?? undefined);
    const found = posts.filter(({ _id }) => _id > firstId && _id < lastId);
    return new Response(JSON.stringify(found.slice(0, Number(query.get('limit')))));
  });
  initRequest(
    () => 'https://service',
    () => ({}) as never,
  );
  const store = configureStore()(buildReducers());
  store.dispatch({
    type: resolve(TimelineActionsActionTypes.FETCH_GLOBAL_FEED_ACTIONS),
    payload: [post(3), post(2), post(1)],
  });
  await lastValueFrom(store.dispatch(fetchGlobalNewTimelineActions()));
  expect(getFeedTimelineActions(store.getState()).map(({ _id }) => _id)).toEqual(posts.map(({ _id }) => _id));
});
