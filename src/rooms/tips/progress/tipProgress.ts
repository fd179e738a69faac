import { createActiveTips, updateActiveTips } from '@/core/learner-api/tips/requests';
import type { Id } from '@/core/model/records/common';
import type { Answer, AnswerResult } from '@/core/model/records/progress';
import type { ActiveTip, Tip } from '@/core/model/records/tips';
import { getActiveTips, isTipComplete } from '@/core/model/tip/activity';
import type { Thunk } from '@/core/store/types';
import { createClientId } from '@/platform/identifiers/identifiers';

// What a learner does with a tip is on the device at once, and sent as soon as there is a line.

/** They have nothing to go through: whoever opens them has seen them. */
const SEEN_AT_ONCE: ReadonlySet<string | undefined> = new Set(['question', 'product-sheet']);

export const buildActiveTips = ({ _id, tipsType }: Tip): ActiveTip => {
  const now = new Date().toISOString();
  return {
    clientId: createClientId(),
    creationCreationDate: now,
    creationStartDate: now,
    clientStartDate: now,
    answers: [],
    _tipsId: _id,
    version: 1,
    stats: {},
    ...(SEEN_AT_ONCE.has(tipsType) && { completion: 100, clientEndDate: now }),
  };
};

/** Whoever only looks at a tip again has nothing new to tell. */
export const startTips =
  (tip: Tip): Thunk =>
  (dispatch, getState) => {
    if (tip._id && !getActiveTips(getState(), tip._id)) dispatch(createActiveTips(buildActiveTips(tip)));
  };

const changeRecord =
  (tipId: Id, change: (record: ActiveTip) => ActiveTip): Thunk =>
  (dispatch, getState) => {
    const record = getActiveTips(getState(), tipId);
    const changed = record && change(record);
    if (changed && changed !== record) dispatch(updateActiveTips(changed));
  };

export const withAnswer = (record: ActiveTip, questionId: Id, changes: Partial<Answer>): ActiveTip => {
  const known = record.answers.find(({ _questionId }) => _questionId === questionId);
  const answer: Answer = {
    startTimeStamp: Date.now(),
    results: [],
    ...known,
    ...changes,
    _questionId: questionId,
  };
  return {
    ...record,
    answers: known
      ? record.answers.map((one) => (one === known ? answer : one))
      : [...record.answers, answer],
  };
};

/** Keeps when a question was first seen. */
export const displayTipsQuestion = (tipId: Id, questionId: Id): Thunk =>
  changeRecord(tipId, (record) =>
    record.answers.some(({ _questionId }) => _questionId === questionId)
      ? record
      : withAnswer(record, questionId, {}),
  );

export const answerTipsQuestion = (tipId: Id, questionId: Id, results: readonly AnswerResult[]): Thunk =>
  changeRecord(tipId, (record) => withAnswer(record, questionId, { results, endTimeStamp: Date.now() }));

/** The first time counts. */
export const finishTips =
  (tipId: Id): Thunk =>
  (dispatch, getState) => {
    if (isTipComplete(getActiveTips(getState(), tipId))) return;
    dispatch(
      changeRecord(tipId, (record) => ({
        ...record,
        completion: 100,
        clientEndDate: new Date().toISOString(),
      })),
    );
  };
