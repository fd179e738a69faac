/**
 * Phones draw the document with a library inside the app.
 */
export const canReadPdf = (): boolean => true;
