import { Map } from 'immutable';

/** What a user can say of a tip with one press. */
export const MOODS = { USEFULL: 'usefull', LIKE: 'like' } as const;

export const EMPTY_MOODS_METRICS: Map<string, 0 | 1> = Map(
  Object.values(MOODS).map((mood) => [mood, 0 as 0 | 1] as const),
);

/** The figures of a tip that count moods. */
export const MOOD_METRICS_SET: ReadonlySet<string> = new Set(['likes', 'usefulls']);
