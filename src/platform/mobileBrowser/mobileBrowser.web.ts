/** The phone or tablet that the browser runs on, if it is one that has an app store. */
export const getMobileBrowser = (): 'android' | 'ios' | undefined => {
  const { userAgent, maxTouchPoints } = navigator;
  if (/Android/i.test(userAgent)) return 'android';
  // A tablet may say that it is a computer; no such computer has a touch screen.
  const isTablet = /Macintosh/.test(userAgent) && maxTouchPoints > 1;
  return isTablet || /iPhone|iPad|iPod/.test(userAgent) ? 'ios' : undefined;
};
