import { loadOtherTexts } from '@/core/language/initI18n';
import { makeState } from '@/core/model/testing/makers';
import type { AppState } from '@/core/store/state/AppState';
import type { AppAction } from '@/core/store/types';
import { noteDeparture } from '@/platform/departure/departure';
import { tentativelyLogUserFromUrl } from './offerTokenLogin';

const open = async (url: string, token?: string): Promise<AppAction[]> => {
  const actions: AppAction[] = [];
  const state = makeState({ userProfile: { token } } as unknown as AppState);
  const dispatch = (action: unknown): unknown =>
    typeof action === 'function' ? action(dispatch, () => state) : actions.push(action as AppAction);
  const login = dispatch(tentativelyLogUserFromUrl(url)) as ReturnType<
    ReturnType<typeof tentativelyLogUserFromUrl>
  >;
  login.subscribe({ error: () => {} });
  await loadOtherTexts();
  return actions;
};

it('asks before another session ends, also when the link comes again', async () => {
  expect(await open('app://open?token=mine', 'mine')).toEqual([]);
  const props = expect.objectContaining({ text: 'Log in to another account' });
  const question = [
    expect.objectContaining({ portal: expect.objectContaining({ type: 'confirm-modal', props }) }),
  ];
  expect(await open('app://open?token=other', 'mine')).toEqual(question);
  expect(await open('app://open?token=other', 'mine')).toEqual(question);
});

it('asks nothing of somebody who comes back from the sign-on page', async () => {
  noteDeparture();
  expect(await open('app://open?token=company', 'mine')).toEqual([]);
  expect(await open('app://open?token=stranger', 'mine')).toHaveLength(1);
});
