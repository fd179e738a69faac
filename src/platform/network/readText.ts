import { joinText } from './joinText';

/** Not every engine can join text from pieces. */
export const hasPieces = (
  answer: Response,
): answer is Response & { readonly body: ReadableStream<Uint8Array> } =>
  Boolean(answer.body) && typeof TextDecoder !== 'undefined';

/** Reads an answer to its end. `onPiece` hears of each piece that comes: as long as there are any, the line is alive. */
export const readText = async (answer: Response, onPiece: () => void): Promise<string> => {
  if (!hasPieces(answer)) return answer.text();
  const reader = answer.body.getReader();
  const pieces: Uint8Array[] = [];
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    onPiece();
    pieces.push(part.value);
  }
  return joinText(pieces);
};
