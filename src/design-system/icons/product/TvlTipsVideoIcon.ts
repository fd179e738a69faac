import { createProductIcon } from '../createProductIcon';
import { BUBBLE } from '../shapes';

export const TvlTipsVideoIcon = createProductIcon({
  body: BUBBLE,
  lines: 'M112 84L156 112L112 140Z',
  hasOneForm: true,
});
