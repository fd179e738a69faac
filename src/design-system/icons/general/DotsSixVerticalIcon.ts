/*
 * Builds two columns of three dots, 72 apart across and 68 apart down, with no body.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const DotsSixVerticalIcon = createIcon({
  dots: `${disc(92, 60, 14)}${disc(164, 60, 14)}${disc(92, 128, 14)}${disc(164, 128, 14)}${disc(92, 196, 14)}${disc(164, 196, 14)}`,
});
