/*
 * Runs each link from edge to edge, about 32 units from the disc centres.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const ShareNetworkIcon = createIcon({
  body: `${disc(60, 128, 32)}${disc(188, 56, 32)}${disc(188, 200, 32)}`,
  outside: 'M88 112L160 72M88 144L160 184',
});
