const isNothing = (value: unknown): boolean =>
  value === undefined || value === null || (Array.isArray(value) && !value.length);

/** Do two values say the same to the service? A field without a value, and an empty list, are as good as none. */
export const isSame = (one: unknown, other: unknown): boolean => {
  if (one === other || (isNothing(one) && isNothing(other))) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false;
  if (Array.isArray(one) !== Array.isArray(other)) return false;
  return [...new Set([...Object.keys(one), ...Object.keys(other)])].every((key) =>
    isSame((one as Record<string, unknown>)[key], (other as Record<string, unknown>)[key]),
  );
};
