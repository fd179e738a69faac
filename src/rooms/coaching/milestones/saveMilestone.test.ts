/** @jest-environment node */
import { lastValueFrom } from 'rxjs';
import type { Milestone } from '@/core/model/records/coaching';
import { buildReducers } from '@/core/store/reducers';
import { initRequest } from '@/core/store/request/requestHelper';
import { configureStore } from '@/core/store/store';
import { toDraft } from './milestonePlan';
import { EvaluatedElsewhere, getIdToSend, saveEvaluation } from './saveMilestone';

it('takes an evaluation whose answer got lost for what it is: sent', async () => {
  let milestone: Milestone = { _id: 'm', feedback: { status: 'pending', title: '', skills: [] } };
  let isLineLost = true;
  global.fetch = jest.fn(async (_url, { method, body } = {}) => {
    if (method === 'PUT') {
      milestone = { ...milestone, feedback: JSON.parse(String(body)).feedback };
      if (isLineLost) throw new Error('no line');
    }
    return new Response(JSON.stringify(method === 'PUT' ? milestone : [milestone]));
  });
  initRequest(
    () => 'https://service',
    () => ({}) as never,
  );
  const { dispatch } = configureStore()(buildReducers());
  const evaluate = (title: string) =>
    lastValueFrom(
      dispatch(
        saveEvaluation({ groupId: 'g', personId: 'b' }, 'm', {
          status: 'valid',
          title,
          skills: [{ id: 's', level: 3 }],
        }),
      ),
      { defaultValue: undefined },
    );
  await expect(evaluate('Well done')).rejects.toMatchObject({ isNetworkError: true });
  isLineLost = false;
  await evaluate('Well done');
  await expect(evaluate('Not yet')).rejects.toBeInstanceOf(EvaluatedElsewhere);
});

it('sends a new milestone again as the same one, but never in the place of another', () => {
  const draft = { ...toDraft(undefined), address: 'Hall 5' };
  const made = { _id: 'sent', address: 'Hall 5' };
  expect(getIdToSend('sent', undefined, draft)).toBe('sent');
  expect(getIdToSend('sent', made, draft)).toBe('sent');
  expect(getIdToSend('sent', { ...made, address: 'Hall 1' }, draft)).not.toBe('sent');
});
