let chosenOwnerMemberId: string | null = null;

/** Sets the organisation of the coming requests; null forgets it. */
export const setOwnerMemberId = (ownerMemberId: string | null): void => {
  chosenOwnerMemberId = ownerMemberId;
};

export const getChosenOwnerMemberId = (): string | null => chosenOwnerMemberId;
