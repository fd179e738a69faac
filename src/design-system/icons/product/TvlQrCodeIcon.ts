/*
 * Draws three rounded squares, each with a disc at its centre, and broken strokes in the fourth
 * corner.
 */
import { createIcon } from '../createIcon';
import { box, disc } from '../shapes';

export const TvlQrCodeIcon = createIcon({
  body: `${box(36, 36, 72, 72, 8)}${box(148, 36, 72, 72, 8)}${box(36, 148, 72, 72, 8)}`,
  outside: 'M148 148V180M148 220H180M184 148H220V180M220 212V220',
  dots: `${disc(72, 72, 10)}${disc(184, 72, 10)}${disc(72, 184, 10)}`,
});
