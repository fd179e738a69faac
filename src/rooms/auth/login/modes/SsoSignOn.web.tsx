/*
 * Leaves for the organisation's sign-on page as soon as it is mounted, and shows a loader until
 * the browser has gone. An address that isn't http or https ends in a toast and onError instead.
 */
import { useEffect, useEffectEvent } from 'react';
import { getPlainAppParams } from '@/core/context/appParamsSelectors';
import { useAppSelector } from '@/core/store/hooks';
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
  const { urlLaunchParams } = useAppSelector(getPlainAppParams);
  // Read through an effect event, so a change of the launch params doesn't start the departure
  // again.
  const getStart = useEffectEvent(() => urlLaunchParams);
  useEffect(() => {
    if (!isWebAddress(ssoLoginUrl)) {
      fail();
      return;
    }
    // Both calls come before the replace, which unloads this page and its memory.
    fastUpdatePersistedData();
    noteDeparture(getStart());
    window.location.replace(ssoLoginUrl);
  }, [ssoLoginUrl]);
  return <LoginLoader label={t('global-user:loadingAuthPage')} loaderColor={mainColor} />;
};
