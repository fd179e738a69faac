import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const TvlStoryLearningIcon = createIcon({
  body: box(76, 32, 104, 192),
  lines: 'M104 64H152',
  outside: 'M40 64V192M216 64V192',
});
