interface RightsGroup {
  readonly enabled?: boolean;
}

/** A check of one group of rights: nothing is granted by a group that is absent or not in force. */
export const grant =
  <Rights extends RightsGroup, Rest extends readonly unknown[]>(
    test: (rights: Rights, ...rest: Rest) => unknown,
  ) =>
  (rights: Rights | null | undefined, ...rest: Rest): boolean =>
    Boolean(rights?.enabled && test(rights, ...rest));

/** An absent id never equals an absent id. */
export const isSameId = (one: string | null | undefined, other: string | null | undefined): boolean =>
  Boolean(one) && one === other;

export const holds = (ids: readonly string[] | undefined, id: string | null | undefined): boolean =>
  Boolean(id && ids?.includes(id));

export const isFilled = (list: readonly unknown[] | undefined): boolean => Boolean(list?.length);
