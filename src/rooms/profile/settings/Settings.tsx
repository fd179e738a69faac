/*
 * Lays out the settings screen as a header over one scrolling column of cards, with the ways out
 * of the account near its end. Answers from the store decide which of the optional cards are
 * mounted at all. The cards are given no data from here, so a card can be moved or made
 * conditional without touching the others.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isDrawerRoute } from '@/common/navigation/navigationService';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { PageHeader } from '@/common/page/PageHeader';
import { DisconnectButton } from '@/common/session/DisconnectButton';
import { canUseSharedDevice, getIsTrackingDisabled } from '@/core/context/configuration/devices';
import { getDesign } from '@/core/context/design/designSelectors';
import { isDebugUser } from '@/core/model/user/debugUsers';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { AccessibilitySettings } from './AccessibilitySettings';
import { AnalyticSettings, LegalsLink, SharedDeviceSelect, SignedInUserCard } from './AccountCards';
import { CrashButton } from './CrashButton';
import { DeleteAccountButton } from './DeleteAccountButton';
import { DesignSelect } from './DesignSelect';
import { LocalSelectionCard } from './LocalSelectionCard';
import { NotificationSettings } from './NotificationSettings';
import { OfflineCards } from './OfflineCards';
import { SynchronisationState } from './SynchronisationState';

/** What the user can decide about the app and the account, and the way out. */
export default function Settings() {
  const t = useTranslate();
  const navigation = useNavigation();
  // Decides about the menu button in the header: it is shown where this screen is itself a route
  // of the drawer.
  const isFirst = isDrawerRoute({ routeName: 'Settings', navigation });
  const design = useAppSelector(getDesign);
  // With a single design there is nothing to choose: a size of 0 or 1 hides the select, 2 shows
  // it. The selector returns the comparison and not the collection, so a change from 2 to 3
  // designs gives the same answer and no reason to render.
  const hasSeveralDesigns = useAppSelector(({ memberDesign }) => memberDesign.allDesigns.size > 1);
  const mayShareDevice = useAppSelector(canUseSharedDevice);
  const isDebugged = useAppSelector(({ userProfile }) => isDebugUser(userProfile));
  // Read as a prohibition and negated below: where tracking is disabled, the choice about
  // analytics isn't offered either.
  const isTrackingDisabled = useAppSelector(getIsTrackingDisabled);
  return (
    <View style={styles.page}>
      <PageHeader title={t('global-user:header.settings')} showMenuButton={isFirst} />
      <DesktopLayout>
        <ScrollView bounces={false} contentContainerStyle={styles.content}>
          <SignedInUserCard />
          <AccessibilitySettings />
          <LocalSelectionCard />
          <NotificationSettings />
          {hasSeveralDesigns && <DesignSelect />}
          <OfflineCards />
          {mayShareDevice && <SharedDeviceSelect />}
          {!isTrackingDisabled && <AnalyticSettings />}
          <LegalsLink />
          {isDebugged && <CrashButton />}
          <View style={styles.actions}>
            <DisconnectButton variant="secondary-default" />
            {design.isSelfAccountDisablingEnabled && <DeleteAccountButton />}
          </View>
          <SynchronisationState />
        </ScrollView>
      </DesktopLayout>
    </View>
  );
}

/**
 * The column fills a narrow screen and stops growing at 630: in 1000 of room it leaves 185 free on
 * either side, and its padding leaves the cards 598.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  content: { width: '100%', maxWidth: 630, alignSelf: 'center', gap: 12, padding: 16 },
  actions: { alignItems: 'center', gap: 8, marginVertical: 12 },
});
