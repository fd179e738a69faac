import { useEffect } from 'react';
import { announce } from '@/design-system/accessibility/screenReader';
import { useTranslate } from '@/i18n/useTranslate';

/** Typing goes on: only where it pauses is the number worth hearing. */
const PAUSE = 700;

/** Reads aloud how much a search has found. Lists say by themselves that there is nothing. */
export const useSpokenResults = (searched: string, count: number): void => {
  const t = useTranslate();
  useEffect(() => {
    if (!searched.trim() || !count) return undefined;
    const timer = setTimeout(() => announce(`${t('global-user:search.results')}: ${count}`), PAUSE);
    return () => clearTimeout(timer);
  }, [searched, count, t]);
};
