/*
 * Decides from the store's state whether the terms are due and whether the account must be
 * validated. The two answers are independent: the bypassing integration type is looked at for the
 * terms only, the login for the validation only.
 */
import { getCurrentOwnerMemberId } from '@/app/context/appContextSelectors';
import {
  doesUserNeedAccountValidation,
  hasBypassValidationIntegrationType,
} from '@/auth/validation/accountValidationSelectors';
import { canShowTosPortal } from '@/modals/portals/modalSelectors';
import { isUserLogged } from '@/model/user/users';
import type { AppState } from '@/store/state/AppState';

export const areTermsDue = (state: AppState): boolean =>
  !hasBypassValidationIntegrationType(state) &&
  canShowTosPortal(state) &&
  Boolean(getCurrentOwnerMemberId(state));

export const mustValidateAccount = (state: AppState): boolean =>
  doesUserNeedAccountValidation(state) && isUserLogged(state);
