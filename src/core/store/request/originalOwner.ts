let originalOwnerMemberId: string | undefined;

export const setOriginalOwnerMemberId = (ownerMemberId: string | undefined): void => {
  originalOwnerMemberId = ownerMemberId;
};

/** The organisation that the build belongs to. */
export const getOriginalOwnerMemberId = (): string | undefined => originalOwnerMemberId;
