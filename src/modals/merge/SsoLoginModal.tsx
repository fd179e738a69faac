import { getSSOLoginUrl } from '@/app/context/appParamsSelectors';
import { SsoSignOn } from '@/auth/login/modes/SsoSignOn';
import { getDesign } from '@/design-system/design/designSelectors';
import { WholeWindow } from '@/modals/account/WholeWindow';
import { hidePortal, PORTALS } from '@/modals/portals/portals';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** The organisation's own sign-in, over the app: whoever comes back from it is signed in with that account. */
export const SsoLoginModal = () => {
  const dispatch = useAppDispatch();
  const { mainColor = '#00b1d0' } = useAppSelector(getDesign);
  const ssoLoginUrl = useAppSelector(getSSOLoginUrl);
  return (
    <WholeWindow>
      <SsoSignOn
        mainColor={mainColor}
        ssoLoginUrl={ssoLoginUrl ?? ''}
        onError={() => dispatch(hidePortal(PORTALS.SSO_LOGIN))}
      />
    </WholeWindow>
  );
};
