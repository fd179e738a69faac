import { Platform } from 'react-native';
import getAppsInfos from '@/core/context/appInfoSelectors';
import type { AppState } from '@/core/store/state/AppState';

// Settings of the build: the app's pages in the stores, for organisations without pages of their own.
const DEFAULT_PAGES: Readonly<Record<string, string | undefined>> = {
  ios: process.env.EXPO_PUBLIC_DEFAULT_IOS_STORE_URL,
  android: process.env.EXPO_PUBLIC_DEFAULT_ANDROID_STORE_URL,
};

/** Where this app is updated. The browser always runs the newest. */
export const getStorePage = (state: AppState): string | undefined => {
  const platform = Platform.OS;
  if (platform !== 'ios' && platform !== 'android') return undefined;
  return getAppsInfos(state)?.[platform]?.storeUrl || DEFAULT_PAGES[platform];
};
