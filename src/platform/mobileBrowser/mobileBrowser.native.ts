/** The app itself is no browser. */
export const getMobileBrowser = (): 'android' | 'ios' | undefined => undefined;
