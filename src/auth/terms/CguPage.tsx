import { getLoginConfig, getWebAppBackground } from '@/app/context/appParamsSelectors';
import { goToLogin } from '@/app/navigation/navigationThunks';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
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
