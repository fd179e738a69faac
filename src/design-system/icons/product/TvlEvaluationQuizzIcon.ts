/*
 * Places a heading stroke at y 72 above a tick on the sheet.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const TvlEvaluationQuizzIcon = createIcon({
  body: box(48, 40, 160, 184, 16),
  lines: 'M88 136L116 164L168 108M104 72H152',
});
