/*
 * Draws the corner fold 4 units inside the page's edges, above two text rows.
 */
import { createIcon } from '../createIcon';

export const TvlPdfIcon = createIcon({
  body: 'M56 28H152L208 84V220a8 8 0 0 1 -8 8H56a8 8 0 0 1 -8 -8V36a8 8 0 0 1 8 -8Z',
  lines: 'M148 32V88H204M88 140H168M88 180H136',
});
