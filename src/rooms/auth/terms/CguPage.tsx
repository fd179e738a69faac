import { goToLogin } from '@/common/navigation/navigationThunks';
import { getLoginConfig, getWebAppBackground } from '@/core/context/appParamsSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Cgu } from './Cgu';

/** The terms as a page of their own, for whoever is signed out. */
export default function CguPage() {
  const dispatch = useAppDispatch();
  return (
    <Cgu
      readonly
      cguAreAccepted
      mainColor={useAppSelector(getLoginConfig)?.loginColor}
      backgroundImage={useAppSelector(getWebAppBackground)}
      onCguRefused={() => dispatch(goToLogin())}
    />
  );
}
