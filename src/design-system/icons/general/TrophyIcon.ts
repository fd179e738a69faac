/*
 * Starts the stem at y 164, exactly where the cup's half circle reaches its lowest point.
 */
import { createIcon } from '../createIcon';

export const TrophyIcon = createIcon({
  body: 'M68 40H188V104a60 60 0 0 1 -120 0Z',
  outside: 'M68 64H28V76a40 40 0 0 0 40 40M188 64H228V76a40 40 0 0 1 -40 40M128 164V216M84 216H172',
});
