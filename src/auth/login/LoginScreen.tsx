/*
 * Sets up the sign-in and chooses its layout by screen size. One flow object, made here, carries
 * the step, the fields and the actions, and either layout receives that same object. When the size
 * changes class, the frame is swapped while the flow lives on above it.
 */
import { useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';
import type { LoginConfig } from '@/app/build/types';
import { largeScreen } from '@/app/context/screenSizes';
import { subscribeToWindowSize } from '@/platform/windowSize/windowSize';
import { BrandHeader } from './frame/BrandHeader';
import { LoginViewsWebWrapper } from './frame/LoginViewsWebWrapper';
import { WrapperSmall } from './frame/WrapperSmall';
import { LargeEmailFlow } from './LargeEmailFlow';
import { SmallEmailFlow } from './SmallEmailFlow';
import type { AssociationTokens } from './signInThunks';
import { useLoginFlow } from './useLoginFlow';
import { useLoginLook } from './useLoginLook';

/**
 * One shared object, so that renders without a configuration pass the same reference to
 * `useLoginLook`.
 */
const NO_CONFIG: LoginConfig = {};

interface LoginProps extends AssociationTokens {
  readonly customLoginConfig?: LoginConfig;
}

/**
 * Gives a boolean and not the dimensions: while a window is being resized, the screen renders
 * again only when the answer flips.
 */
const hasLargeScreen = (): boolean => largeScreen(Dimensions.get('screen'));

/** The way into the app for whoever is signed out. */
export const Login = ({ customLoginConfig = NO_CONFIG, ...tokens }: LoginProps) => {
  const isLarge = useSyncExternalStore(subscribeToWindowSize, hasLargeScreen, hasLargeScreen);
  const flow = useLoginFlow(tokens);
  const { logo, backgroundImage, backgroundImageUrls, mainColor, mainColorText } =
    useLoginLook(customLoginConfig);
  const footerProps = { showAppVersion: true, displayCguLink: customLoginConfig.cguOnLoginPage };

  // Only the small frame gets a way back from here. It shows once the flow has left its first
  // step, `''`, and resets the flow.
  return isLarge ? (
    <LoginViewsWebWrapper
      {...footerProps}
      logo={logo}
      bgImage={backgroundImage}
      imagesUrls={backgroundImageUrls}
      mainColor={mainColor}
      mainColorText={mainColorText}
    >
      <LargeEmailFlow flow={flow} mainColor={mainColor} />
    </LoginViewsWebWrapper>
  ) : (
    <WrapperSmall
      {...footerProps}
      logo={logo}
      mainColor={mainColor}
      HeaderComponent={logo ? undefined : <BrandHeader color={mainColorText} />}
      onGoBack={flow.reset}
      showGoBackBtn={flow.step !== ''}
    >
      <SmallEmailFlow flow={flow} mainColor={mainColor} />
    </WrapperSmall>
  );
};
