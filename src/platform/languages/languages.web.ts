/** The languages that the user has chosen in the browser, the dearest first ("fr-CH", "en"). */
export const getDeviceLanguages = (): readonly string[] => navigator.languages ?? [navigator.language];

/**
 * Browsers put Arabic words at the right of their place by themselves, away from the icon or the bar that they belong
 * to: rows run the same way in every language. A text that follows its language says so in its own style.
 */
const WORDS_IN_PLACE = '[dir="auto"]:not([class*="r-textAlign-"], input, textarea) { text-align: left }';

/** Tells screen readers and the browser's own translation what the page is written in. */
export const setPageLanguage = (code: string): void => {
  document.documentElement.lang = code;
  if (code !== 'ar' || document.getElementById('words-in-place')) return;
  const style = document.createElement('style');
  style.id = 'words-in-place';
  style.textContent = WORDS_IN_PLACE;
  document.head.append(style);
};
