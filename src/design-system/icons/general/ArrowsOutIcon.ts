/*
 * Sends four diagonal arrows to the corners, leaving 104 to 152 empty.
 */
import { createIcon } from '../createIcon';

export const ArrowsOutIcon = createIcon({
  lines:
    'M160 40H216V96M216 40L152 104M96 40H40V96M40 40L104 104M160 216H216V160M216 216L152 152M96 216H40V160M40 216L104 152',
});
