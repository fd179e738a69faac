import { canUseAppStoreUrlPopUp, canUseOpenInAppPopUp } from '@/core/context/configuration/memberConfig';
import type { AppState } from '@/core/store/state/AppState';
import { getMobileBrowser } from '@/platform/mobileBrowser/mobileBrowser';

/** Does the organisation want whoever learns in a phone's browser to know of its app? */
export const isAppOffered = (state: AppState): boolean =>
  (canUseOpenInAppPopUp(state) || canUseAppStoreUrlPopUp(state)) && getMobileBrowser() !== undefined;
