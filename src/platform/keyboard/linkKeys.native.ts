/** Phones press links as they press buttons. */
export const letEnterPressLinks = (): void => {};
