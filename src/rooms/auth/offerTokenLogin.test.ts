import { makeState } from '@/core/model/testing/makers';
import type { AppState } from '@/core/store/state/AppState';
import type { AppAction } from '@/core/store/types';
import { noteDeparture } from '@/platform/departure/departure';
import { takeTokenLink } from './offerTokenLogin';

const open = (url: string, token?: string): AppAction[] => {
  const actions: AppAction[] = [];
  const state = makeState({ userProfile: { token } } as unknown as AppState);
  const dispatch = (action: unknown): unknown =>
    typeof action === 'function' ? action(dispatch, () => state) : actions.push(action as AppAction);
  (dispatch(takeTokenLink(url)) as ReturnType<ReturnType<typeof takeTokenLink>>).subscribe();
  return actions;
};

it('asks before another session ends, also when the link comes again', () => {
  expect(open('app://open?token=mine', 'mine')).toEqual([]);
  const question = [expect.objectContaining({ portal: expect.objectContaining({ type: 'confirm-modal' }) })];
  expect(open('app://open?token=other', 'mine')).toEqual(question);
  expect(open('app://open?token=other', 'mine')).toEqual(question);
});

it('asks nothing of somebody who comes back from the sign-on page', () => {
  noteDeparture();
  expect(open('app://open?token=company', 'mine')).toEqual([]);
  expect(open('app://open?token=stranger', 'mine')).toHaveLength(1);
});
