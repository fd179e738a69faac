/*
 * Folds the page corner between 148,28 and 204,84, above a W-shaped stroke.
 */
import { createIcon } from '../createIcon';

export const FileDocIcon = createIcon({
  body: 'M56 28H148L204 84V216a12 12 0 0 1 -12 12H64a12 12 0 0 1 -12 -12V40a12 12 0 0 1 12 -12Z',
  lines: 'M148 28V84H204M84 132L100 184L128 140L156 184L172 132',
});
