/*
 * Opens a chevron 160 wide and 80 deep, with its tip at 128,172.
 */
import { createIcon } from '../createIcon';

export const CaretDownIcon = createIcon({ lines: 'M48 92L128 172L208 92' });
