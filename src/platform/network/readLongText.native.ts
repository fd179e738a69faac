/**
 * Leaves joining and decoding to the platform's own `text()`.
 */
export const readLongText = (answer: Response): Promise<string> => answer.text();
