/*
 * Reads the references of a product sheet and joins them with its name into one lower-case text to
 * search in.
 */
import type { Tip } from '@/core/model/records/tips';
import type { ProductSheet } from '@/core/store/state/tips';

export const REFERENCE_TYPE = { QR: 'qr', BARCODE: 'barcode', TEXT: 'text' } as const;

export const getProductSheetReferences = (sheet: Tip | undefined): Tip['references'] => sheet?.references;

/**
 * A reference without a value becomes an empty text, so the positions still match the references.
 * A missing sheet gives an empty list.
 */
export const getProductSheetReferenceValues = (sheet: Tip | undefined): readonly string[] =>
  (getProductSheetReferences(sheet) ?? []).map(({ value }) => value ?? '');

/** A product is found by its name and by what stands on it. */
export const addSearchFieldToProductSheets = (
  sheets: readonly Tip[] | undefined,
): readonly ProductSheet[] | undefined =>
  sheets?.map((sheet) => ({
    ...sheet,
    search: `${sheet.notion?.name ?? ''}${getProductSheetReferenceValues(sheet).join('')}`.toLowerCase(),
  }));
