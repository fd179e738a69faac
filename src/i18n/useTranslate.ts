import { useSyncExternalStore } from 'react';
import { getTranslate, subscribeToTranslations, type Translate } from './translator';

/** `const t = useTranslate()`, then `t('global-user:login.connect')`. */
export const useTranslate = (): Translate =>
  useSyncExternalStore(subscribeToTranslations, getTranslate, getTranslate);
