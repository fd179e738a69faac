/** The languages that the user has chosen in the browser, the dearest first ("fr-CH", "en"). */
export const getDeviceLanguages = (): readonly string[] => navigator.languages ?? [navigator.language];

/**
 * Browsers put Arabic words at the right of their place by themselves, away from the icon or the bar that they belong
 * to: rows run the same way in every language. So the style that all texts begin with says "left" in place of "start";
 * a text that follows its language has a style of its own.
 */
const keepWordsInPlace = (): void => {
  const sheet = (document.getElementById('react-native-stylesheet') as HTMLStyleElement | null)?.sheet;
  for (const rule of sheet?.cssRules ?? [])
    if (
      rule instanceof CSSStyleRule &&
      rule.selectorText.startsWith('.css-') &&
      rule.style.textAlign === 'start'
    )
      rule.style.textAlign = 'left';
};

/** Tells screen readers and the browser's own translation what the page is written in. */
export const setPageLanguage = (code: string): void => {
  document.documentElement.lang = code;
  if (code === 'ar') keepWordsInPlace();
};
