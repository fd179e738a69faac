import type { Map } from 'immutable';
import { createSelector } from 'reselect';
import type { AppState } from '@/core/store/state/AppState';
import type { Id } from '../records/common';
import type { Answer } from '../records/progress';
import type { QuizzQuestion } from '../records/questions';
import type { ActiveTip, Tip } from '../records/tips';
import { MOODS } from './moods';

/** What the learner did with tips; what is not sent yet wins. */
export const getAllActiveTips: (state: AppState) => Map<Id, ActiveTip> = createSelector(
  [
    (state: AppState) => state.tipsActive.tipsActivePersisted,
    (state: AppState) => state.tipsActive.tipsActive,
  ],
  (sent, pending) => sent.merge(pending),
);

export const getActiveTips = (state: AppState, tipId: Id | undefined): ActiveTip | undefined =>
  tipId ? getAllActiveTips(state).get(tipId) : undefined;

export const isTipComplete = (record: ActiveTip | undefined): boolean => record?.completion === 100;

export const tipsHasFirstQuestionBeenAnswered = (record: ActiveTip | undefined): boolean =>
  Boolean(record?.answers.some(({ endTimeStamp }) => endTimeStamp));

/** Where the learner goes on with a tip. A finished one starts anew. */
export const getInitialIndexForTip = (state: AppState, tipId: Id | undefined): number => {
  const record = getActiveTips(state, tipId);
  if (!record || isTipComplete(record)) return 0;
  if (tipsHasFirstQuestionBeenAnswered(record)) return 2;
  return record.answers.some(({ startTimeStamp }) => startTimeStamp) ? 1 : 0;
};

/** What the learner answered; a question that was only shown has no answer yet. */
export const getTipsQuestionAnswer = (
  question: QuizzQuestion | null,
  record: ActiveTip | undefined,
): Answer | undefined =>
  record?.answers.find(({ _questionId, results }) => _questionId === question?._id && results?.length);

type Metrics = Required<NonNullable<Tip['metrics']>>;

const METRIC_OF_MOOD: Readonly<Record<string, 'likes' | 'usefulls'>> = {
  [MOODS.LIKE]: 'likes',
  [MOODS.USEFULL]: 'usefulls',
};

/** A tip's counts with the learner's own mood, also while it is still to be sent. */
export const getAccurateTipsMetrics: (state: AppState, tip: Tip | undefined) => Metrics = createSelector(
  [
    (_state: AppState, tip: Tip | undefined) => tip,
    (state: AppState, tip: Tip | undefined) => state.tipsMetrics.actions.get(tip?._id ?? ''),
    (state: AppState, tip: Tip | undefined) => state.tipsMetrics.metrics.get(tip?._id ?? ''),
  ],
  (tip, action, heldMoods) => {
    const { likes = 0, usefulls = 0, shares = 0, views = 0 } = tip?.metrics ?? {};
    const counts = { likes, usefulls, shares, views };
    const changed = action && METRIC_OF_MOOD[action.moodType];
    if (!changed) return counts;
    if (action.type === 'REMOVE_MOOD') return { ...counts, [changed]: Math.max(0, counts[changed] - 1) };
    counts[changed] += 1;
    for (const [mood, metric] of Object.entries(METRIC_OF_MOOD))
      if (heldMoods?.get(mood)) counts[metric] = Math.max(0, counts[metric] - 1);
    return counts;
  },
);
