import { TurboModuleRegistry } from 'react-native';

/** What the messaging service knows an iPhone by: not the token that Apple gives. */
export const getMessagingToken = async (): Promise<string | undefined> => {
  // A build without the service's settings has none of its code.
  if (!TurboModuleRegistry.get('NativeRNFBTurboApp')) return undefined;
  const { getMessaging, getToken, registerDeviceForRemoteMessages } = await import(
    '@react-native-firebase/messaging'
  );
  const messaging = getMessaging();
  // `firebase.json` leaves this to the app: an organisation may do without push messages.
  await registerDeviceForRemoteMessages(messaging);
  return getToken(messaging);
};
