/** Phones name no page, and take the screen reader to a new screen by themselves. */
export const followScreenTitle = (): void => {};

export const nameApp = (_app: string): void => {};
