import { canUseAppStoreUrlPopUp, canUseOpenInAppPopUp } from '@/config/memberConfig';
import { getMobileBrowser } from '@/platform/mobileBrowser/mobileBrowser';
import type { AppState } from '@/store/state/AppState';

/** Does the organisation want whoever learns in a phone's browser to know of its app? */
export const isAppOffered = (state: AppState): boolean =>
  (canUseOpenInAppPopUp(state) || canUseAppStoreUrlPopUp(state)) && getMobileBrowser() !== undefined;
