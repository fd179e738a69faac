// Differences between two JSON documents, small enough to send at every change, and reversible. A value that is
// undefined counts as absent, as it does in JSON.

interface ValueDelta {
  /** Absent: there was no value. */
  readonly was?: unknown;
  /** Absent: there is no value any more. */
  readonly is?: unknown;
}

interface FieldsDelta {
  readonly fields: Readonly<Record<string, Delta>>;
}

/** Lists are compared by the identities of their elements, so that an edit and a move do not disturb each other. */
interface ItemsDelta {
  readonly items: Readonly<Record<string, Delta>>;
  readonly order?: { readonly was: readonly string[]; readonly is: readonly string[] };
}

export type Delta = ValueDelta | FieldsDelta | ItemsDelta;

type Fields = Readonly<Record<string, unknown>>;

const isObject = (value: unknown): value is Fields => typeof value === 'object' && value !== null;
const isRecord = (value: unknown): value is Fields => isObject(value) && !Array.isArray(value);

const identify = (item: unknown, position: number): string => {
  const { _id, id } = isObject(item) ? item : {};
  return String(_id || id || `$$index: ${position}`);
};

const keyItems = (list: readonly unknown[]): ReadonlyMap<string, unknown> =>
  new Map(list.map((item, position) => [identify(item, position), item]));

const isSameOrder = (one: readonly string[], other: readonly string[]): boolean =>
  one.length === other.length && one.every((key, position) => key === other[position]);

type Pairs = readonly (readonly [string, unknown, unknown])[];

const diffAll = (pairs: Pairs): Readonly<Record<string, Delta>> =>
  Object.fromEntries(
    pairs.flatMap(([key, was, is]) => {
      const delta = diff(was, is);
      return delta ? [[key, delta]] : [];
    }),
  );

const diffLists = (was: readonly unknown[], is: readonly unknown[]): Delta | undefined => {
  const [oldItems, newItems] = [keyItems(was), keyItems(is)];
  // Elements that share an identity cannot be told apart: such a list is one value.
  if (oldItems.size !== was.length || newItems.size !== is.length) {
    return JSON.stringify(was) === JSON.stringify(is) ? undefined : { was, is };
  }
  const [oldOrder, newOrder] = [[...oldItems.keys()], [...newItems.keys()]];
  const keys = new Set([...oldOrder, ...newOrder]);
  const items = diffAll([...keys].map((key) => [key, oldItems.get(key), newItems.get(key)]));
  if (isSameOrder(oldOrder, newOrder)) return Object.keys(items).length ? { items } : undefined;
  return { items, order: { was: oldOrder, is: newOrder } };
};

const diffRecords = (was: Fields, is: Fields): Delta | undefined => {
  const keys = new Set([...Object.keys(was), ...Object.keys(is)]);
  const fields = diffAll([...keys].map((key) => [key, was[key], is[key]]));
  return Object.keys(fields).length ? { fields } : undefined;
};

/** What changed, or nothing when the two are equal. */
const diff = (was: unknown, is: unknown): Delta | undefined => {
  if (Object.is(was, is)) return undefined;
  if (Array.isArray(was) && Array.isArray(is)) return diffLists(was, is);
  if (isRecord(was) && isRecord(is)) return diffRecords(was, is);
  return { ...(was !== undefined && { was }), ...(is !== undefined && { is }) };
};

const patchAll = (
  values: ReadonlyMap<string, unknown>,
  deltas: Readonly<Record<string, Delta>>,
): Map<string, unknown> => {
  const patched = new Map(values);
  for (const [key, delta] of Object.entries(deltas)) {
    const value = patch(values.get(key), delta);
    if (value === undefined) patched.delete(key);
    else patched.set(key, value);
  }
  return patched;
};

/** Elements that the change knows nothing of, added by somebody else, stay behind the one they followed. */
const orderItems = (
  items: ReadonlyMap<string, unknown>,
  current: readonly string[],
  order: NonNullable<ItemsDelta['order']>,
): readonly unknown[] => {
  const known = new Set([...order.was, ...order.is]);
  const keys = order.is.filter((key) => items.has(key));
  current.forEach((key, position) => {
    if (known.has(key) || !items.has(key)) return;
    keys.splice(keys.indexOf(current[position - 1] ?? '') + 1, 0, key);
  });
  return keys.map((key) => items.get(key));
};

/** The document with the change made. Fails when it lacks the part that changed. */
const patch = <Document>(document: Document, delta: Delta | undefined): Document => {
  if (!delta) return document;
  if ('items' in delta) {
    if (!Array.isArray(document)) throw new Error('The list that changed is not there.');
    const current = keyItems(document);
    if (current.size !== document.length) throw new Error('The list holds an element twice.');
    const items = patchAll(current, delta.items);
    const patched = delta.order ? orderItems(items, [...current.keys()], delta.order) : [...items.values()];
    return patched as Document;
  }
  if ('fields' in delta) {
    if (!isRecord(document)) throw new Error('The record that changed is not there.');
    return Object.fromEntries(patchAll(new Map(Object.entries(document)), delta.fields)) as Document;
  }
  return delta.is as Document;
};

const reverseAll = (deltas: Readonly<Record<string, Delta>>): Readonly<Record<string, Delta>> =>
  Object.fromEntries(Object.entries(deltas).map(([key, delta]) => [key, reverse(delta)]));

const reverse = (delta: Delta): Delta => {
  if ('fields' in delta) return { fields: reverseAll(delta.fields) };
  if ('items' in delta) {
    const { items, order } = delta;
    return { items: reverseAll(items), ...(order && { order: { was: order.is, is: order.was } }) };
  }
  const { was, is } = delta;
  return { ...(is !== undefined && { was: is }), ...(was !== undefined && { is: was }) };
};

/** The document as it was before the change. */
const unpatch = <Document>(document: Document, delta: Delta | undefined): Document =>
  patch(document, delta && reverse(delta));

export const diffPatcher = { diff, patch, unpatch };
