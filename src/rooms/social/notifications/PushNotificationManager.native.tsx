/*
 * Links the device's push messages to the app while it is mounted. It sends the device's token to
 * the service, keeps the number on the app's badge equal to the unread count, and opens the target
 * of a pressed message. When that target has to be fetched first, a dialog covers the screen until
 * the search ends or the user closes it.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Subscription } from 'rxjs';
import { CloseButton } from '@/common/page/CloseButton';
import { doNotUseFirebase } from '@/core/context/configuration/memberConfig';
import { getMainColor } from '@/core/context/design/designSelectors';
import { saveFcmToken } from '@/core/learner-api/notifications/requests';
import { getUnreadNotificationsUserHistoryNumber } from '@/core/model/user/notificationSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { leaveOpenLayers } from '@/design-system/accessibility/openLayers';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { onPushMessageOpened, requestPushToken, setBadgeCount } from '@/platform/pushMessages/pushMessages';
import { afterInteractions } from '@/platform/scheduler/scheduler';
import { handleNotificationOpen } from './pushRouting';

/**
 * A token that couldn't be saved is let go in silence. The handler is still needed, since RxJS
 * throws an error that nobody handles.
 */
const ignore = (): void => {};

/** Tells the service where to reach the user, and opens what a pressed message is about. */
export const PushNotificationManager = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // When set, no token is asked for and no message listened to. The badge goes on following the
  // unread count.
  const isRefused = useAppSelector(doNotUseFirebase);
  const nbUnread = useAppSelector(getUnreadNotificationsUserHistoryNumber);
  // The search under way, if there is one. Its presence alone decides whether the dialog shows.
  const [search, setSearch] = useState<Subscription>();

  useEffect(() => setBadgeCount(nbUnread), [nbUnread]);
  // Who signs out takes their number along.
  useEffect(() => () => setBadgeCount(0), []);

  useEffect(() => {
    if (isRefused) return undefined;
    requestPushToken().then(
      (token) => token && dispatch(saveFcmToken(token)).subscribe({ error: ignore }),
      (error: unknown) => console.warn('Failed to request notification token', error),
    );
    // Several messages may be waiting for their turn, so the way to cancel each is kept until the
    // cleanup.
    const stops = new Set<() => void>();
    const stopListening = onPushMessageOpened((message) => {
      // The screens must stand before another one opens on them.
      stops.add(
        afterInteractions(() => {
          leaveOpenLayers();
          const started = dispatch(handleNotificationOpen(message));
          // A target the device already holds is opened during the dispatch, so its subscription
          // comes back closed. Showing the dialog for it would only make it flash.
          if (!started || started.closed) return;
          setSearch(started);
          // This runs however the search ends: found, failed or unsubscribed. The close button
          // therefore only has to unsubscribe, which also keeps the target from opening later.
          started.add(() => setSearch(undefined));
        }),
      );
    });
    return () => {
      // Listening stops first, so that no new message joins the set while the waiting ones are
      // being cancelled.
      stopListening();
      for (const stop of stops) stop();
    };
  }, [dispatch, isRefused]);

  if (!search) return null;
  return (
    <GlobalPortal>
      <View role="dialog" aria-modal style={styles.layer}>
        <View style={styles.card}>
          <ActivityIndicator size="large" color={mainColor} />
          <Text style={styles.text}>{t('global-user:notifications.loadingStart')}</Text>
          <CloseButton onPress={() => search.unsubscribe()} style={styles.close} />
        </View>
      </View>
    </GlobalPortal>
  );
};

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  card: {
    minWidth: 220,
    alignItems: 'center',
    gap: 14,
    padding: 28,
    borderRadius: Tokens.radius.md,
    backgroundColor: 'white',
  },
  text: { ...Look.type.text, color: Look.color.text },
  close: { position: 'absolute', top: 4, right: 4 },
});
