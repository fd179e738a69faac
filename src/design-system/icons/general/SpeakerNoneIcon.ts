/*
 * Uses the same speaker body as the high volume icon, without waves.
 */
import { createIcon } from '../createIcon';

export const SpeakerNoneIcon = createIcon({ body: 'M24 92H72L136 40V216L72 164H24Z' });
