/*
 * Picks the page for one loginType. External data has a page of its own, while OAuth and SAML
 * share the sign-on view inside the common frame. Any other type gets a plain line that leads back
 * when it is pressed.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { lazyView } from '@/common/navigation/lazyView';
import { Body } from '@/design-system/typography/Body';
import { CommonLoginViewsWrapper } from '../frame/CommonLoginViewsWrapper';
import type { Logo } from '../frame/LoginLogo';
import { LOGIN_TYPES } from '../loginTypes';
import { SsoSignOn } from './SsoSignOn';

/**
 * The dynamic import puts off loading this page's module until lazyView asks for it.
 */
const ExtdataLogin = lazyView(() => import('@/rooms/auth/external-data/ExtdataLogin'));

interface LoginModesProps {
  readonly loginType: string;
  readonly logo?: Logo;
  readonly mainColor: string;
  readonly mainColorText: string;
  readonly backgroundImage?: string;
  readonly webAppUrl?: string | readonly string[];
  readonly ssoLoginUrl: string;
  readonly onError: () => void;
  readonly onGoBack: () => void;
}

/** The organisation's own way to sign in that the user has chosen. */
export default function LoginModes({
  loginType,
  webAppUrl,
  ssoLoginUrl,
  onError,
  onGoBack,
  mainColorText,
  ...frameProps
}: LoginModesProps) {
  // mainColorText and onGoBack were taken out of frameProps above, so they have to be passed by
  // hand.
  if (loginType === LOGIN_TYPES.EXT_DATA)
    return <ExtdataLogin {...frameProps} mainColorText={mainColorText} onGoBack={onGoBack} />;
  // Other known types, such as 'google', end here too. The common frame isn't drawn in this case,
  // so the line itself has to be the way back.
  if (loginType !== LOGIN_TYPES.OAUTH && loginType !== LOGIN_TYPES.SAML)
    return (
      <Pressable role="button" onPress={onGoBack} style={styles.unknown}>
        <Body type="regular-1">{`Login type ${loginType} not handled`}</Body>
      </Pressable>
    );
  return (
    <CommonLoginViewsWrapper {...frameProps} onGoBack={onGoBack} useSmallLogoZone>
      <View style={styles.page}>
        <SsoSignOn
          mainColor={frameProps.mainColor}
          webAppUrl={webAppUrl}
          ssoLoginUrl={ssoLoginUrl}
          onError={onError}
        />
      </View>
    </CommonLoginViewsWrapper>
  );
}

/**
 * The minimum of 400 holds room for the sign-on view, which on native fills its parent with flex:
 * 1.
 */
const styles = StyleSheet.create({
  unknown: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  page: { flex: 1, minHeight: 400, backgroundColor: 'white' },
});
