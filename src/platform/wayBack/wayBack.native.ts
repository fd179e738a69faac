/** Phones have a button for it, which every layer hears by itself. */
export const watchWayBack = (): void => {};
