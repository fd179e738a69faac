/*
 * Turns the type that the user chose in the flow into what the screen shows: a sign-on page, a
 * loader or a form. OAuth and SAML share one page and differ in their address; the directory types
 * share one form and differ in its label. The forms hand their credentials back to the flow.
 */
import { StyleSheet, View } from 'react-native';
import type { LoginConfig } from '@/core/context/build/types';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { LoginLoader } from '@/rooms/auth/login/frame/LoginLoader';
import { LOGIN_TYPES } from '@/rooms/auth/login/loginTypes';
import { SsoSignOn } from '@/rooms/auth/login/modes/SsoSignOn';
import type { LegacyLogin } from '../useLegacyLogin';
import { DirectoryForm } from './DirectoryForm';
import { IdentityForm } from './IdentityForm';

interface ExternalLoginProps {
  readonly flow: LegacyLogin;
  readonly config: LoginConfig;
  readonly mainColor: string;
}

/** What the way that the user has chosen asks for. */
export const ExternalLogin = ({ flow, config, mainColor }: ExternalLoginProps) => {
  const t = useTranslate();
  // A type without a case, undefined included, renders nothing, so a new external type needs a
  // case here.
  switch (flow.chosenType) {
    case LOGIN_TYPES.OAUTH:
    case LOGIN_TYPES.SAML:
      return (
        <View style={styles.page}>
          <SsoSignOn
            mainColor={mainColor}
            webAppUrl={config.webAppUrl}
            ssoLoginUrl={
              (flow.chosenType === LOGIN_TYPES.OAUTH ? config.oauthLoginUrl : config.samlLoginUrl) ?? ''
            }
            onError={flow.goBack}
          />
        </View>
      );
    // Only a loader is needed: choose in useLegacyLogin has already started the Google request,
    // and its outcome moves the flow on.
    case LOGIN_TYPES.GOOGLE:
      return (
        <View style={styles.page}>
          <LoginLoader label={t('global-user:loadingAuthPage')} loaderColor={mainColor} />
        </View>
      );
    // This form alone also needs config, for its list of fields and its recovery address.
    case LOGIN_TYPES.EXT_DATA:
      return <IdentityForm flow={flow} config={config} />;
    case LOGIN_TYPES.WBT_LDAP:
    case LOGIN_TYPES.WBT_SOAP:
    case LOGIN_TYPES.CROSS_KN:
      return <DirectoryForm flow={flow} identifierLabel={t('global-user:identifiant')} />;
    case LOGIN_TYPES.ZORQ:
      return <DirectoryForm flow={flow} identifierLabel={t('global-user:email')} />;
    default:
      return null;
  }
};

const styles = StyleSheet.create({
  page: { height: 440, borderRadius: Look.corner.card, overflow: 'hidden', backgroundColor: 'white' },
});
