/*
 * Puts the code reader on a page with an icon and a title. React Navigation can keep a screen
 * mounted beneath another, so the reader learns from the lost focus, not from unmounting, that it
 * is covered.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { isDrawerRoute } from '@/common/navigation/navigationService';
import { IconPanelPage } from '@/common/page/IconPanelPage';
import { TvlQrCodeIcon } from '@/design-system/icons/product/TvlQrCodeIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { CodeReader } from './CodeReader';

/** The page for codes. */
export default function Scanner() {
  const t = useTranslate();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  return (
    <IconPanelPage
      Icon={TvlQrCodeIcon}
      title={t('global-user:menu-bar.header.searchByCode')}
      showMenuButton={isDrawerRoute({ routeName: 'Scanner', navigation })}
    >
      <CodeReader isCovered={!isFocused} />
    </IconPanelPage>
  );
}
