import { Linking } from 'react-native';
import { isSafeAddress, refuseUnsafe } from './safeAddress';

/** The address that opened the app, if one did. */
export const getInitialLink = async (): Promise<string | null> => (await Linking.getInitialURL()) ?? null;

export const subscribeToLinks = (listener: (url: string) => void): (() => void) => {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
};

export const canOpenLink = async (url: string): Promise<boolean> =>
  isSafeAddress(url) && Linking.canOpenURL(url);

/** Hands an address to the system. Rejects when it is unsafe, or when nothing there takes it. */
export const openLink = async (url: string): Promise<void> => {
  refuseUnsafe(url);
  await Linking.openURL(url);
};
