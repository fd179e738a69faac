/*
 * Sets a stroke 40 units above the box, inset 24 on each side.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const CardsIcon = createIcon({ body: box(28, 88, 200, 128), outside: 'M52 48H204' });
