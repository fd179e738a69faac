/*
 * The page with the user's notification history. The outer component gives header and layout, the
 * inner one reads the sorted list from the store, has it refreshed and renders the rows. Rows are
 * marked as read not when they appear but when the user stops looking, by leaving the page,
 * opening the side menu over it or unmounting it. A press on a row is passed on to the code that
 * opens its target.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { isDrawerRoute } from '@/common/navigation/navigationService';
import { useIsSideMenuOpen } from '@/common/navigation/navigators/sideMenu';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { EmptyList } from '@/common/page/messages/EmptyList';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { PageHeader } from '@/common/page/PageHeader';
import { useRefreshes } from '@/common/page/useRefreshes';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { refreshDiscussionWatchers } from '@/core/learner-api/discussions/watchers';
import { fetchUserNotifications, markAsRead } from '@/core/learner-api/notifications/requests';
import { getUserNotificationsSortByDate } from '@/core/model/user/notificationSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ChatsCircleIcon } from '@/design-system/icons/general/ChatsCircleIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { NotificationItem } from './NotificationItem';
import { openHistoryItem } from './openHistoryItem';

const NotificationInner = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const design = useAppSelector(getDesign);
  const isWide = useAppSelector(isDesktop);
  const notifications = useAppSelector(getUserNotificationsSortByDate);
  const isFocused = useIsFocused();
  // The side menu's hook stands first on purpose. With the operands swapped, the && would skip it
  // while the page is out of focus, and React needs the same hooks on every render.
  const isLookedAt = !useIsSideMenuOpen() && isFocused;
  const refreshing = useRefreshes('notifications', '', () => [fetchUserNotifications()]);

  useEffect(() => {
    // The bells in the rows read their state from the store, so it is brought up to date when the
    // list mounts. A failure is only reported, and the list stays usable.
    dispatch(refreshDiscussionWatchers()).subscribe({ error: captureException });
  }, [dispatch]);

  // Runs from the cleanup of the effect below, and as an effect event it sees the list of the
  // latest render. If two unseen items were there at first and a third came in meanwhile, all
  // three are marked.
  const markShown = useEffectEvent(() => {
    // One request goes out for each unseen item, so a failure leaves the others unharmed. Items
    // already seen cost nothing.
    for (const { _id, seen } of notifications)
      if (!seen) dispatch(markAsRead(_id)).subscribe({ error: captureException });
  });
  // What is new stays marked while it is looked at. The service may have more, which nobody has seen.
  useEffect(() => (isLookedAt ? () => markShown() : undefined), [isLookedAt]);

  return (
    <FlatList
      data={notifications}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item }) => (
        <NotificationItem
          notif={item}
          design={design}
          onPress={(notif) => dispatch(openHistoryItem(notif))}
        />
      )}
      style={isWide ? styles.card : styles.list}
      contentContainerStyle={styles.content}
      ListEmptyComponent={
        <EmptyList refreshing={refreshing}>
          <ListMessage Icon={ChatsCircleIcon} title={t('global-user:menu-bar.forum.empty')} />
        </EmptyList>
      }
    />
  );
};

/** What the user was told, newest first. */
export default function NotificationsList() {
  const t = useTranslate();
  // Needed to find out whether this page was reached as a route of the drawer, in which case the
  // header shows the menu button.
  const navigation = useNavigation();
  return (
    <View style={styles.page}>
      <PageHeader
        title={t('global-user:header.forum')}
        showMenuButton={isDrawerRoute({ routeName: 'NotificationsList', navigation })}
      />
      <DesktopLayout>
        <NotificationInner />
      </DesktopLayout>
    </View>
  );
}

/**
 * On wide screens the card grows only as tall as its rows, while the plain list fills the page.
 * The content's flexGrow lets the message for an empty list use the height there is.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { flex: 1, backgroundColor: 'white' },
  card: {
    flexGrow: 0,
    marginVertical: 30,
    marginHorizontal: 2,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  content: { flexGrow: 1 },
});
