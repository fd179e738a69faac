import type { Map } from 'immutable';
import type { Id } from './records/common';

/** Records as the state holds them, or as a plain list of some of them. */
export type Collection<Item> = Map<Id, Item> | readonly Item[];

type Test<Item> = (item: Item) => boolean;

export const listOf = <Item>(items: Collection<Item> | null | undefined): readonly Item[] => {
  if (!items) return [];
  return Array.isArray(items) ? items : [...(items as Map<Id, Item>).values()];
};

/** So many stand in the order in which they came, which taking one out would change. */
const IN_ORDER = 8;

/** Most tests leave out few: taking those out costs less than building a map of thousands anew. */
const filterMap = <Item>(items: Map<Id, Item>, test: Test<Item>): Map<Id, Item> => {
  const failed = new Set<Id>();
  for (const [id, item] of items) if (!test(item)) failed.add(id);
  return items.size > IN_ORDER && failed.size * 2 < items.size
    ? items.deleteAll(failed)
    : items.filterNot((_item, id) => failed.has(id));
};

/** Keeps the kind of collection and its order. */
export const filterItems = <Item, Items extends Collection<Item>>(items: Items, test: Test<Item>): Items =>
  (Array.isArray(items)
    ? items.filter((item) => test(item))
    : filterMap(items as Map<Id, Item>, test)) as unknown as Items;

export const countItems = (items: Collection<unknown> | null | undefined): number => {
  if (!items) return 0;
  return Array.isArray(items) ? items.length : (items as Map<Id, unknown>).size;
};

export const sumBy = <Item>(items: readonly Item[] | undefined, valueOf: (item: Item) => number): number =>
  (items ?? []).reduce((total, item) => total + valueOf(item), 0);
