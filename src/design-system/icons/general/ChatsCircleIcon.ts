/*
 * Closes one bubble as the body and leaves the other an open stroke.
 */
import { createIcon } from '../createIcon';

export const ChatsCircleIcon = createIcon({
  body: 'M32 144A72 72 0 1 1 56 168L16 180Z',
  outside: 'M192 92a68 68 0 0 1 36 92L240 220L204 212A72 72 0 0 1 108 196',
});
