/*
 * Keeps the user's moods on each tip as 0 or 1, and beside them one action for each tip that waits
 * for the service. A new action is only stored among the waiting ones and leaves the metrics
 * alone. Once the service confirms the action with the same uid, confirmMood writes its mood into
 * the metrics and takes it off the waiting ones.
 */
import { Map } from 'immutable';
import { EMPTY_MOODS_METRICS } from '@/core/model/tip/moods';
import { withFormerMoods } from '@/core/model/tip/uniteMoods';
import {
  ADD_USER_TIPS_METRIC_ACTION,
  FETCH_TIP_METRICS_FROM_ACTION,
  FETCH_USER_TIPS_METRICS,
} from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { MoodAction, TipsMetricsState } from '@/core/store/state/tips';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const initialState: TipsMetricsState = { metrics: Map(), actions: Map(), loading: false };

type Moods = Readonly<Record<string, 0 | 1>>;

const toMetrics = (moodsByTip: Readonly<Record<string, Moods>> | undefined): TipsMetricsState['metrics'] =>
  Map(Object.entries(moodsByTip ?? {}).map(([tipId, moods]) => [tipId, Map(moods)] as const));

/** A user has one mood on a tip at most: the new one clears the others. */
const confirmMood = (state: TipsMetricsState, sent: MoodAction): TipsMetricsState => {
  // A later action on the same tip has taken the place of this one, or none waits any more, so the
  // answer is out of date.
  if (state.actions.get(sent.tipsId)?.uid !== sent.uid) return state;
  // The service may name only the moods that are set.
  const moods = EMPTY_MOODS_METRICS.merge(state.metrics.get(sent.tipsId) ?? {}).map<0 | 1>((_value, mood) =>
    mood === sent.moodType && sent.type === 'ADD_MOOD' ? 1 : 0,
  );
  // Confirming a like over a usefull of 1 gives like 1 and usefull 0; a REMOVE_MOOD leaves 0
  // everywhere.
  return {
    ...state,
    metrics: state.metrics.set(sent.tipsId, moods),
    actions: state.actions.delete(sent.tipsId),
  };
};

export const tipsMetrics = (state = initialState, action: AppAction): TipsMetricsState => {
  switch (action.type) {
    case FETCH_USER_TIPS_METRICS:
      return { ...state, loading: true };
    case resolve(FETCH_USER_TIPS_METRICS):
      return { ...state, metrics: toMetrics(action.payload), loading: false };
    case reject(FETCH_USER_TIPS_METRICS):
      return { ...state, loading: false };
    case ADD_USER_TIPS_METRIC_ACTION: {
      const { tipsId } = action.action;
      // Reads the action that waits so far, which the next line overwrites.
      const mood = withFormerMoods(action.action, state.metrics, state.actions.get(tipsId));
      return { ...state, actions: state.actions.set(tipsId, mood) };
    }
    case resolve(FETCH_TIP_METRICS_FROM_ACTION):
      return confirmMood(state, action.originalData);
    case REHYDRATE: {
      const restored = restoreSlice('tipsMetrics', initialState, action);
      // The outer Map is made a plain object first, because toMetrics reads entries of one and
      // wraps the moods of each tip in a Map. Waiting actions are not taken over from the device.
      return restored
        ? { ...restored, metrics: toMetrics(restored.metrics.toObject() as never), actions: Map() }
        : state;
    }
    default:
      return state;
  }
};
