/*
 * Works out which mood the user has on a tip, and dispatches the action that sets or removes one.
 * toggleMood builds on getOwnMood, so it too takes waiting actions into account.
 */
import { addTipsMetricsAction } from '@/core/learner-api/tips/metrics';
import type { Tip } from '@/core/model/records/tips';
import { MOODS } from '@/core/model/tip/moods';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';

export type Mood = (typeof MOODS)[keyof typeof MOODS];

/** What the user says of a tip; what is still to be sent counts. One mood takes the other's place. */
export const getOwnMood = ({ tipsMetrics }: AppState, tip: Tip): Mood | undefined => {
  // A waiting action decides alone: while a REMOVE_MOOD waits, no mood is held, even if the
  // metrics still say 1.
  const waiting = tipsMetrics.actions.get(tip._id ?? '');
  const isHeld = (mood: Mood): boolean =>
    waiting
      ? waiting.type === 'ADD_MOOD' && waiting.moodType === mood
      : tipsMetrics.metrics.get(tip._id ?? '')?.get(mood) === 1;
  return Object.values(MOODS).find(isHeld);
};

export const toggleMood =
  (tip: Tip, moodType: Mood): Thunk =>
  (dispatch, getState) => {
    if (!tip._id) return;
    // Pressing the mood already held takes it back.
    const type = getOwnMood(getState(), tip) === moodType ? 'REMOVE_MOOD' : 'ADD_MOOD';
    dispatch(addTipsMetricsAction({ type, moodType, tipsId: tip._id, tipsCid: tip.cid }));
  };
