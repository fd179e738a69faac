/*
 * Draws a plus sign centred on 128, 112, the middle of the bubble without its tail.
 */
import { createIcon } from '../createIcon';
import { BUBBLE } from '../shapes';

export const TvlSuggestionIcon = createIcon({
  body: BUBBLE,
  lines: 'M128 76V148M92 112H164',
});
