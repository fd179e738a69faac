/*
 * Repeats the flag's top curve 56 units lower, so the dividing line follows the wave.
 */
import { createIcon } from '../createIcon';

export const FlagCheckeredIcon = createIcon({
  body: 'M48 52C88 20 128 84 208 44V156C128 196 88 132 48 164Z',
  lines: 'M128 66V166M48 108C88 76 128 140 208 100',
  outside: 'M48 228V52',
});
