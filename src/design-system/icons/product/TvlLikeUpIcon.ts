/*
 * Shares the edge x 80 between hand and cuff, with a line drawn along it.
 */
import { createIcon } from '../createIcon';

export const TvlLikeUpIcon = createIcon({
  body: 'M80 112L120 32A32 32 0 0 1 152 64V96H208a16 16 0 0 1 16 18L212 194A16 16 0 0 1 196 208H80ZM32 112H80V208H32Z',
  lines: 'M80 124V196',
});
