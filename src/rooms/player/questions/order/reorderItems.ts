/** Takes one item out and puts it back at another place. */
export const reorderItems = <Item>(items: readonly Item[], from: number, to: number): readonly Item[] => {
  const rest = items.filter((_item, index) => index !== from);
  return [...rest.slice(0, to), ...items.slice(from, from + 1), ...rest.slice(to)];
};

interface Row {
  readonly height: number;
}

/** Where a row lands that was dragged by a distance: it takes the place of each neighbour whose middle it passed. */
export const getDropIndex = (rows: readonly Row[], from: number, distance: number): number => {
  const direction = Math.sign(distance);
  let index = from;
  let passed = 0;
  for (let next = from + direction; direction && rows[next]; next += direction) {
    const height = rows[next]?.height ?? 0;
    if (Math.abs(distance) < passed + height / 2) break;
    passed += height;
    index = next;
  }
  return index;
};

/** How far a row's new place is from its old one. */
export const getDropOffset = (rows: readonly Row[], from: number, to: number): number => {
  const passed = from < to ? rows.slice(from + 1, to + 1) : rows.slice(to, from);
  const distance = passed.reduce((sum, { height }) => sum + height, 0);
  return from < to ? distance : 0 - distance;
};
