/*
 * Points a triangle left, its tip 32 units from the bar.
 */
import { createIcon } from '../createIcon';

export const SkipBackIcon = createIcon({ body: 'M208 40L76 128L208 216Z', outside: 'M44 40V216' });
