/*
 * Shows the terms read-only and as already accepted, so the panel has no accept button and its
 * close button leads to the login. Colour, background and logo come from the parameters of the web
 * app.
 */
import { useWindowDimensions } from 'react-native';
import { goToLogin } from '@/common/navigation/navigationThunks';
import { getLoginConfig, getWebAppBackground, getWebAppLogo } from '@/core/context/appParamsSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Cgu } from './Cgu';

/**
 * Lower limit for the card's maximum width, which is otherwise 55 % of the window: 1200 gives 660,
 * while 800 would give 440 and gets 470.
 */
const LEAST_CARD_WIDTH = 470;

/** The terms as a page of their own, for whoever is signed out. */
export default function CguPage() {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  return (
    <Cgu
      readonly
      cguAreAccepted
      mainColor={useAppSelector(getLoginConfig)?.loginColor}
      customInnerContainerStyle={{ maxWidth: Math.max(LEAST_CARD_WIDTH, 0.55 * width) }}
      backgroundImage={useAppSelector(getWebAppBackground)}
      appLogo={useAppSelector(getWebAppLogo)}
      onCguRefused={() => dispatch(goToLogin())}
    />
  );
}
