/** A phone's database has the time to write when the app leaves the front. */
export const notePresence = (_session: number): void => {};

export const readPresence = (_session: number): number | undefined => undefined;
