/** Field names and list positions that lead to a value inside a record. */
export type Path = readonly (string | number)[];

const isRecord = (value: unknown): value is Readonly<Record<string, unknown>> =>
  typeof value === 'object' && value !== null;

export const readAt = (record: unknown, path: Path): unknown =>
  path.reduce<unknown>((value, key) => (isRecord(value) ? value[key] : undefined), record);

const replaceItem = (list: readonly unknown[], position: number, item: unknown): readonly unknown[] => {
  if (position < 0 || item === list[position]) return list;
  // A list gets no holes: what lies past its end comes right after its last item.
  return position < list.length ? list.with(position, item) : [...list, item];
};

const replaceField = (record: unknown, field: string | number, value: unknown): unknown =>
  isRecord(record) && record[field] === value ? record : { ...(isRecord(record) && record), [field]: value };

/**
 * The record with the value at the path changed, sharing all other parts. Missing records and lists on the way are
 * made, unless the change leaves the missing value missing.
 */
export const changeAt = <Whole>(
  record: Whole,
  [key, ...rest]: Path,
  change: (value: unknown) => unknown,
): Whole => {
  if (key === undefined) return change(record) as Whole;
  const value = readAt(record, [key]);
  const changed = changeAt(value, rest, change);
  if (changed === undefined && value === undefined) return record;
  const whole =
    typeof key === 'number'
      ? replaceItem(Array.isArray(record) ? record : [], key, changed)
      : replaceField(record, key, changed);
  return whole as Whole;
};

export const setAt = <Whole>(record: Whole, path: Path, value: unknown): Whole =>
  changeAt(record, path, () => value);

export const withoutFields = <Fields extends object>(record: Fields, names: Iterable<string>): Fields => {
  const left = new Set(names);
  return Object.fromEntries(Object.entries(record).filter(([name]) => !left.has(name))) as Fields;
};
