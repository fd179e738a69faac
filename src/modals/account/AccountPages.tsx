import { toggleCgusDisplay } from '@/app/context/appContextActions';
import { logout } from '@/app/context/sessionThunks';
import { lazyView } from '@/auth/login/lazyView';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { areTermsDue, mustValidateAccount } from './accountRules';
import { WholeWindow } from './WholeWindow';

const AccountValidation = lazyView(() => import('@/auth/validation/AccountValidation'));
const Cgu = lazyView(async () => ({ default: (await import('@/auth/terms/Cgu')).Cgu }));

/** The terms if they are due, then the proof of whose account it is if it is asked for. */
export const AccountValidationPage = () => (
  <WholeWindow>
    <AccountValidation
      needsCGUValidation={useAppSelector(areTermsDue)}
      needsAccountValidation={useAppSelector(mustValidateAccount)}
    />
  </WholeWindow>
);

/** The terms: due, they are accepted or end the session; else somebody only wants to read them. */
export const TermsPage = () => {
  const dispatch = useAppDispatch();
  const areDue = useAppSelector(areTermsDue);
  return (
    <WholeWindow>
      {areDue ? (
        <Cgu hideTabs onCguRefused={() => dispatch(logout())} />
      ) : (
        <Cgu readonly cguAreAccepted onCguRefused={() => dispatch(toggleCgusDisplay())} />
      )}
    </WholeWindow>
  );
};
