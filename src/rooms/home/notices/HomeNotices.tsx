/*
 * Stacks the notices of the home page, the app's version above the account. The version notice
 * decides for itself whether to show, the account's is decided here.
 */
import { hasBypassValidationIntegrationType } from '@/core/context/accountValidationSelectors';
import { mustHaveASecuredAccount } from '@/core/context/configuration/devices';
import { isUserAccountSecured } from '@/core/model/user/users';
import { useAppSelector } from '@/core/store/hooks';
import { NewAppVersionNotice } from './NewAppVersionNotice';
import { SecureAccountNotice } from './SecureAccountNotice';

/** What the user should do about the app and the account. */
export const HomeNotices = () => {
  // True when a secured account is required, this one isn't, and the way the app was started
  // doesn't waive it.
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
};
