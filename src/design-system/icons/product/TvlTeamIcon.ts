/*
 * Draws a person in front of two half-hidden ones, whose strokes mirror each other about x = 128.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const TvlTeamIcon = createIcon({
  body: `${disc(128, 84, 40)}M60 212a68 60 0 0 1 136 0Z`,
  outside:
    'M52 72a32 32 0 0 0 4 60M204 72a32 32 0 0 1 -4 60M24 192a48 48 0 0 1 20 -32M232 192a48 48 0 0 0 -20 -32',
});
