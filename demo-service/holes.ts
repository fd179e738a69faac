/** What every record has, or it is none. */
const ALWAYS_THERE =
  /^_|^(cid|clientId|id|token|type|rank|points|value|actionType|questions|results|users|groupId|guid)$/;

const isRecord = (value: unknown): boolean =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * An answer of a service that sends null for much that it could leave out, and here and there a record that is none.
 * `rate` is the share of the fields, from 0 to 1.
 */
export const punchHoles = (value: unknown, rate: number, random: () => number): unknown => {
  if (Array.isArray(value)) {
    const items = value.map((item) => punchHoles(item, rate, random));
    return items.some(isRecord) && random() < rate ? [null, ...items, {}] : items;
  }
  if (!isRecord(value)) return value;
  const fields = Object.entries(value as object).map(([name, field]) => [
    name,
    !ALWAYS_THERE.test(name) && random() < rate ? null : punchHoles(field, rate, random),
  ]);
  return Object.fromEntries(fields);
};
