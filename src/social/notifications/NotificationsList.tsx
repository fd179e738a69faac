/*
 * Shows the user's notification history as a page with a header and a list. Mounting the list
 * requests the notifications and the discussion watchers; what is drawn comes from the store
 * through selectors, not from the answers directly. Pressing an item dispatches its opening, and
 * leaving the screen marks everything as read.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { isDesktop } from '@/app/context/appContextSelectors';
import { isDrawerRoute } from '@/app/navigation/navigationService';
import { DesktopLayout } from '@/app/page/DesktopLayout';
import { PageHeader } from '@/app/page/PageHeader';
import { ListMessage } from '@/catalog/lists/ListMessage';
import { getDesign } from '@/design-system/design/designSelectors';
import { ChatsCircleIcon } from '@/design-system/icons/general/ChatsCircleIcon';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { fetchDiscussionWatchers } from '@/social/discussions/watchers';
import { fetchUserNotifications, markAllNotificationsAsRead } from '@/social/notificationRequests';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { NotificationItem } from './NotificationItem';
import { getUserNotificationsSortByDate } from './notificationSelectors';
import { openHistoryItem } from './openHistoryItem';

const NotificationInner = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const design = useAppSelector(getDesign);
  const isWide = useAppSelector(isDesktop);
  const notifications = useAppSelector(getUserNotificationsSortByDate);
  // Matters only while the list is empty: a spinner then stands where the empty message would.
  // Items already in the store stay visible during a new fetch.
  const isLoading = useAppSelector(({ userNotifications }) => userNotifications.status === 'loading');

  // The two requests run independently, so one failing does not stop the other. Failures are
  // reported and the user sees no message about them.
  useEffect(() => {
    dispatch(fetchUserNotifications()).subscribe({ error: captureException });
    dispatch(fetchDiscussionWatchers()).subscribe({ error: captureException });
  }, [dispatch]);

  // What is new stays marked while it is looked at.
  useFocusEffect(
    useCallback(
      () => () => {
        // This is the cleanup of an effect that does nothing on focus, so it runs when the screen
        // loses the focus or is unmounted. Without useCallback it would run after each render too,
        // and mark things as read while they are still being looked at.
        dispatch(markAllNotificationsAsRead()).subscribe({ error: captureException });
      },
      [dispatch],
    ),
  );

  // On desktop the list is a card, elsewhere it fills the page. Items are told apart by _id, which
  // therefore has to be unique.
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
        isLoading ? (
          <ActivityIndicator size="large" color={design.mainColor} style={styles.loader} />
        ) : (
          <ListMessage Icon={ChatsCircleIcon} title={t('global-user:menu-bar.forum.empty')} />
        )
      }
    />
  );
};

/** What the user was told, newest first. */
export default function NotificationsList() {
  // The page itself only sets the frame, and the menu button depends on whether this screen is a
  // route of the drawer.
  const t = useTranslate();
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
 * The card does not grow, so a short list stays a short card. The content does grow, which gives
 * the spinner and the empty message the room the list has.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { flex: 1, backgroundColor: 'white' },
  card: {
    flexGrow: 0,
    marginVertical: 30,
    marginHorizontal: 2,
    borderRadius: 14,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  content: { flexGrow: 1 },
  loader: { flexGrow: 1, padding: 40 },
});
