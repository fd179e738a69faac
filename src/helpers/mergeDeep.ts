const isPlainRecord = (value: unknown): value is Readonly<Record<string, unknown>> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/**
 * Lays one record over another, records inside records too; any other value, a list above all, is replaced. Gives back
 * the old record itself when nothing changes, so that "the same object" keeps meaning "nothing changed".
 */
export const mergeDeep = <Value>(oldValue: Value | undefined, newValue: Value): Value => {
  if (!isPlainRecord(oldValue) || !isPlainRecord(newValue)) return newValue;
  let hasChanged = false;
  const merged: Record<string, unknown> = { ...oldValue };
  for (const [key, value] of Object.entries(newValue)) {
    const next = mergeDeep(oldValue[key], value);
    if (next !== oldValue[key] || !(key in oldValue)) {
      merged[key] = next;
      hasChanged = true;
    }
  }
  return hasChanged ? (merged as Value) : oldValue;
};
