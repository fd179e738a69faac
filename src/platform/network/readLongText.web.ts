/**
 * Megabytes come in hundreds of pieces. The browser joins them aside, in half the time that the page takes. Its developer
 * tools don't show such an answer.
 */
export const readLongText = async (answer: Response): Promise<string> => (await answer.blob()).text();
