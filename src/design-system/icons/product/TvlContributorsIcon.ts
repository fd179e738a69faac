/*
 * Centres a plus sign at 208,92, clear of the person's closed body.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const TvlContributorsIcon = createIcon({
  body: `${disc(100, 88, 44)}M28 212a72 64 0 0 1 144 0Z`,
  outside: 'M208 64V120M180 92H236',
});
