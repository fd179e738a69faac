import { isMap, Map } from 'immutable';
import { keepNewestItems } from '@/core/store/slices/timelineActions';
import type { AppState } from '@/core/store/state/AppState';
import type { TimelineActionsState } from '@/core/store/state/social';
import { captureException } from '@/platform/crashReporting/crashReporting';
import type { StoredText } from '@/platform/keyValueStore/types';
import { afterInteractions } from '@/platform/scheduler/scheduler';
import { withoutPending } from './pendingCollections';

// Slices as the device keeps them. Thousands of records are written piece by piece before they are needed: in one go they
// would hold the page for a second.

type SliceKey = keyof AppState;
type Fields = Readonly<Record<string, unknown>>;

/** Which fields of a slice are kept. Those of a slice that isn't named all are. */
export type KeptFields = { readonly [Key in SliceKey]?: readonly string[] };

/** What a slice says of its requests. */
const REQUEST_FLAGS = /^(status|loading|isUpToDate|hasFetch\w*)$|Loading(Status)?$/;

/** A request under way or lost is of no matter to the next start. That a list has come is: there may be nothing in it. */
const isPassing = (field: string, value: unknown): boolean =>
  (typeof value === 'boolean' || value === 'loading' || value === 'loading-error') &&
  REQUEST_FLAGS.test(field);

/** Each request changes its slice twice: thousands of records are not written again for that. */
export const hasNews = (slice: object, saved: object | undefined): boolean =>
  !saved ||
  Object.entries(slice).some(
    ([field, value]) => value !== (saved as Fields)[field] && !isPassing(field, value),
  ) ||
  Object.keys(saved).some((field) => !(field in slice));

/** The next start would wait for a request that has gone with this one. */
const withoutWaiting = (slice: Fields): Fields => {
  const isWaiting = ([field, value]: readonly [string, unknown]): boolean =>
    (value === true || value === 'loading') && !field.startsWith('hasFetch') && REQUEST_FLAGS.test(field);
  const fields = Object.entries(slice);
  return fields.some(isWaiting) ? Object.fromEntries(fields.filter((field) => !isWaiting(field))) : slice;
};

const toKept = (key: SliceKey, slice: object): Fields => {
  const shown = key === 'timelineActions' ? keepNewestItems(slice as TimelineActionsState) : slice;
  return withoutWaiting(withoutPending(key, shown) as Fields);
};

const MANY = 50;
const LONGEST_TURN = 8;
/** The page goes on meanwhile, but what it shows must not wait for ever to be kept. */
const LONGEST_PAUSE = 50;

const isLong = (value: unknown): value is Map<string, unknown> => isMap(value) && value.size > MANY;

const pause = (): Promise<void> => new Promise((done) => void afterInteractions(done, LONGEST_PAUSE));

/** A key that is no text would cost its whole slice. */
const writeField = (name: string, value: unknown): string | undefined => {
  const text = JSON.stringify(value);
  return text === undefined ? undefined : `${JSON.stringify(String(name))}:${text}`;
};

const WIDE_SIGNS = /[\u0100-\uffff]/g;
const RARE = 50;

const escapeSign = (sign: string): string => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`;

/** Browsers keep what was made from a wide text as wide, whatever is left in it. One that is read from bytes is not. */
const copyText = (text: string): string =>
  typeof TextDecoder === 'undefined' ? text : new TextDecoder().decode(new TextEncoder().encode(text));

/** A single curly quote doubles the size of a text in memory and the time that it takes to be kept and read. */
const narrow = (json: string): string => {
  const wide = json.match(WIDE_SIGNS)?.length ?? 0;
  return wide > 0 && wide * RARE < json.length ? copyText(json.replace(WIDE_SIGNS, escapeSign)) : json;
};

/** One piece a turn. */
const writeInTurns = async (records: Map<string, unknown>): Promise<readonly string[]> => {
  const pieces: string[] = [];
  let fields: string[] = [];
  let turn = performance.now();
  const endPiece = (): void => {
    if (fields.length) pieces.push(`${pieces.length ? ',' : ''}${fields.join(',')}`);
    fields = [];
  };
  for (const [id, record] of records) {
    if (performance.now() - turn > LONGEST_TURN) {
      endPiece();
      await pause();
      turn = performance.now();
    }
    const field = writeField(id, record);
    if (field) fields.push(narrow(field));
  }
  endPiece();
  return pieces;
};

/** A slice as text, in pieces. */
const writeSlice = async (slice: Fields): Promise<readonly string[]> => {
  const fields = Object.entries(slice);
  const short = fields.flatMap(([name, value]) => (isLong(value) ? [] : (writeField(name, value) ?? [])));
  const pieces = [`{${short.join(',')}`];
  let comma = short.length ? ',' : '';
  for (const [name, value] of fields) {
    if (!isLong(value)) continue;
    pieces.push(`${comma}${JSON.stringify(name)}:{`, ...(await writeInTurns(value)), '}');
    comma = ',';
  }
  return [...pieces, '}'];
};

export const createSliceTexts = (keptFields: KeptFields) => {
  let ready: Map<SliceKey, { readonly slice: object; readonly text: StoredText }> = Map();

  const isReady = (key: SliceKey, slice: object): boolean => {
    const prepared = ready.get(key);
    return Boolean(prepared) && !hasNews(slice, prepared?.slice);
  };

  return {
    /** It has many records, and no text yet. */
    needsTurns: (key: SliceKey, slice: object): boolean =>
      Object.values(slice).some(isLong) && !isReady(key, slice),

    /** Has the text ready for the next `write`, if the slice is still the same then. */
    prepare: async (key: SliceKey, slice: object): Promise<void> => {
      const text = await writeSlice(toKept(key, slice));
      ready = ready.set(key, { slice, text });
    },

    write: (key: SliceKey, slice: object): StoredText | undefined => {
      const text = isReady(key, slice) ? ready.get(key)?.text : undefined;
      ready = ready.delete(key);
      if (text !== undefined) return text;
      const fields = keptFields[key];
      try {
        return JSON.stringify(toKept(key, slice), fields && [...fields]);
      } catch (error) {
        captureException(error, { slice: key });
        return undefined;
      }
    },
  };
};
