import { joinLongText } from './joinLongText';
import { joinText } from './joinText';

/** Reads an answer to its end. `onPiece` hears of each piece that comes: as long as there are any, the line is alive. */
export const readText = async (answer: Response, isLong: boolean, onPiece: () => void): Promise<string> => {
  // Not every engine can join text from pieces.
  if (!answer.body || typeof TextDecoder === 'undefined') return answer.text();
  const reader = answer.body.getReader();
  const pieces: Uint8Array<ArrayBuffer>[] = [];
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    onPiece();
    pieces.push(part.value);
  }
  return isLong ? joinLongText(pieces) : joinText(pieces);
};
