import { isSame } from './isSame';

export interface ListRule<Item> {
  /** What an entry is about: a list holds one entry a thing. */
  readonly keyOf: (item: Item) => string;
  /** Of two entries about the same thing: one of them, or both put together. */
  readonly choose: (theirs: Item, mine: Item) => Item;
}

/** Both lists in one, theirs first. */
export const uniteLists = <Item>(
  theirs: readonly Item[] = [],
  mine: readonly Item[] = [],
  { keyOf, choose }: ListRule<Item>,
): readonly Item[] => {
  const own = new Map(mine.map((item) => [keyOf(item), item]));
  const united = theirs.map((item) => {
    const other = own.get(keyOf(item));
    own.delete(keyOf(item));
    return other === undefined || isSame(item, other) ? item : choose(item, other);
  });
  return [...united, ...own.values()];
};
