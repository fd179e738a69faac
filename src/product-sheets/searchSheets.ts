/*
 * Narrows sections of product sheets to those that match a search text, remembering results
 * through memo.
 */
import type { SheetsOfCategory } from '@/model/tip/tipSections';
import { memo } from '@/store/helpers/memo';
import { matchSearchValue } from '@/store/helpers/searchHelpers';

/** By a product's name and by what stands on it. */
export const searchSheets = memo(
  (sections: readonly SheetsOfCategory[], searchText: string): readonly SheetsOfCategory[] =>
    sections.flatMap((section) => {
      const productSheets = section.productSheets.filter((obj) =>
        matchSearchValue({ obj, keyName: 'search', searchText }),
      );
      // A section without a match is dropped entirely; the others are copied, so the sections
      // passed in stay unchanged.
      return productSheets.length ? [{ ...section, productSheets }] : [];
    }),
);
