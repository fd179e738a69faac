/** The languages that the user has chosen in the browser, the dearest first ("fr-CH", "en"). */
export const getDeviceLanguages = (): readonly string[] => navigator.languages ?? [navigator.language];

/** Each browser takes the name that it knows. */
const MATCH_PARENT = ['-webkit-match-parent', 'match-parent'];

/**
 * Browsers put Arabic words at the right of their place by themselves, away from the icon or the bar that they belong
 * to: most rows run the same way in every language. So texts begin where the row begins that they stand in, whatever
 * they are written in, and buttons hand that on.
 */
const keepWordsInPlace = (): void => {
  const sheet = (document.getElementById('react-native-stylesheet') as HTMLStyleElement | null)?.sheet;
  for (const rule of sheet?.cssRules ?? [])
    if (rule instanceof CSSStyleRule && rule.selectorText.startsWith('.css-')) {
      if (rule.style.textAlign === 'start') for (const name of MATCH_PARENT) rule.style.textAlign = name;
      else if (rule.style.display === 'flex') rule.style.textAlign = 'inherit';
    }
};

/** Tells screen readers and the browser's own translation what the page is written in. */
export const setPageLanguage = (code: string): void => {
  document.documentElement.lang = code;
  if (code === 'ar') keepWordsInPlace();
};
