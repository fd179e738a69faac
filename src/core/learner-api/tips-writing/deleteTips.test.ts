/** @jest-environment node */
import { lastValueFrom } from 'rxjs';
import { CREATE_TIP_LOCAL } from '@/core/store/actions/generalActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { initRequest } from '@/core/store/request/requestHelper';
import { configureStore } from '@/core/store/store';
import { passTurns } from '@/helpers/testing/passTurns';
import { deleteTips } from './deleteTips';
import { createorUpdateTip, getTipsThatNeedToBeUpdated } from './saveTip';

// Stands in for the device's storage and finds nothing under any key.
jest.mock('@/platform/keyValueStore/keyValueStore', () => ({
  deviceStorage: { getItem: async () => undefined },
}));

/**
 * Has no `_id`, but `isLoading` is enough for `deleteTips` to treat it as known to the service and
 * send a DELETE.
 */
const tip = { cid: 'tip', _canBeSaved: true, isLoading: true, notion: { _id: 'page', name: 'Title' } };

it('deletes a draft only after its saving has arrived, and sends nothing of it any more', async () => {
  const sent: string[] = [];
  // Does nothing until the PUT arrives and puts its own `resolve` here, which lets the test choose
  // when the saving is answered.
  let answerSaving = (): void => {};
  global.fetch = jest.fn(async (_address, { method = '' } = {}) => {
    sent.push(method);
    if (method === 'PUT')
      await new Promise<void>((resolve) => {
        answerSaving = resolve;
      });
    return new Response(JSON.stringify({ ...tip, _id: 'id' }));
  });
  initRequest(
    () => 'https://service',
    () => ({}) as never,
  );
  const store = configureStore()(buildReducers());
  store.dispatch({ type: CREATE_TIP_LOCAL, tip });
  const saving = lastValueFrom(store.dispatch(createorUpdateTip(tip)));
  const deletion = lastValueFrom(store.dispatch(deleteTips([tip])));
  // Gives a DELETE that didn't wait the chance to show up; without this pause the next check would
  // prove little.
  await passTurns(20);
  expect(sent).toEqual(['PUT']);
  // While the deletion is pending, the draft must not be offered for saving again.
  expect(getTipsThatNeedToBeUpdated(store.getState())).toEqual([]);

  answerSaving();
  await Promise.all([saving, deletion]);
  expect(sent).toEqual(['PUT', 'DELETE']);
  const { tips, tempTips } = store.getState().memberTips;
  // Neither the late answer to the saving nor the local draft may leave the tip behind.
  expect([tips.size, tempTips.size]).toEqual([0, 0]);
});
