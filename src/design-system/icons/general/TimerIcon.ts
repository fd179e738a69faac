/*
 * Floats the button stroke 32 units above the top of the dial.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const TimerIcon = createIcon({
  body: disc(128, 140, 88),
  lines: 'M128 140L164 104',
  outside: 'M96 20H160',
});
