/**
 * Changes of lists say places, and another editor may have shifted those meanwhile. So each change names the elements
 * that it speaks of, where the common form leaves room for it: as the value of a move, which other readers pass over.
 */
const MOVED = 3;

type Part = readonly unknown[] | { readonly [name: string]: Part };
export type ListChange = { readonly [name: string]: Part };

interface Name {
  readonly _id: unknown;
  /** It moves only as its neighbours come and go. */
  readonly isStill?: true;
}

/** What tells an element of a list from the others; one without it is known by its place alone. */
export const identify = (item: unknown): unknown => {
  if (typeof item !== 'object' || item === null) return item || undefined;
  const { _id, id } = item as { readonly _id?: unknown; readonly id?: unknown };
  return _id || id || undefined;
};

const isSame = (item: unknown) => (other: unknown) => identify(item) === identify(other);

export const isListChange = (change: object): boolean => '_t' in change;

/** Adds the names of the elements to a change that leads from one list to the other. */
export const nameItems = (
  change: ListChange,
  was: readonly unknown[],
  is: readonly unknown[],
  nameInside: (change: Part, was: unknown, is: unknown) => Part,
): ListChange => {
  const named: Record<string, Part> = { ...change };
  const arrivals = new Set(Object.values(change).map((part) => (Array.isArray(part) ? part[1] : undefined)));
  const isTouched = (place: number): boolean => place in change || arrivals.has(place);
  for (const [to, item] of is.entries()) {
    const isNamed = typeof item === 'object' && identify(item) !== undefined;
    const from = isNamed ? was.findIndex(isSame(item)) : to;
    const inside = change[to];
    if (inside && !Array.isArray(inside) && from >= 0) named[to] = nameInside(inside, was[from], item);
    const isOnlyOne = [was, is].every((list) => list.filter(isSame(item)).length === 1);
    if (!isNamed || !isOnlyOne) continue;
    const name: Name = { _id: identify(item) };
    if (`_${from}` in change) named[`_${from}`] = [name, to, MOVED];
    else if (isTouched(to) || isTouched(to + 1) || `_${from + 1}` in change)
      named[`_${from}`] = [{ ...name, isStill: true }, to, MOVED];
  }
  return named;
};

interface Step {
  readonly item: unknown;
  readonly from?: number;
  readonly to?: number;
}

const readSteps = (change: ListChange): readonly Step[] =>
  Object.entries(change).flatMap(([place, part]): readonly Step[] => {
    if (!Array.isArray(part)) return [];
    const [item, to, kind] = part;
    if (!place.startsWith('_')) return part.length === 1 ? [{ item, to: Number(place) }] : [];
    const from = Number(place.slice(1));
    return [kind === MOVED ? { item, from, to } : { item, from }];
  });

/** Where the element is now; -1 when somebody removed it. */
const findPlace = (list: readonly unknown[], item: unknown, place: number): number => {
  const isAtPlace = identify(item) === undefined || isSame(item)(list[place]);
  return isAtPlace && place < list.length ? place : list.findIndex(isSame(item));
};

const isStill = ({ item }: Step): boolean => (item as Name | undefined)?.isStill === true;

const arrange = (list: readonly unknown[], steps: readonly Step[]): readonly unknown[] => {
  const leaving = new Set<number>();
  const arriving: { readonly item: unknown; readonly to: number }[] = [];
  for (const step of steps) {
    const { item, from, to } = step;
    if (isStill(step)) continue;
    const place = from === undefined ? undefined : findPlace(list, item, from);
    if (place === -1) continue;
    if (place !== undefined) leaving.add(place);
    if (to !== undefined) arriving.push({ item: place === undefined ? item : list[place], to });
  }
  const arranged = list.filter((_item, place) => !leaving.has(place));
  for (const { item, to } of arriving.sort((one, other) => one.to - other.to)) {
    const before = steps.find((step) => step.to === to - 1)?.item;
    const place = identify(before) === undefined ? -1 : findPlace(arranged, before, to - 1);
    arranged.splice(place < 0 ? to : place + 1, 0, item);
  }
  return arranged;
};

/** Makes the change, or takes it back, on a list that others may have changed. */
export const changeList = (
  list: readonly unknown[],
  change: ListChange,
  isBack: boolean,
  changeItem: (item: unknown, change: Part) => unknown,
): readonly unknown[] => {
  const steps = readSteps(change);
  const changeItems = (items: readonly unknown[]): readonly unknown[] => {
    const changed = [...items];
    for (const [name, part] of Object.entries(change)) {
      const to = Number(name);
      if (Number.isNaN(to) || (Array.isArray(part) && part.length === 1)) continue;
      const item = steps.find((step) => step.to === to)?.item;
      const place = findPlace(items, item, to);
      if (place >= 0) changed[place] = changeItem(items[place], part);
      else if (identify(item) === undefined) throw new Error('The list has no such element.');
    }
    return changed;
  };
  return isBack
    ? arrange(
        changeItems(list),
        steps.map(({ item, from, to }) => ({ item, from: to, to: from })),
      )
    : changeItems(arrange(list, steps));
};
