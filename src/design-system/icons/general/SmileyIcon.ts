/*
 * Curves the mouth downwards from y 152, because the arc's sweep flag is 0.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const SmileyIcon = createIcon({
  body: disc(128, 128, 100),
  lines: 'M84 152a50 50 0 0 0 88 0',
  dots: `${disc(92, 108, 12)}${disc(164, 108, 12)}`,
});
