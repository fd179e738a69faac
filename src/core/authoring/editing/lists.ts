type List<Item> = readonly Item[];

export const removeFromList = <Item>(list: List<Item>, index: number): List<Item> =>
  list.filter((_item, position) => position !== index);

/** The element takes the place; those from there on move behind it. */
export const addToList = <Item>(list: List<Item> = [], index: number, element: Item): List<Item> => [
  ...list.slice(0, index),
  element,
  ...list.slice(index),
];

/** Moves an element; those between its old and its new place make room. */
export const reorderList = <Item>(list: List<Item>, source: number, target: number): List<Item> => {
  const element = list[source];
  if (element === undefined || source === target) return list;
  return addToList(removeFromList(list, source), target, element);
};

export const changeItem = <Item>(
  list: List<Item> = [],
  index: number,
  change: (item: Item) => Item,
): List<Item> => list.map((item, position) => (position === index ? change(item) : item));

/** The element takes the place of the one it is the new form of, or comes last. */
export const replaceOrAdd = <Item>(
  list: List<Item> = [],
  element: Item,
  isSame: (item: Item) => boolean,
): List<Item> =>
  list.some(isSame) ? list.map((item) => (isSame(item) ? element : item)) : [...list, element];
