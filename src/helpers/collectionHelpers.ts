/*
 * Helpers that look up, filter, convert and reorder lists and maps without changing what they are
 * given. Missing input is mostly accepted and treated as empty. Several give back a shared empty
 * value or the very list they got when there is nothing to do, so that a comparison by identity
 * sees no change. `Map` is Immutable's here, not the built-in one. The variants ending in `Memo`
 * wrap the same functions in `memo`.
 */
import { Map, OrderedMap } from 'immutable';
import { memo } from './memo';

type Key = string;
type Fields = Readonly<Record<string, unknown>>;

/**
 * One empty value of each kind for all callers; the casts below are sound because it holds no
 * entries.
 */
const EMPTY_MAP: Map<Key, never> = Map();
const EMPTY_ORDERED_MAP: OrderedMap<Key, never> = OrderedMap();
const EMPTY_LIST: readonly never[] = [];

export const emptyMap = <Value>(): Map<Key, Value> => EMPTY_MAP as Map<Key, Value>;
export const emptyList = <Item>(): readonly Item[] => EMPTY_LIST;

/**
 * A missing item gives `undefined` instead of throwing.
 */
const readField = (item: unknown, field: string): unknown => (item as Fields | undefined)?.[field];

/** Records by one of their fields; of two with the same value the later one stays. */
export const indexBy = <Item>(items: readonly Item[] | undefined, field?: string): Map<Key, Item> =>
  Map((items ?? []).map((item) => [String(field ? readField(item, field) : item), item] as const));

/** The same in the order of the list. */
export const indexedMapByValue = <Item>(
  items: readonly Item[] | undefined,
  field: string,
): OrderedMap<Key, Item> =>
  items?.length
    ? OrderedMap(items.map((item) => [String(readField(item, field)), item] as const))
    : (EMPTY_ORDERED_MAP as OrderedMap<Key, Item>);

export const indexedMapByValueMemo = memo(indexedMapByValue) as typeof indexedMapByValue;

/**
 * Items without the field all fall under the key "undefined", where the last one stays.
 */
export const createMapByIdFromArray = <Item>(
  items: readonly Item[] | undefined,
  field = '_id',
): Map<Key, Item> => indexBy(items, field);

/** A field's values, without the empty ones. */
export const extractValuesByKey = <Value = string>(
  items: readonly unknown[] | undefined,
  field: string,
): readonly Value[] => {
  // Drops every falsy value, so 0 and `false` go as well as empty strings.
  const values = (items ?? []).map((item) => readField(item, field)).filter(Boolean) as readonly Value[];
  return values.length ? values : EMPTY_LIST;
};

export const extractValuesByKeyMemo = memo(extractValuesByKey) as typeof extractValuesByKey;

/** One entry for each id, also for those that the map lacks. */
export const filterIndexedMapByIds = <Value>(
  map: Map<Key, Value>,
  ids: readonly Key[] | undefined,
): Map<Key, Value | undefined> =>
  ids?.length ? Map(ids.filter(Boolean).map((id) => [id, map.get(id)] as const)) : emptyMap();

export const filterIndexedMapByIdsMemo = memo(filterIndexedMapByIds) as typeof filterIndexedMapByIds;

export const filterMapKeys = <Value>(
  map: Map<Key, Value> | undefined,
  keys: readonly Key[] | undefined,
): Map<Key, Value> => {
  if (!map || map.isEmpty()) return emptyMap();
  // No keys means no filter: the whole map comes back. `filterIndexedMapByIds` does the opposite
  // and gives an empty map when there are no ids.
  if (!keys?.length) return map;
  const kept = new Set(keys);
  return map.filter((_value, key) => kept.has(key));
};

export const findMatchingIdInIterable = <Item extends { readonly _id?: string }>({
  iterable,
  id,
}: {
  readonly iterable: Iterable<Item> | undefined;
  readonly id: string | undefined;
}): Item | undefined => {
  // Without this, a missing id would match the first item that has no `_id`.
  if (!id) return undefined;
  for (const item of iterable ?? []) if (item._id === id) return item;
  return undefined;
};

