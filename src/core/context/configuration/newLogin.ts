import { getDesign } from '@/core/context/design/designSelectors';
import type { AppState } from '@/core/store/state/AppState';

/** Asked before anybody is signed in: alone in its file, it keeps the other options out of the first download. */
export const canUseNewLogin = (state: AppState): boolean =>
  getDesign(state).memberOptions?.includes('new-login-app') ?? false;
