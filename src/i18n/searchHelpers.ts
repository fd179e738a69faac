import type { Map } from 'immutable';
import { memo } from '../helpers/memo';
import { getTranslations, type TranslationEntry } from './i18nText';

/** All but a single blank. Most texts have none of it, and nothing is replaced. */
const UNCLEAN = /\s{2,}|[^\S ]/g;

/** A text without blanks at its ends and with single ones inside. */
export const cleanText = (text: unknown): string =>
  typeof text === 'string' ? text.trim().replace(UNCLEAN, ' ') : '';

/** The same text is looked for in thousands of titles. */
const toNeedle = memo((searchText: string): string => cleanText(searchText).toLowerCase());

const contains = (value: unknown, searchText: string): boolean =>
  cleanText(value).toLowerCase().includes(toNeedle(searchText));

export const searchEqual = (value: unknown, searchText: string | undefined): boolean =>
  !searchText || contains(value, searchText);

export const searchEqualLangMatch = (
  translations: readonly TranslationEntry[] | undefined,
  searchText: string | undefined,
): boolean =>
  Boolean(searchText) &&
  (translations ?? []).some(({ value }) => typeof value === 'string' && contains(value, searchText ?? ''));

export const searchEqualLangMatchMemoized = memo(searchEqualLangMatch);

interface FieldSearch {
  readonly obj: object | undefined;
  readonly keyName: string;
  readonly searchText: string | undefined;
  /** Searched when the record has no field `keyName` at all. */
  readonly alternativeKeyName?: string;
}

const readField = (record: object, name: string): unknown =>
  (record as Readonly<Record<string, unknown>>)[name];

/** Does a record's field hold the text, in its own language or in a translation? */
export const matchSearchValue = ({ obj, keyName, searchText, alternativeKeyName }: FieldSearch): boolean => {
  if (!searchText) return true;
  if (!obj) return false;
  const field = alternativeKeyName && !Object.hasOwn(obj, keyName) ? alternativeKeyName : keyName;
  return (
    searchEqual(readField(obj, field), searchText) ||
    searchEqualLangMatch(getTranslations(obj, field), searchText)
  );
};

export const matchSearchValueMultiFields = ({
  obj,
  keyNames,
  searchText,
}: Pick<FieldSearch, 'obj' | 'searchText'> & { readonly keyNames?: readonly string[] }): boolean =>
  (keyNames ?? []).some((keyName) => matchSearchValue({ obj, keyName, searchText }));

/** For the options of a select: an empty field gives way to the other one. */
export const matchSearchValueInOptions = ({
  obj,
  keyName,
  searchText,
  alternativeKeyName,
}: FieldSearch): boolean => {
  if (!searchText) return true;
  if (!obj) return false;
  const value = readField(obj, keyName) || (alternativeKeyName && readField(obj, alternativeKeyName));
  return searchEqual(value, searchText);
};

export const matchSearchValueMemoized = memo(
  (
    obj: object | undefined,
    searchText: string | undefined,
    keyName: string,
    alternativeKeyName?: string,
  ): boolean => matchSearchValue({ obj, searchText, keyName, alternativeKeyName }),
  { length: 4 },
);

export const filterPersistentMap = memo(
  <Item extends object>(
    collection: Map<string, Item>,
    keyName: string,
    searchText: string | undefined,
  ): Map<string, Item> =>
    searchText ? collection.filter((obj) => matchSearchValue({ obj, keyName, searchText })) : collection,
) as <Item extends object>(
  collection: Map<string, Item>,
  keyName: string,
  searchText: string | undefined,
) => Map<string, Item>;
