/*
 * Mirrors the left caret about x = 128, moving the tip to 172,128.
 */
import { createIcon } from '../createIcon';

export const CaretRightIcon = createIcon({ lines: 'M92 48L172 128L92 208' });
