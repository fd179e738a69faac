/*
 * Two questions about the signed-in user, asked of the state alone: whether terms still have to be
 * accepted, and whether the account has to be proven.
 */
import { canShowTosPortal } from '@/common/dialogs/portals/modalSelectors';
import {
  doesUserNeedAccountValidation,
  hasBypassValidationIntegrationType,
} from '@/core/context/accountValidationSelectors';
import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { isUserLogged } from '@/core/model/user/users';
import type { AppState } from '@/core/store/state/AppState';

/**
 * All three must hold; without a current organisation there are no terms to be due.
 */
export const areTermsDue = (state: AppState): boolean =>
  !hasBypassValidationIntegrationType(state) &&
  canShowTosPortal(state) &&
  Boolean(getCurrentOwnerMemberId(state));

export const mustValidateAccount = (state: AppState): boolean =>
  doesUserNeedAccountValidation(state) && isUserLogged(state);
