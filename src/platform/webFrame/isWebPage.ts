/** Other schemes would run with the rights of the app, or open its files. */
export const isWebPage = (uri: string, base?: string): boolean => {
  try {
    return ['http:', 'https:'].includes(new URL(uri, base).protocol);
  } catch {
    return false;
  }
};
