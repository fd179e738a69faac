let originalOwnerMemberId: string | undefined;

export const setOriginalOwnerMemberId = (ownerMemberId: string | undefined): void => {
  originalOwnerMemberId = ownerMemberId;
};

/** The organisation that the build belongs to, known from the first request on. */
export const getOriginalOwnerMemberId = (): string | undefined => originalOwnerMemberId;
