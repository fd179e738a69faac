/** A browser has no databases in files. */
export const hasDatabase = (_name: string): boolean => false;

export const deleteDatabase = async (_name: string): Promise<void> => {};

export const moveDatabase = async (_from: string, _to: string): Promise<void> => {};
