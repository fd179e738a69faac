/*
 * Breaks the slider's track 16 units short of the knob on both sides.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const TvlEvaluationIcon = createIcon({
  body: disc(152, 128, 32),
  outside: 'M24 128H104M200 128H232M56 104V152',
});
