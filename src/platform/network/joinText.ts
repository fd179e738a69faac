/** A character may lie in two pieces. */
export const joinText = (pieces: readonly Uint8Array[]): string => {
  const decoder = new TextDecoder();
  const texts = pieces.map((piece) => decoder.decode(piece, { stream: true }));
  return texts.join('') + decoder.decode();
};
