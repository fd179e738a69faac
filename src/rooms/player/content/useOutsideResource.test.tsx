/*
 * Checks that the hook keeps asking for the state of an article until the answer says it is
 * completed. Requests are mocked and time is faked, so eight seconds of asking pass at once. The
 * store is a real one, because the hook dispatches its request through it.
 */
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { map, timer } from 'rxjs';
import * as requests from '@/core/learner-api/progress/requests';
import type { Page } from '@/core/model/chapter/contentPages';
import { makeRecord } from '@/core/model/testing/makers';
import { buildReducers } from '@/core/store/reducers';
import { configureStore } from '@/core/store/store';
import { useIsOutsideResourceDone } from './useOutsideResource';

jest.mock('@/core/learner-api/progress/requests');

it('hears that an article was read while its page is open', async () => {
  jest.useFakeTimers();
  // One status is used up by each answer, in this order.
  const statuses = ['started', 'started', 'completed'];
  // The mocked request returns this function, which the store runs as a thunk; the answer comes
  // 100 ms later.
  const answer = () =>
    timer(100).pipe(map(() => ({ body: { data: [{ attributes: { status: statuses.shift() } }] } })));
  jest.mocked(requests.fetchEdflexResourceActivity).mockReturnValue(answer as never);
  const store = configureStore()(buildReducers());
  const wrapper = ({ children }: { readonly children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  const page = { _id: 'page', externalContent: { edflexInfos: { id: 'article' } } } as Page;
  const record = makeRecord({ _id: 'record' });
  const { result } = renderHook(() => useIsOutsideResourceDone(page, record), { wrapper });
  // Questions at 0 and 3000 ms were answered at 100 and 3100, both with 'started'.
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect(result.current).toBe(false);
  // The third question, at 6000 ms, gets 'completed' at 6100.
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect(result.current).toBe(true);
});
