/*
 * Closes the front person as the body, and hints at another with two open curves.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const UsersIcon = createIcon({
  body: `${disc(92, 92, 48)}M12 212C24 176 54 156 92 156S160 176 172 212Z`,
  outside: 'M164 46a48 48 0 0 1 0 92M196 160C218 168 236 186 244 212',
});
