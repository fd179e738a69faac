import { getLocales } from 'expo-localization';

/** The languages that the user has chosen on the device, the dearest first ("fr-CH", "en"). */
export const getDeviceLanguages = (): readonly string[] => getLocales().map((locale) => locale.languageTag);

/** A phone app has no page: screen readers go by the device. */
export const setPageLanguage = (_code: string): void => {};
