/*
 * Curves the sides inwards between four tips at 24 and 232.
 */
import { createIcon } from '../createIcon';

export const TvlOpenAiIcon = createIcon({
  body: 'M128 24C136 92 164 120 232 128C164 136 136 164 128 232C120 164 92 136 24 128C92 120 120 92 128 24Z',
});
