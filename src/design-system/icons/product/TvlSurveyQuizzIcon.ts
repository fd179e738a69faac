/*
 * Draws a sheet with three lines of writing, the last one shorter.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const TvlSurveyQuizzIcon = createIcon({
  body: box(44, 36, 168, 188, 16),
  lines: 'M84 84H172M84 128H172M84 172H124',
});
