/*
 * Ends the cursor and the text row on the same line, y 156.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const TvlFreeTextIcon = createIcon({
  body: box(28, 60, 200, 136),
  lines: 'M72 100V156M60 100H84M60 156H84M116 156H188',
});
