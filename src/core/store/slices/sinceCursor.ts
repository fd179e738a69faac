import type { Iso } from '@/core/model/records/common';
import type { Cursor } from '@/core/store/state/common';
import type { AppAction } from '@/core/store/types';

/** The greater of two dates compared as texts. */
export const latestDate = (cursor: string | null, date: string | undefined): string | null =>
  date && (!cursor || date > cursor) ? date : cursor;

/** The list was asked for from its start: the answer names all there is. */
export const isWhole = ({ originalData }: AppAction): boolean =>
  Boolean(originalData && 'since' in originalData && !originalData.since);

/**
 * Where a list stands after an answer. Only a request for the list itself says from when on it asked
 * (`originalData.since`), and only its answer moves the cursor: one that brought a part of the list would pass over the
 * rest. So would changes in another language than the one in which the list was read: it is read anew then.
 */
export const moveCursor = <Field extends string>(
  { since, locale }: Cursor,
  answer: AppAction,
  records: readonly { readonly [Name in Field]?: Iso }[],
  dateField: Field,
): Cursor => {
  if (!answer.originalData || !('since' in answer.originalData)) return { since, locale };
  const newest = records.reduce((date, record) => latestDate(date, record[dateField]), since);
  if (!answer.originalData.since) return { since: newest, locale: answer.locale };
  const hasGoneOn = since !== null && locale === answer.locale;
  return { since: hasGoneOn ? newest : null, locale };
};
