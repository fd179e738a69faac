/*
 * Runs the slash from rim to rim, as its ends lie 96 units out.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const TvlProhibitIcon = createIcon({
  body: disc(128, 128, 96),
  lines: 'M60 60L196 196',
  hasOneForm: true,
});
