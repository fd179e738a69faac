/*
 * Draws a podium of three touching blocks, the middle one tallest and the left one lowest.
 */
import { createIcon } from '../createIcon';

export const TvlRankingIcon = createIcon({
  body: 'M92 72H164V212H92ZM28 132H92V212H28ZM164 108H228V212H164Z',
  lines: 'M92 140V204M164 116V204',
});
