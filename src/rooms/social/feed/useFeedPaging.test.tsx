/*
 * Proves that a page still on its way is finished for its own feed after the hook has moved to
 * another. It runs the real hook and timelineActions reducer against a fetch whose answers are
 * held back, so the test decides when they arrive.
 */
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { makeState } from '@/core/model/testing/makers';
import { initRequest } from '@/core/store/request/requestHelper';
import { timelineActions } from '@/core/store/slices/timelineActions';
import { configureStore } from '@/core/store/store';
import { useFeedPaging } from './useFeedPaging';

it('goes on with a feed after another one was asked for while its page was on the way', async () => {
  jest.useFakeTimers();
  const answers: (() => void)[] = [];
  global.fetch = jest.fn(
    (_url, init) =>
      new Promise<Response>((resolve, reject) => {
        // A request that is given up rejects here, so its answer would come too late to count.
        init?.signal?.addEventListener('abort', reject);
        answers.push(() =>
          resolve({ ok: true, status: 200, text: async () => '[{ "_id": "a" }]' } as Response),
        );
      }),
  );
  initRequest(
    () => 'https://service',
    () => ({}) as never,
  );
  const store = configureStore()((state = makeState(), action) => ({
    ...state,
    timelineActions: timelineActions(state.timelineActions, action),
  }));
  const wrapper = ({ children }: { readonly children: ReactNode }) => (
    <Provider store={store as never}>{children}</Provider>
  );
  const { result, rerender } = renderHook(({ feedId }) => useFeedPaging(feedId), {
    wrapper,
    initialProps: { feedId: 'mainFeed' },
  });
  const ask = () =>
    act(async () => {
      result.current.askForMore();
      // Goes past the pause of 500 ms that useFeedPaging waits before it sends a request.
      await jest.advanceTimersByTimeAsync(1000);
    });

  await ask();
  expect(result.current.isLoading).toBe(true);
  rerender({ feedId: 'group' });
  await ask();
  await act(async () => {
    // The held answers are released after the switch to 'group', while the first feed is out of
    // view.
    for (const answer of answers) answer();
    await jest.advanceTimersByTimeAsync(100);
  });
  rerender({ feedId: 'mainFeed' });
  // Had the first request been dropped with the switch, 'mainFeed' would still count as loading
  // and askForMore would refuse to go on.
  expect(result.current).toMatchObject({ isLoading: false, hasMore: true });
});
