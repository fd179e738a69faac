/** Browsers of phones often have no reader of their own. */
export const canReadPdf = (): boolean => navigator.pdfViewerEnabled;
