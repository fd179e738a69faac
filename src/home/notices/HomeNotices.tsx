/*
 * Places the notice about the app's version without a condition, and below it the one about the
 * account when the store calls for it.
 */
import { hasBypassValidationIntegrationType } from '@/auth/validation/accountValidationSelectors';
import { mustHaveASecuredAccount } from '@/config/devices';
import { isUserAccountSecured } from '@/model/user/users';
import { useAppSelector } from '@/store/hooks';
import { NewAppVersionNotice } from './NewAppVersionNotice';
import { SecureAccountNotice } from './SecureAccountNotice';

/** What the user should do about the app and the account. */
export default function HomeNotices() {
  // All three must hold: an account is required to be secured, it is not yet, and the integration
  // type does not bypass validation.
  const isAccountOpen = useAppSelector(
    (state) =>
      mustHaveASecuredAccount(state) &&
      !isUserAccountSecured(state) &&
      !hasBypassValidationIntegrationType(state),
  );
  return (
    <>
      <NewAppVersionNotice />
      {isAccountOpen && <SecureAccountNotice />}
    </>
  );
}
