import { inNextTask } from '@/platform/scheduler/scheduler';

const QUOTE = 34;
const COMMA = 44;
const LIST = 91;
const BACKSLASH = 92;
const LIST_END = 93;
const RECORD = 123;
const RECORD_END = 125;

const NO_LIST = -1;
const MOST_AT_ONCE = 1 << 17;
const ROOM = 2 * MOST_AT_ONCE;
/** The page goes on between two of them. */
const LONGEST_TURN = 12;

/**
 * Parses an answer while it comes: of a list of thousands (the answer itself, or the first list among its fields) the items
 * are parsed as soon as they are there. Neither its text nor the time for it is ever needed as a whole.
 */
const createAnswerParser = () => {
  const decoder = new TextDecoder();
  const items: unknown[] = [];
  /** What has come and isn't parsed yet: from `start` to `end`, looked through up to `place`. */
  let bytes = new Uint8Array(ROOM);
  let start = 0;
  let place = 0;
  let end = 0;
  let depth = 0;
  let isInText = false;
  /** What stands before the items. */
  let head: string | undefined;
  let listDepth = NO_LIST;

  const read = (to: number): string => decoder.decode(bytes.subarray(start, to));

  const takeItems = (to: number): void => {
    for (const item of JSON.parse(`[${read(to)}]`)) items.push(item);
  };

  const makeRoom = (length: number): void => {
    const kept = bytes.subarray(start, end);
    const isEnough = kept.length + length <= bytes.length;
    const next = isEnough ? bytes : new Uint8Array(2 * (kept.length + length));
    next.set(kept);
    bytes = next;
    place -= start;
    end -= start;
    start = 0;
  };

  /** Leaves `place` behind the text's end, or behind all that has come. */
  const skipText = (): void => {
    const come = bytes;
    const last = end;
    let at = place;
    while (at < last && come[at] !== QUOTE) at += come[at] === BACKSLASH ? 2 : 1;
    isInText = at >= last;
    place = isInText ? at : at + 1;
  };

  const openPart = (isList: boolean): void => {
    if (isList && head === undefined && depth <= 1) {
      head = read(place);
      start = place;
      listDepth = depth + 1;
    }
    depth += 1;
  };

  const closePart = (): void => {
    if (depth === listDepth) {
      takeItems(place - 1);
      start = place - 1;
      listDepth = NO_LIST;
    }
    depth -= 1;
  };

  const lookThrough = (): void => {
    let lastItemEnd = 0;
    while (place < end) {
      if (isInText) {
        skipText();
        continue;
      }
      const sign = bytes[place];
      place += 1;
      if (sign === QUOTE) isInText = true;
      else if (sign === LIST || sign === RECORD) openPart(sign === LIST);
      else if (sign === LIST_END || sign === RECORD_END) {
        if (depth === listDepth) lastItemEnd = 0;
        closePart();
      } else if (sign === COMMA && depth === listDepth) lastItemEnd = place;
    }
    if (!lastItemEnd) return;
    takeItems(lastItemEnd - 1);
    start = lastItemEnd;
  };

  return {
    add: (piece: Uint8Array): void => {
      makeRoom(piece.length);
      bytes.set(piece, end);
      end += piece.length;
      lookThrough();
    },
    finish: (): unknown => {
      const rest = read(end);
      if (head === undefined) return rest ? JSON.parse(rest) : {};
      const answer = JSON.parse(head + rest);
      if (Array.isArray(answer)) return items;
      const [field = ''] =
        Object.entries(JSON.parse(`${head}]}`)).find(([, value]) => Array.isArray(value)) ?? [];
      return { ...answer, [field]: items };
    },
  };
};

/** Reads an answer of megabytes. `onPiece` hears of each piece that comes. Fails when it is no JSON. */
export const readLongAnswer = async (
  pieces: ReadableStream<Uint8Array>,
  onPiece: () => void,
): Promise<unknown> => {
  const reader = pieces.getReader();
  const parser = createAnswerParser();
  let turn = performance.now();
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    onPiece();
    for (let place = 0; place < part.value.length; place += MOST_AT_ONCE) {
      parser.add(part.value.subarray(place, place + MOST_AT_ONCE));
      if (performance.now() - turn < LONGEST_TURN) continue;
      await inNextTask();
      turn = performance.now();
    }
  }
  return parser.finish();
};
