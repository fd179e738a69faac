/** The languages that the user has chosen in the browser, the dearest first ("fr-CH", "en"). */
export const getDeviceLanguages = (): readonly string[] => navigator.languages ?? [navigator.language];

/** Tells screen readers and the browser's own translation what the page is written in. */
export const setPageLanguage = (code: string): void => {
  document.documentElement.lang = code;
};
