import { hasEnterpriseSecureLevel } from '@/core/context/configuration/devices';
import { BYPASS_VALIDATION_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import { isUserAccountSecured } from '@/core/model/user/users';
import type { AppState } from '@/core/store/state/AppState';

export const hasBypassValidationIntegrationType = ({ appContext }: AppState): boolean =>
  BYPASS_VALIDATION_INTEGRATION_TYPE.has(appContext.integrationType);

/** The organisation lets in only people who have proven their e-mail address or mobile number. */
export const doesUserNeedAccountValidation = (state: AppState): boolean =>
  !hasBypassValidationIntegrationType(state) &&
  !isUserAccountSecured(state) &&
  hasEnterpriseSecureLevel(state);
