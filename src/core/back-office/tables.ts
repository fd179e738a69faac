// What the tables of the back office have in common.

/** 1 upwards, -1 downwards. */
export type TableDirection = 1 | -1;

export const compareValues = (one: unknown, other: unknown, direction: TableDirection): number => {
  if (one === other) return 0;
  return (one as number) > (other as number) ? direction : -direction;
};

/** Texts in the order of the user's language, anything else by its size. Equal rows keep their order. */
export const compareCells = (one: unknown, other: unknown, direction: TableDirection): number =>
  typeof one === 'string' && typeof other === 'string'
    ? one.toLowerCase().localeCompare(other.toLowerCase()) * direction
    : compareValues(one, other, direction);
