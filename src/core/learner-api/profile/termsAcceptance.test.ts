/** @jest-environment node */
import { lastValueFrom } from 'rxjs';
import { CHANGE_OWNER_MEMBER_ID } from '@/core/store/actions/generalActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { initRequest } from '@/core/store/request/requestHelper';
import { configureStore } from '@/core/store/store';
import { acceptCgus, getUnsentAcceptances } from './termsAcceptance';

jest.mock('@/platform/keyValueStore/keyValueStore', () => ({
  deviceStorage: { getItem: async () => undefined },
}));

it('keeps an acceptance until the organisation has heard of it, and none that it refuses', async () => {
  // Zero stands for no line: the fetch below throws instead of answering.
  let status = 0;
  global.fetch = jest.fn(async () => {
    if (!status) throw new Error('no line');
    return new Response('{}', { status });
  });
  initRequest(
    () => 'https://service',
    () => ({}) as never,
  );
  const store = configureStore()(buildReducers());
  // Acceptances are filed by organisation, and getUnsentAcceptances looks only at those of the
  // current one.
  store.dispatch({ type: CHANGE_OWNER_MEMBER_ID, _ownerMemberId: 'shop' });
  const accept = (cguVersion: number) => lastValueFrom(store.dispatch(acceptCgus({ cguVersion })));

  // Resolves although the fetch throws, since acceptCgus turns a network error into null.
  await accept(3);
  expect(getUnsentAcceptances(store.getState())).toEqual([{ cguVersion: 3 }]);
  status = 200;
  await accept(3);
  expect(getUnsentAcceptances(store.getState())).toEqual([]);

  // A refusal is an answer, not a network error, so it reaches the caller. Version 4 leaves the
  // local list, and version 3, accepted before, stays.
  status = 403;
  await expect(accept(4)).rejects.toMatchObject({ status });
  expect(store.getState().userProfile.acceptedTosVersionsLocal).toEqual([
    { version: 3, _ownerMemberId: 'shop' },
  ]);
});
