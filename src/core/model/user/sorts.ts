/*
 * Sorts records by the text of a field chosen by the caller, either into a list or into a map that
 * keeps its keys. Both ways compare through alphabeticStringComparator and leave the given
 * collection as it was.
 */
import { Map, OrderedMap } from 'immutable';
import { memo } from '@/helpers/memo';
import { alphabeticStringComparator } from '@/i18n/comparators';
import { type Collection, listOf } from '../collections';

/**
 * A missing field reads as empty text and other values are turned into text, so records of mixed
 * shape can be compared.
 */
const readText = (record: object, field: string): string =>
  String((record as Readonly<Record<string, unknown>>)[field] ?? '');

/**
 * The cast restores the item type, which the memoised function knows only as object.
 */
export const sortIterableByAlphabeticalOrder = memo(
  (collection: Collection<object> | undefined, field: string): readonly object[] =>
    [...listOf(collection)].sort((one, other) =>
      alphabeticStringComparator({ string1: readText(one, field), string2: readText(other, field) }),
    ),
) as <Item extends object>(collection: Collection<Item> | undefined, field: string) => readonly Item[];

/**
 * An OrderedMap is needed because a plain Map doesn't keep a sorted order. Without a direction it
 * sorts ascending.
 */
export const sortMapAlphabeticallyByField = memo(
  (collection: Map<string, object> | undefined, field: string, direction?: 1 | -1) =>
    OrderedMap(collection ?? Map<string, object>()).sort((one, other) =>
      alphabeticStringComparator({
        string1: readText(one, field),
        string2: readText(other, field),
        sortDirection: (direction ?? 1) === 1 ? 'ASC' : 'DESC',
      }),
    ),
);
