/*
 * Decides which sign-in page to show from two sources: the step of the e-mail flow and the chosen
 * way of signing in. The validation pages come first, then the page of a chosen organisation
 * login, and last the chooser or the e-mail flow inside a frame for large or small screens. Both
 * sources live in hooks called here, so going back to the start has to reset them together.
 */
import { useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';
import { lazyView } from '@/common/navigation/lazyView';
import type { LoginConfig } from '@/core/context/build/types';
import { largeScreen } from '@/core/context/screenSizes';
import { subscribeToWindowSize } from '@/platform/windowSize/windowSize';
import { EmailFlow } from './EmailFlow';
import { BrandHeader } from './frame/BrandHeader';
import { LoginViewsWebWrapper } from './frame/LoginViewsWebWrapper';
import { WrapperSmall } from './frame/WrapperSmall';
import { LOGIN_MODES } from './loginTypes';
import type { AssociationTokens } from './signInThunks';
import { useLoginFlow } from './useLoginFlow';
import { useLoginLook } from './useLoginLook';
import { useLoginMode } from './useLoginMode';

// Most people need none of these: they come when they are shown.
const AccountValidation = lazyView(() => import('@/rooms/auth/validation/AccountValidation'));
const MfaValidation = lazyView(() => import('@/rooms/auth/validation/MfaValidation'));
const LoginModeChooser = lazyView(() => import('./modes/LoginModeChooser'));
const LoginModes = lazyView(() => import('./modes/LoginModes'));

/**
 * One shared object, so that the default keeps its identity between renders instead of being a new
 * `{}` each time for the hooks that receive it.
 */
const NO_CONFIG: LoginConfig = {};

interface LoginProps extends AssociationTokens {
  readonly customLoginConfig?: LoginConfig;
}

const hasLargeScreen = (): boolean => largeScreen(Dimensions.get('screen'));

/** The way into the app for whoever is signed out. */
export const Login = ({ customLoginConfig = NO_CONFIG, ...tokens }: LoginProps) => {
  // The snapshot is a boolean, so a resize renders the page again only when it crosses the limit
  // between small and large.
  const isLarge = useSyncExternalStore(subscribeToWindowSize, hasLargeScreen, hasLargeScreen);
  const flow = useLoginFlow(tokens);
  const way = useLoginMode(customLoginConfig, tokens);
  const look = useLoginLook(customLoginConfig);
  const { logo, mainColor, mainColorText, backgroundImage } = look;
  const { cguOnLoginPage, outsiderStyle, allowOutsiderLogin, webAppUrl } = customLoginConfig;
  // Resetting one alone would leave the page halfway: with the flow reset but the way kept, the
  // chooser would not come back.
  const startAgain = (): void => {
    flow.reset();
    way.forget();
  };

  const pageProps = { mainColor, backgroundImage, onGoBack: startAgain };
  const account = { email: flow.email, password: flow.password };
  // These checks stand before those of the mode, so a validation that is due is shown whatever way
  // was chosen. All hooks are called above, because the returns from here on are conditional.
  if (flow.step === 'account-validation') return <AccountValidation {...pageProps} {...account} />;
  if (flow.step === 'mfa-validation')
    return (
      <MfaValidation
        {...pageProps}
        {...account}
        nbrSteps={1}
        MFATokenId={flow.MFATokenId}
        setMFATokenId={flow.changeMFATokenId}
      />
    );
  if (way.mode === LOGIN_MODES.MULTI)
    return (
      <LoginModes
        {...pageProps}
        {...{ logo, mainColorText, webAppUrl }}
        loginType={way.loginType}
        ssoLoginUrl={way.authConfig?.loginSsoUrl ?? ''}
        onError={startAgain}
      />
    );

  const isChoosing = way.mode === LOGIN_MODES.NONE;
  // With a choice of ways, the chooser is the first page and the e-mail form the second. Without
  // one, the e-mail flow itself counts as first, and a small screen then shows its back button
  // only once `flow.step` is no longer empty.
  const isFirstPage = isChoosing || !way.hasChoice;
  const footerProps = { showAppVersion: isFirstPage, displayCguLink: cguOnLoginPage && isFirstPage };
  const chooser = isChoosing && (
    <LoginModeChooser
      {...{ mainColor, mainColorText, outsiderStyle, allowOutsiderLogin }}
      authConfigs={way.authConfigs}
      onSelectOutsider={way.chooseEmail}
      onSelectAuthConfig={way.chooseAuthConfig}
    />
  );
  // `chooser` is `false` unless a choice is pending, which lets the e-mail flow through. It can be
  // left only where there is a chooser to return to.
  const content = chooser || (
    <EmailFlow
      flow={flow}
      mainColor={mainColor}
      isLarge={isLarge}
      onLeave={way.hasChoice ? startAgain : undefined}
    />
  );
  return isLarge ? (
    <LoginViewsWebWrapper {...footerProps} {...look}>
      {content}
    </LoginViewsWebWrapper>
  ) : (
    <WrapperSmall
      {...footerProps}
      logo={logo}
      mainColor={mainColor}
      HeaderComponent={logo ? undefined : <BrandHeader color={mainColorText} />}
      onGoBack={startAgain}
      showGoBackBtn={flow.step !== '' || !isFirstPage}
      step={flow.page}
    >
      {content}
    </WrapperSmall>
  );
};
