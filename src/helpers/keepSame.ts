import { isMap, type Map } from 'immutable';

type Fields = Readonly<Record<string, unknown>>;

const isPlainRecord = (value: object): value is Fields => Object.getPrototypeOf(value) === Object.prototype;

/** Megabytes go through here. A field without a value says the same as none: what a device kept has lost it. */
const isSame = (one: unknown, other: unknown): boolean => {
  if (one === other) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false;
  if (Array.isArray(one))
    return (
      Array.isArray(other) &&
      one.length === other.length &&
      one.every((item, index) => isSame(item, other[index]))
    );
  if (!isPlainRecord(one) || !isPlainRecord(other)) return false;
  for (const key in other) if (!isSame(one[key], other[key])) return false;
  for (const key in one) if (one[key] !== undefined && other[key] === undefined) return false;
  return true;
};

/**
 * The old value itself where the new one says the same, and of a map each record that does: "the same object" goes on
 * meaning "nothing changed" after an answer that brings no news.
 */
export const keepSame = <Value>(oldValue: Value | undefined, newValue: Value): Value => {
  if (oldValue === undefined) return newValue;
  if (!isMap(oldValue) || !isMap(newValue)) return isSame(oldValue, newValue) ? oldValue : newValue;
  const stored = oldValue as Map<unknown, unknown>;
  let hasNews = newValue.size !== stored.size;
  const kept = newValue.map((value, key) => {
    const known = stored.get(key);
    const record = keepSame(known, value);
    hasNews ||= record !== known;
    return record;
  });
  return (hasNews ? kept : stored) as Value;
};

/** Lays records over the stored ones. Those that say the same change nothing, however many there are beside them. */
export const mergeSame = <Key, Value>(stored: Map<Key, Value>, fetched: Map<Key, Value>): Map<Key, Value> =>
  stored.withMutations((records) => {
    for (const [key, value] of fetched) records.set(key, keepSame(records.get(key), value));
  });
