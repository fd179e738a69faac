import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';
import { deviceStorage } from '@/platform/keyValueStore/keyValueStore';
import { getMessagingToken } from './messagingToken';
import type { PushMessage } from './types';

const HAS_ASKED = 'settings.hasAskedNotifPermission';
const CHANNEL = 'tavolen_channel';

const askOnce = async (): Promise<void> => {
  // Android asks for the permission only once there is a channel.
  if (Platform.OS === 'android')
    await Notifications.setNotificationChannelAsync(CHANNEL, {
      name: 'Tavolen',
      importance: Notifications.AndroidImportance.HIGH,
      enableLights: true,
      enableVibrate: true,
    });
  const { granted, canAskAgain } = await Notifications.getPermissionsAsync();
  if (granted || !canAskAgain || (await deviceStorage.getItem(HAS_ASKED)) === true) return;
  try {
    await Notifications.requestPermissionsAsync();
  } finally {
    // Whoever said no is not asked at every start.
    await deviceStorage.setItem(HAS_ASKED, 'true');
  }
};

/**
 * Gives what the service reaches the device by, and asks, once, whether the app may notify. A build that no message can
 * reach asks for nothing.
 */
export const requestPushToken = async (): Promise<string | undefined> => {
  const token = await getMessagingToken();
  // The service may know the device before the user has answered.
  if (token)
    askOnce().catch((error: unknown) => console.warn('Failed to request notification permission', error));
  return token;
};

const read = ({ request: { content, trigger } }: Notifications.Notification): PushMessage => {
  const isPush = trigger && 'type' in trigger && trigger.type === 'push';
  const remote = isPush && 'remoteMessage' in trigger ? trigger.remoteMessage?.data : undefined;
  const payload = isPush && 'payload' in trigger ? trigger.payload : undefined;
  return {
    title: content.title ?? undefined,
    body: content.body ?? undefined,
    data: { ...payload, ...remote, ...content.data },
  };
};

/** The message that opened the app counts too. Each is told once. */
export const onPushMessageOpened = (listener: (message: PushMessage) => void): (() => void) => {
  Notifications.setNotificationHandler({
    handleNotification: async ({ request: { content } }) => {
      const hasText = Boolean(content.title || content.body);
      return {
        shouldShowBanner: hasText,
        shouldShowList: hasText,
        shouldPlaySound: hasText,
        shouldSetBadge: false,
      };
    },
  });
  const open = ({ notification }: Notifications.NotificationResponse): void => {
    Notifications.clearLastNotificationResponse();
    listener(read(notification));
  };
  const last = Notifications.getLastNotificationResponse();
  if (last) open(last);
  const subscription = Notifications.addNotificationResponseReceivedListener(open);
  return () => subscription.remove();
};

export const setBadgeCount = (count: number): void => {
  // Not every launcher has badges.
  Notifications.setBadgeCountAsync(count).catch(() => {});
};
