/** A browser turns with its window: nothing is to be locked. */
export const lockToPortrait = async (): Promise<void> => {};

export const unlockOrientation = async (): Promise<void> => {};
