/** The browser joins and reads megabytes aside, in half the time that the page takes. */
export const joinLongText = (pieces: readonly Uint8Array<ArrayBuffer>[]): Promise<string> =>
  new Blob([...pieces]).text();
