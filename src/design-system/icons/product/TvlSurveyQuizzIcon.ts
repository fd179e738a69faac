import { createProductIcon } from '../createProductIcon';
import { box } from '../shapes';

export const TvlSurveyQuizzIcon = createProductIcon({
  body: box(44, 36, 168, 188, 16),
  lines: 'M84 84H172M84 128H172M84 172H124',
});
