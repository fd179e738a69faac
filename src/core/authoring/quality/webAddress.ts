const SCHEME_AND_HOST = /^[a-z][a-z\d+.-]*:\/\/[^/?#]/i;

/** Says where it leads by itself: a scheme and a host that can exist. A fragment may follow. */
export const isAbsoluteAddress = (text: string): boolean => {
  // The parser alone is too kind: it mends "https:shop" and "https:///shop" instead of refusing them.
  if (!SCHEME_AND_HOST.test(text)) return false;
  try {
    return Boolean(new URL(text).host);
  } catch {
    return false;
  }
};
