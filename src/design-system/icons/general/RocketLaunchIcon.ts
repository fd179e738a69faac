/*
 * Sets a porthole of radius 16 in the closed hull, and leaves the fins and flame as open strokes
 * outside.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const RocketLaunchIcon = createIcon({
  body: 'M220 36C224 112 184 156 128 188L68 128C100 72 144 32 220 36Z',
  lines: disc(158, 98, 16),
  outside:
    'M84 104H44L24 140L68 148M152 172V212L116 232L108 188M60 176C40 180 32 200 32 224C56 224 76 216 80 196',
});
