/** Phones show other pages inside the app, which nobody leaves. */
export const noteDeparture = (): void => {};

export const takeDeparture = (): boolean => false;
