import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';

/** Lets pictures and recordings of the screen be taken, or not. */
export const setScreenCaptureAllowed = (isAllowed: boolean): Promise<void> =>
  isAllowed ? allowScreenCaptureAsync() : preventScreenCaptureAsync();
