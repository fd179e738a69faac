import type { Map } from 'immutable';
import type { Id } from './records/common';

/** Records as the state holds them, or as a plain list of some of them. */
export type Collection<Item> = Map<Id, Item> | readonly Item[];

type Test<Item> = (item: Item) => boolean;

export const listOf = <Item>(items: Collection<Item> | null | undefined): readonly Item[] => {
  if (!items) return [];
  return Array.isArray(items) ? items : [...(items as Map<Id, Item>).values()];
};

/** Keeps the kind of collection and its order. */
export const filterItems = <Item, Items extends Collection<Item>>(items: Items, test: Test<Item>): Items =>
  (items as readonly Item[]).filter((item) => test(item)) as unknown as Items;

export const countItems = (items: Collection<unknown> | null | undefined): number => {
  if (!items) return 0;
  return Array.isArray(items) ? items.length : (items as Map<Id, unknown>).size;
};

export const sumBy = <Item>(items: readonly Item[] | undefined, valueOf: (item: Item) => number): number =>
  (items ?? []).reduce((total, item) => total + valueOf(item), 0);
