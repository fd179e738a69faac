/** A stable whole number for a text: the same text always gives the same one. */
export const getStringHash = (text: string): number => {
  let hash = 0;
  for (let position = 0; position < text.length; position += 1) {
    hash = (Math.imul(hash, 31) + text.charCodeAt(position)) | 0;
  }
  return Math.abs(hash);
};
