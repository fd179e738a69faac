/*
 * Circles the person with two arrows, the second being the first given a half turn about the
 * centre.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const UserSwitchIcon = createIcon({
  body: `${disc(128, 104, 28)}M76 180C84 160 102 148 128 148S172 160 180 180Z`,
  outside: 'M228 84V128H184M228 128A100 100 0 0 0 50 66M28 172V128H72M28 128A100 100 0 0 0 206 190',
});
