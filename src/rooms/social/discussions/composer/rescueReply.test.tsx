/*
 * Runs the hook over a store with the comment slice, holding one draft for the place and one for
 * each of two threads. When the first thread drops out of the list, its words must join the
 * place's draft while the other thread's stay put.
 */
import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { Thread } from '@/core/model/discussion/discussionSelectors';
import { makeState } from '@/core/model/testing/makers';
import { KEEP_COMMENT_DRAFT } from '@/core/store/actions/generalActionTypes';
import { comment } from '@/core/store/slices/comment';
import { configureStore } from '@/core/store/store';
import { useRescuedReplies } from './rescueReply';

it('keeps the words of an answer whose comment is deleted meanwhile', () => {
  const place = { _lessonId: 'lesson' };
  const store = configureStore()((state = makeState(), action) => ({
    ...state,
    comment: comment(state.comment, action),
  }));
  // A draft that is absent reads like an empty one, so either counts as cleared.
  const getText = (draftKey: string) => store.getState().comment.drafts.get(draftKey)?.text ?? '';
  const write = (draftKey: string, text: string) =>
    store.dispatch({ type: KEEP_COMMENT_DRAFT, draftKey, draft: { text, linked: [] } });
  const threads = ['answered', 'other'].map((_id) => ({ _id }) as Thread);
  const { rerender } = renderHook((shown: readonly Thread[]) => useRescuedReplies(shown, place), {
    initialProps: threads,
    wrapper: ({ children }: { readonly children: ReactNode }) => (
      <Provider store={store as never}>{children}</Provider>
    ),
  });
  write(JSON.stringify(place), 'Begun');
  write('answered', 'In hall 3');
  write('other', 'Later');

  // Only 'answered' leaves the list, so its 'In hall 3' ends up behind 'Begun', on a line of its
  // own.
  rerender(threads.slice(1));
  expect([JSON.stringify(place), 'answered', 'other'].map(getText)).toEqual([
    'Begun\nIn hall 3',
    '',
    'Later',
  ]);
});
