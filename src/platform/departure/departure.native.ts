/** Phones show other pages inside the app, which nobody leaves. */
export const noteDeparture = (_start?: object): void => {};

export const getStartBeforeDeparture = (): object | undefined => undefined;

export const takeDeparture = (): boolean => false;
