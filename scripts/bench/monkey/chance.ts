/** Decides, and decides the same again for the same seed. */
export interface Chance {
  /** A whole number from 0 up to the limit, which is never reached. */
  readonly below: (limit: number) => number;
  readonly pick: <Item>(items: readonly Item[]) => Item | undefined;
}

export const createChance = (seed: number): Chance => {
  let state = (seed * 7919) % 2_147_483_647 || 1;
  const below = (limit: number): number => {
    state = (state * 48_271) % 2_147_483_647;
    return Math.floor((state / 2_147_483_647) * limit);
  };
  return { below, pick: (items) => items[below(items.length)] };
};
