import { lazy, useEffect } from 'react';
import { insist } from '@/helpers/insist';

const fetchSheet = () =>
  insist(() => import('./SelectMobileBottomSheet')).then((module) => ({
    default: module.SelectMobileBottomSheet,
  }));

/** The sheet's engine is large: it is a download of its own. */
export const SelectSheet = lazy(fetchSheet);

/** Fetches the sheet behind the field that opens it, so that it opens without a line too. */
export const useSelectSheetAhead = (): void => {
  useEffect(() => {
    void fetchSheet();
  }, []);
};
