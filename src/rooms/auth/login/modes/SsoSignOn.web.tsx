import { useEffect, useEffectEvent } from 'react';
import { fastUpdatePersistedData } from '@/core/store/persistence/storePersistence';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';
import { noteDeparture } from '@/platform/departure/departure';
import { LoginLoader } from '../frame/LoginLoader';
import { isWebAddress, type SsoSignOnProps } from './ssoTypes';

/** The sign-on page takes this page's place, and comes back to the app with a token in its address. */
export const SsoSignOn = ({ mainColor, ssoLoginUrl, onError }: SsoSignOnProps) => {
  const t = useTranslate();
  const fail = useEffectEvent(() => {
    defaultErrorToast();
    onError();
  });
  useEffect(() => {
    if (!isWebAddress(ssoLoginUrl)) {
      fail();
      return;
    }
    fastUpdatePersistedData();
    noteDeparture();
    window.location.replace(ssoLoginUrl);
  }, [ssoLoginUrl]);
  return <LoginLoader label={t('global-user:loadingAuthPage')} loaderColor={mainColor} />;
};
