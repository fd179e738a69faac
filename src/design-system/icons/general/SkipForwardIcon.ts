/*
 * Mirrors the skip back drawing about x = 128, bar included.
 */
import { createIcon } from '../createIcon';

export const SkipForwardIcon = createIcon({ body: 'M48 40L180 128L48 216Z', outside: 'M212 40V216' });
