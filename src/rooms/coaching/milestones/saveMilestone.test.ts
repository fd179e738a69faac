/** @jest-environment node */
import { lastValueFrom } from 'rxjs';
import type { Milestone } from '@/core/model/records/coaching';
import { buildReducers } from '@/core/store/reducers';
import { initRequest } from '@/core/store/request/requestHelper';
import { configureStore } from '@/core/store/store';
import { toDraft } from './milestonePlan';
import { EvaluatedElsewhere, getIdToSend, saveEvaluation } from './saveMilestone';

// The fake service holds a single pending milestone and answers both the fetch and the PUT from
// it, so each call of evaluate sees what the earlier ones left behind. The three calls build on
// each other and must stay in this order.
it('takes an evaluation whose answer got lost for what it is: sent', async () => {
  let milestone: Milestone = { _id: 'm', feedback: { status: 'pending', title: '', skills: [] } };
  let isLineLost = true;
  global.fetch = jest.fn(async (_url, { method, body } = {}) => {
    if (method === 'PUT') {
      // Stored before the throw: the evaluation has arrived and only its answer is missing. With
      // the throw first, the milestone would stay pending and the second try would just send it
      // again.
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
  // The second try finds its own feedback in place and completes without a value. Without the
  // default, lastValueFrom would reject with an EmptyError there.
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

it('sends a new milestone again as the same one, also when it was changed since, but never in the place of another', () => {
  const plan = (address: string) => ({ ...toDraft(undefined), address });
  const sent = { id: 'sent', draft: plan('Hall 5') };
  const isSentAgain = (address: string, planned?: string): boolean =>
    getIdToSend(sent, planned ? { _id: 'sent', address: planned } : undefined, plan(address)) === 'sent';
  expect(isSentAgain('Hall 5')).toBe(true);
  expect(isSentAgain('Hall 6')).toBe(true);
  // What is planned equals the draft last sent, so the id is still its own although the form says
  // Hall 6 by now.
  expect(isSentAgain('Hall 6', 'Hall 5')).toBe(true);
  expect(isSentAgain('Hall 6', 'Hall 6')).toBe(true);
  // Hall 1 matches neither the sent draft nor the current one, so a fresh id is made.
  expect(isSentAgain('Hall 5', 'Hall 1')).toBe(false);
});
