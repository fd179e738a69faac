import { getDevicePushTokenAsync } from 'expo-notifications';

/** What the messaging service knows an Android phone by. */
export const getMessagingToken = async (): Promise<string | undefined> => {
  const { data } = await getDevicePushTokenAsync();
  return typeof data === 'string' ? data : undefined;
};
