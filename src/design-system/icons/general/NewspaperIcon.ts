/*
 * Brings the folded left sheet round to 52,212, where the front page's bottom edge ends.
 */
import { createIcon } from '../createIcon';

export const NewspaperIcon = createIcon({
  body: 'M68 44H228V196a16 16 0 0 1 -16 16H52a16 16 0 0 0 16 -16Z',
  lines: 'M104 92H192M104 128H192M104 164H152',
  outside: 'M68 88H28V188a24 24 0 0 0 24 24',
});
