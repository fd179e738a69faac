/*
 * Keeps both sound waves outside the closed speaker, the farther one twice as tall.
 */
import { createIcon } from '../createIcon';

export const SpeakerHighIcon = createIcon({
  body: 'M24 92H72L136 40V216L72 164H24Z',
  outside: 'M172 96a48 48 0 0 1 0 64M204 64a96 96 0 0 1 0 128',
});
