/** What speakers of a language call it, as the device knows it: the app's own table comes with the lists alone. */
export const getOwnLanguageName = (code: string): string => {
  try {
    const name = new Intl.DisplayNames([code], { type: 'language' }).of(code) ?? code;
    return name.charAt(0).toLocaleUpperCase(code) + name.slice(1);
  } catch {
    // Not every phone's engine names languages.
    return code.toUpperCase();
  }
};
