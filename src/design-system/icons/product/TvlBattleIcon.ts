/*
 * Crosses two blades at 128,128, each with a guard and a short grip.
 */
import { createIcon } from '../createIcon';

export const TvlBattleIcon = createIcon({
  lines: 'M48 48L176 176M208 48L80 176M144 200L200 144M112 200L56 144M184 184L208 208M72 184L48 208',
});
