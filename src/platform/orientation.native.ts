/*
 * Holds the screen in upright portrait until `unlockOrientation` releases it; both reject when the
 * platform call does.
 */
import * as ScreenOrientation from 'expo-screen-orientation';

export const lockToPortrait = async (): Promise<void> => {
  await ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.PORTRAIT_UP);
};

export const unlockOrientation = async (): Promise<void> => {
  await ScreenOrientation.unlockAsync();
};