/**
 * True as soon as one id leads to a truthy value; an entry that holds 0 or `undefined` doesn't
 * count.
 */
export const matchIdListInIndexedObject = ({
  indexedObject,
  idList,
}: {
  readonly indexedObject: Map<Key, unknown> | undefined;
  readonly idList: readonly Key[] | undefined;
}): boolean => (idList ?? []).some((id) => Boolean(id && indexedObject?.get(id)));

/**
 * Counts places in the list, not distinct values: `a, a, b` against a set of `a` gives 2. A
 * missing item is looked up as an empty string.
 */
export const getNbrOfListStringInSet = ({
  list,
  set,
}: {
  readonly list: readonly (string | undefined)[] | undefined;
  readonly set: ReadonlySet<string> | undefined;
}): number => (set ? (list ?? []).filter((item = '') => set.has(item)).length : 0);

export const toList = <Item>(items: Iterable<Item> | Map<Key, Item> | undefined): readonly Item[] => {
  if (!items) return EMPTY_LIST;
  // Iterating an Immutable map yields pairs of key and value, hence `values()`. The result is a
  // new array on every call, unless `items` is missing.
  return Map.isMap(items) ? [...(items as Map<Key, Item>).values()] : [...(items as Iterable<Item>)];
};

export const getListToSet = memo(
  <Item>(list: readonly Item[] | undefined): ReadonlySet<Item> => new Set(list),
) as <Item>(list: readonly Item[] | undefined) => ReadonlySet<Item>;

export const getMapByIdToSet = memo(
  (map: Map<Key, unknown> | undefined): ReadonlySet<Key> => new Set(map?.keys()),
);

/**
 * Removes the first occurrence only: `a, b, a` without `a` is `b, a`. An item that isn't there
 * gives back the same list.
 */
export const findAndRemoveItemFromList = <Item>(list: readonly Item[], item: Item): readonly Item[] => {
  const position = list.indexOf(item);
  return position < 0 ? list : list.filter((_other, index) => index !== position);
};

/** Puts one item right behind another, or right before it. */
export const changeTwoItemsPlaces = <Item>({
  list,
  item1Key,
  item2Key,
  key = '_id',
  switchMode = 'after',
}: {
  readonly list: readonly Item[];
  readonly item1Key: unknown;
  readonly item2Key: unknown;
  readonly key?: string;
  readonly switchMode?: 'after' | 'before';
}): readonly Item[] => {
  const moved = list.find((item) => readField(item, key) === item1Key);
  if (item1Key === item2Key || !moved) return list;
  // The target is looked up after the item is taken out, so its index already fits the shortened
  // list. Moving `a` behind `c` in `a, b, c, d` leaves `b, c, d` with the target at 1; the item
  // goes in at 2, giving `b, c, a, d`.
  const others = list.filter((item) => item !== moved);
  const target = others.findIndex((item) => readField(item, key) === item2Key);
  // An unknown target leaves the list as it was, so the moved item isn't lost.
  if (target < 0) return list;
  const place = switchMode === 'after' ? target + 1 : target;
  return [...others.slice(0, place), moved, ...others.slice(place)];
};

/** Shuffles so that the same seed always gives the same order. */
export const sortListRandomSeed = memo(
  <Item>(list: readonly Item[] | undefined, seed: number): readonly Item[] | undefined => {
    // Each item's number is made from the one before, so the result depends on the incoming order
    // as well as the seed. Seed 0 shuffles nothing: the sine stays 0, all sort keys are equal, and
    // the sort is stable.
    let running = seed;
    return list
      ?.map((item) => {
        running = 10_000 * Math.sin(running);
        // The part after the decimal point, from 0 up to but not including 1, also for negative
        // numbers. Seed 1 gives about 8414.71 and so a first key of about 0.71.
        return { item, sortKey: running - Math.floor(running) };
      })
      .sort((a, b) => a.sortKey - b.sortKey)
      .map(({ item }) => item);
  },
) as <List extends readonly unknown[] | undefined>(list: List, seed: number) => List;
