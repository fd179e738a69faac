import { createProductIcon } from '../createProductIcon';
import { box } from '../shapes';

export const TvlEvaluationQuizzIcon = createProductIcon({
  body: box(48, 40, 160, 184, 16),
  lines: 'M88 136L116 164L168 108M104 72H152',
});
