/*
 * Compares the running version with the latest one known for this platform, and offers a button to
 * the store when it is behind. It draws nothing when the versions are equal, newer or unreadable.
 */
import { Platform } from 'react-native';
import getAppsInfos, { getCurrentAppVersion, getStoreUrl } from '@/core/context/appInfoSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { RoundedButton } from '@/design-system/base/RoundedButton';
import { DownloadSimpleIcon } from '@/design-system/icons/general/DownloadSimpleIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { openLink } from '@/platform/links/links';
import { Notice } from './Notice';
import { isOlderVersion } from './versions';

/** The store has a newer app than this one. */
export const NewAppVersionNotice = () => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const version = useAppSelector(getCurrentAppVersion);
  // The cast only satisfies the types. On a platform without an entry this is undefined, and
  // isOlderVersion then answers false.
  const latest = useAppSelector(getAppsInfos)?.[Platform.OS as 'ios' | 'android'];
  const storeUrl = useAppSelector((state) => getStoreUrl(state, Platform.OS === 'ios' ? 'ios' : 'android'));
  // Has to stay below the hooks, which React needs to run in the same order at each render.
  if (!isOlderVersion(version, latest?.version)) return null;
  return (
    <Notice
      Icon={DownloadSimpleIcon}
      text={t('global-user:newAppVersionAvailable')}
      color={mainColorText}
      background={mainColor}
    >
      <RoundedButton
        text={t('global-user:newAppVersionAvailableUpdateButton')}
        textColor={mainColor}
        bgColor={mainColorText}
        btnStyle={{ minWidth: 180, height: 44 }}
        onPress={() => {
          // "||" rather than "??", so an empty address also falls back to the configured one. If
          // the link can't be opened, the notice simply stays.
          openLink(latest?.storeUrl || storeUrl).catch(() => {});
        }}
      />
    </Notice>
  );
};
