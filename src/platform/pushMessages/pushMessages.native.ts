import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';
import { deviceStorage } from '@/platform/keyValueStore/keyValueStore';
import type { PushMessage, PushToken } from './types';

const HAS_ASKED = 'settings.hasAskedNotifPermission';
const CHANNEL = 'tavolen_channel';

const prepare = async (): Promise<void> => {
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

/** Asks whether the app may notify, once, and gives what the service reaches the device by. */
export const requestPushToken = async (): Promise<PushToken | undefined> => {
  await prepare();
  const { data, type } = await Notifications.getDevicePushTokenAsync();
  return typeof data === 'string' && data
    ? { token: data, type: type === 'ios' ? 'apns' : 'fcm' }
    : undefined;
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
