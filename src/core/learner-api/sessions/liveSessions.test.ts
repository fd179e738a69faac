/** @jest-environment node */
import { lastValueFrom } from 'rxjs';
import { FETCH_LESSON_SESSIONS } from '@/core/store/actions/memberActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { initRequest } from '@/core/store/request/requestHelper';
import { resolve } from '@/core/store/request/suffixes';
import { configureStore } from '@/core/store/store';
import { refreshLessonLiveSessions } from './requests';

/**
 * Started in the past and without an `endDate`, so it counts as running; `OVER` has a past end and
 * doesn't, so its absence from the live answer sets nothing off.
 */
const RUNNING = { _id: 'running', hasLive: true, status: 'online', startDate: '2020-01-01' };
const OVER = { ...RUNNING, _id: 'over', endDate: '2020-01-02' };
const NEW = { ...RUNNING, _id: 'new' };

// In the second row `running` is missing from the live answer, which costs a second call, and the
// whole list then replaces what the store held.
it.each([
  ['brings the live ones alone', [RUNNING, NEW], 1, ['new', 'over', 'running']],
  ['asks for all when one that ran is gone', [NEW], 2, ['all']],
])('%s', async (_name, live, calls, known) => {
  // Builds a new `Response` for each call, because a body can be read only once.
  global.fetch = jest.fn(
    async (url) => new Response(JSON.stringify(String(url).endsWith('/all') ? [{ _id: 'all' }] : live)),
  );
  initRequest(
    () => 'https://service',
    () => ({ locale: 'en' }) as never,
  );
  const { dispatch, getState } = configureStore([])(buildReducers());
  dispatch({ type: resolve(FETCH_LESSON_SESSIONS), payload: [RUNNING, OVER] } as never);
  await lastValueFrom(dispatch(refreshLessonLiveSessions()), { defaultValue: undefined });
  expect(fetch).toHaveBeenCalledTimes(calls);
  expect([...getState().lessonSession.lessonSessions.keys()].sort()).toEqual(known);
});
