import { WholeWindow } from '@/common/dialogs/WholeWindow';
import { lazyView } from '@/common/navigation/lazyView';
import { logout } from '@/common/session/sessionThunks';
import { toggleCgusDisplay } from '@/core/context/appContextActions';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { areTermsDue, mustValidateAccount } from './accountRules';

const AccountValidation = lazyView(() => import('@/rooms/auth/validation/AccountValidation'));
const Cgu = lazyView(async () => ({ default: (await import('@/rooms/auth/terms/Cgu')).Cgu }));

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
  const close = () => dispatch(toggleCgusDisplay());
  return (
    <WholeWindow onLeave={areDue ? undefined : close}>
      {areDue ? (
        <Cgu hideTabs onCguRefused={() => dispatch(logout())} />
      ) : (
        <Cgu readonly cguAreAccepted onCguRefused={close} />
      )}
    </WholeWindow>
  );
};
