/** A browser can't keep anybody from taking pictures of the screen. */
export const setScreenCaptureAllowed = (_isAllowed: boolean): Promise<void> => Promise.resolve();
