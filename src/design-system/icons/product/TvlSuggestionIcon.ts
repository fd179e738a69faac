import { createProductIcon } from '../createProductIcon';
import { BUBBLE } from '../shapes';

export const TvlSuggestionIcon = createProductIcon({
  body: BUBBLE,
  lines: 'M128 76V148M92 112H164',
});
