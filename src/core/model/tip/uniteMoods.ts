import type { MoodAction, TipsMetricsState } from '@/core/store/state/tips';

/** What a user says of a tip: one mood, or nothing. */
type HeldMood = string | null;

const getHeldMood = (metrics: TipsMetricsState['metrics'], tipsId: string): HeldMood =>
  [...(metrics.get(tipsId) ?? [])].find(([, value]) => value === 1)?.[0] ?? null;

/** Notes what a mood takes the place of. One that is still to be sent may have arrived by then, or not. */
export const withFormerMoods = (
  action: MoodAction,
  metrics: TipsMetricsState['metrics'],
  waiting: MoodAction | undefined,
): MoodAction => {
  const sent = waiting?.type === 'ADD_MOOD' ? waiting.moodType : null;
  const formerMoods = waiting
    ? [...(waiting.formerMoods ?? []), sent]
    : [getHeldMood(metrics, action.tipsId)];
  return { ...action, formerMoods };
};

/** A mood that waited counts only where nothing was said since, on another device. */
export const isMoodStillMeant = (
  { formerMoods, tipsId }: MoodAction,
  metrics: TipsMetricsState['metrics'],
): boolean => !formerMoods || formerMoods.includes(getHeldMood(metrics, tipsId));
