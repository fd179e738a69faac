import type { AppState } from '@/core/store/state/AppState';
import { getAllowedLocale } from '@/i18n/i18nSetup';

/** The language that the user wants, as it was stored. The interface may not exist in it. */
export const getPreferedLocale = ({ appContextNatif }: AppState): string | undefined =>
  appContextNatif?.preferredLocale;

/** What the interface speaks when it does not know the preferred language. */
export const getFallbackLocale = ({ appContextNatif }: AppState): string | undefined =>
  getAllowedLocale(appContextNatif?.locale, { noDefault: true });

export const getInterfaceLocale = (state: AppState): string | undefined =>
  getAllowedLocale(getPreferedLocale(state), { noDefault: true }) ?? getFallbackLocale(state);

/** Codes come in several spellings: "pt-BR" is "pt-br". */
export const isUsingFallbackLocale = (state: AppState): boolean =>
  getPreferedLocale(state)?.toLowerCase() !== getInterfaceLocale(state)?.toLowerCase();
