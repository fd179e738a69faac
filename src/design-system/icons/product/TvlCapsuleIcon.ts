/*
 * Splits the tilted capsule across its middle with a line through 128,128.
 */
import { createIcon } from '../createIcon';

export const TvlCapsuleIcon = createIcon({
  body: 'M54 134L134 54A48 48 0 0 1 202 122L122 202A48 48 0 0 1 54 134Z',
  lines: 'M94 94L162 162',
});
