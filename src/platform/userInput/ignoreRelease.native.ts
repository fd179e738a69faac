/** Phones give the release to what was pressed. */
export const ignoreRelease = (): void => {};
