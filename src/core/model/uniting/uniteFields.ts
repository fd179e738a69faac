import { isSame } from './isSame';

export interface United<Fields> {
  readonly record: Fields;
  /** What both sides changed, each to something else. Theirs stayed: only the author can tell which one counts. */
  readonly conflicts: readonly (keyof Fields)[];
}

/**
 * Lays what was changed of an older copy over the newer record, field by field. `base` holds the record as the change
 * found it, or no more of it than the fields that were changed: what still says the same there was not touched.
 */
export const uniteFields = <Fields extends object>(
  theirs: Fields,
  mine: Partial<Fields>,
  base: Partial<Fields>,
): United<Fields> => {
  const record = { ...theirs };
  const conflicts: (keyof Fields)[] = [];
  for (const key of Object.keys(mine) as (keyof Fields)[]) {
    if (isSame(mine[key], base[key]) || isSame(mine[key], theirs[key])) continue;
    if (isSame(theirs[key], base[key])) record[key] = mine[key] as Fields[typeof key];
    else conflicts.push(key);
  }
  return { record, conflicts };
};
