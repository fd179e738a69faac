import { Linking } from 'react-native';

/** The address that opened the app, if one did. */
export const getInitialLink = (): Promise<string | null> => Linking.getInitialURL();

export const subscribeToLinks = (listener: (url: string) => void): (() => void) => {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
};

export const canOpenLink = (url: string): Promise<boolean> => Linking.canOpenURL(url);

/** Hands an address to the system. Rejects when nothing there takes it. */
export const openLink = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};
