/*
 * Opens a chevron 160 tall and 80 deep, with its tip at 84,128.
 */
import { createIcon } from '../createIcon';

export const CaretLeftIcon = createIcon({ lines: 'M164 48L84 128L164 208' });
