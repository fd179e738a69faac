const texts = new Map<string, string>();

/** A phone has no tabs: what would go with one goes with the app. */
export const getTabText = (key: string): string | undefined => texts.get(key);

export const setTabText = (key: string, text: string | undefined): void => {
  if (text === undefined) texts.delete(key);
  else texts.set(key, text);
};
