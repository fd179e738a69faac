/** The languages that the user has chosen in the browser, the dearest first ("fr-CH", "en"). */
export const getDeviceLanguages = (): readonly string[] => navigator.languages ?? [navigator.language];
