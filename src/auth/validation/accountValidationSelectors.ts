import { hasEnterpriseSecureLevel } from '@/config/devices';
import { BYPASS_VALIDATION_INTEGRATION_TYPE } from '@/model/integrationTypes';
import { isUserAccountSecured } from '@/model/user/users';
import type { AppState } from '@/store/state/AppState';

export const hasBypassValidationIntegrationType = ({ appContext }: AppState): boolean =>
  BYPASS_VALIDATION_INTEGRATION_TYPE.has(appContext.integrationType);

/** The organisation lets in only people who have proven their e-mail address or mobile number. */
export const doesUserNeedAccountValidation = (state: AppState): boolean =>
  !hasBypassValidationIntegrationType(state) &&
  !isUserAccountSecured(state) &&
  hasEnterpriseSecureLevel(state);
