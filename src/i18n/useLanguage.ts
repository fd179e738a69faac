import { useSyncExternalStore } from 'react';
import { getLanguage, subscribeToTranslations } from './translator';

/**
 * The language that the interface speaks, for texts that are worked out from figures: components keep those until what
 * they are made from changes.
 */
export const useLanguage = (): string =>
  useSyncExternalStore(subscribeToTranslations, getLanguage, getLanguage);
