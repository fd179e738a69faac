/** Browsers look after their own. */
export const clearPictureCache = async (): Promise<void> => {};
