/**
 * Joins prefix and slice name, as in `persist-root__tracks`; the way back cuts by length, whatever
 * the key begins with.
 */
export const PERSISTANCE_KEY = 'persist-root';
const SEPARATOR = '__';

export const getKeyStorageName = (prefix: string, sliceKey: string): string =>
  `${prefix}${SEPARATOR}${sliceKey}`;

export const removeKeyStorageName = (prefix: string, key: string): string =>
  key.slice(prefix.length + SEPARATOR.length);
