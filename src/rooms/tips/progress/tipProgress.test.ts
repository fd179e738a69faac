/*
 * Runs the tip progress thunks against a small in-memory store and checks the record that they
 * leave in `tipsActive`. Each test builds its own learner, so nothing carries over between them.
 * Order matters within a test: a record has to be started before a question can be shown or
 * answered in it.
 */
import type { Tip } from '@/core/model/records/tips';
import { makeState } from '@/core/model/testing/makers';
import { getActiveTips, getInitialIndexForTip, getTipsQuestionAnswer } from '@/core/model/tip/activity';
import { tipsActive } from '@/core/store/slices/tipsActive';
import type { AppAction, Thunk } from '@/core/store/types';
import { answerTipsQuestion, displayTipsQuestion, finishTips, startTips } from './tipProgress';

const createLearner = () => {
  // Plain actions replace `state` rather than change it, so `getState` must stay a function that
  // reads the variable anew.
  let state = makeState({ tipsActive: tipsActive(undefined, { type: 'start' }) });
  const dispatch = (action: AppAction | Thunk): unknown => {
    // Thunks get this same `dispatch`, so one that dispatches another thunk, as `finishTips` does,
    // still ends at the reducer.
    if (typeof action === 'function') return action(dispatch as never, () => state);
    state = { ...state, tipsActive: tipsActive(state.tipsActive, action) };
    return action;
  };
  return { dispatch, getState: () => state, getRecord: () => getActiveTips(state, 'tip') };
};

const tip: Tip = { _id: 'tip', cid: 'cid', tipsType: 'information' };
const results = [{ value: 2 }];

it('goes on where the learner stopped, and starts a finished tip anew', () => {
  const { dispatch, getState, getRecord } = createLearner();
  const getPage = () => getInitialIndexForTip(getState(), 'tip');
  dispatch(startTips(tip));
  expect(getPage()).toBe(0);
  dispatch(displayTipsQuestion('tip', 'question'));
  const shownAt = getRecord()?.answers[0]?.startTimeStamp;
  expect([getPage(), shownAt]).toEqual([1, expect.any(Number)]);
  expect(getTipsQuestionAnswer({ _id: 'question', type: 'simple' }, getRecord())).toBeUndefined();

  // Neither the answer nor the second display may touch the first `startTimeStamp`.
  dispatch(answerTipsQuestion('tip', 'question', results));
  dispatch(displayTipsQuestion('tip', 'question'));
  expect(getRecord()?.answers).toEqual([
    { _questionId: 'question', startTimeStamp: shownAt, endTimeStamp: expect.any(Number), results },
  ]);
  expect(getPage()).toBe(2);

  dispatch(finishTips('tip'));
  const finished = getRecord();
  dispatch(finishTips('tip'));
  // `toBe` compares identity: a second finish must not even put an equal copy in place.
  expect(getRecord()).toBe(finished);
  expect(getPage()).toBe(0);
  // Opened again, it is the same record.
  dispatch(startTips(tip));
  expect(getRecord()?.clientId).toBe(finished?.clientId);
});

it('counts a question of a colleague as seen once it is open, and keeps nothing about a tip without an id', () => {
  const { dispatch, getState, getRecord } = createLearner();
  dispatch(startTips({ cid: 'draft' }));
  expect(getState().tipsActive.tipsActive.size).toBe(0);
  dispatch(startTips({ ...tip, tipsType: 'question' }));
  expect(getRecord()).toMatchObject({ completion: 100, clientEndDate: expect.any(String) });
});
