/*
 * Narrows sections of product sheets to those that match a search text, in their given order.
 */
import type { SheetsOfCategory } from '@/core/model/tip/tipSections';
import { memo } from '@/helpers/memo';
import { matchSearchValue } from '@/i18n/searchHelpers';

/** By a product's name and by what stands on it. */
export const searchSheets = memo(
  (sections: readonly SheetsOfCategory[], searchText: string): readonly SheetsOfCategory[] =>
    sections.flatMap((section) => {
      const productSheets = section.productSheets.filter((obj) =>
        matchSearchValue({ obj, keyName: 'search', searchText }),
      );
      // An empty array adds nothing to flatMap, so sections without a match vanish.
      return productSheets.length ? [{ ...section, productSheets }] : [];
    }),
);
