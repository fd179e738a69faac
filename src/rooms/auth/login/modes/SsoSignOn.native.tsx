import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import { doLoginWithToken } from '@/core/learner-api/sign-in/requests';
import { isUserLogged } from '@/core/model/user/users';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { answerOf } from '@/rooms/auth/answerOf';
import { findRefusal } from '@/rooms/auth/findRefusal';
import { doesUrlContainValidToken, getTokenOfUrl } from '@/rooms/auth/tokenLinks';
import { loginWithToken } from '@/rooms/auth/tokenLogin';
import { LoginLoader } from '../frame/LoginLoader';
import { isWebAddress, type SsoSignOnProps } from './ssoTypes';

/** The organisation's sign-on page inside the app. It ends at an address of the web app that carries a token. */
export const SsoSignOn = ({ mainColor, webAppUrl = [], ssoLoginUrl, onError }: SsoSignOnProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isSignedIn = useAppSelector(isUserLogged);
  const [isSigningIn, setIsSigningIn] = useState(false);
  // A web view reports one page several times; a second sign-in would end the session of the first.
  const hasToken = useRef(false);

  const fail = (): void => {
    defaultErrorToast();
    onError();
  };
  const refuseAddress = useEffectEvent(fail);
  useEffect(() => {
    if (!isWebAddress(ssoLoginUrl)) refuseAddress();
  }, [ssoLoginUrl]);

  const signIn = async (token: string): Promise<void> => {
    setIsSigningIn(true);
    // Whoever is signed in already signs out first: nothing of the one account may get into the other.
    const request = isSignedIn ? loginWithToken({ token }) : doLoginWithToken({ token });
    const answer = answerOf(dispatch(request));
    answer.catch(captureException);
    const reason = await findRefusal(answer, 'invalidEmailOrPassword.title');
    if (reason === undefined) return;
    if (reason) defaultErrorToast({ text: reason });
    onError();
  };
  const followPage = (url: string): void => {
    const domains = [undefined, ...(typeof webAppUrl === 'string' ? [webAppUrl] : webAppUrl)];
    const token = getTokenOfUrl(url);
    if (hasToken.current || !token) return;
    if (!domains.some((domain) => domain !== '' && doesUrlContainValidToken(url, domain))) return;
    hasToken.current = true;
    signIn(token);
  };

  const loader = <LoginLoader label={t('global-user:loadingAuthPage')} loaderColor={mainColor} />;
  if (isSigningIn || !isWebAddress(ssoLoginUrl)) return loader;
  return (
    <WebView
      source={{ uri: ssoLoginUrl }}
      incognito
      javaScriptEnabled
      domStorageEnabled
      startInLoadingState
      renderLoading={() => loader}
      onError={({ nativeEvent: { code, description } }) => {
        // Its address may carry a token.
        captureException(new Error(`The sign-on page failed: ${code} ${description}`));
        fail();
      }}
      androidLayerType="hardware"
      // The form of the sign-in scrolls too.
      nestedScrollEnabled
      onNavigationStateChange={({ url }) => followPage(url)}
      style={styles.page}
    />
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });
