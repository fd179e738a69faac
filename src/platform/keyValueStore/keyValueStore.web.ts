import { handOver, inTransaction } from '@/platform/browserDatabase/browserDatabase.web';
import { parseStoredText } from './parseStoredText';
import { type KeyValueStore, SESSION_KEY, type SessionTexts, UNREAD } from './types';

/** Where a text lies in pieces, its own place says how many there are. */
interface Pieces {
  readonly pieces: number;
  readonly length?: number;
  readonly brief?: string | undefined;
}

/** Less is read at once: whatever came a moment later would move what is there. */
const LONG = 1_000_000;

const arePieces = (value: unknown): value is Pieces => typeof value === 'object' && value !== null;

const keyOfPiece = (key: string, index: number): string => `${key}/${String(index).padStart(6, '0')}`;
/** All places of a key's pieces. */
const piecesOf = (key: string): IDBKeyRange => IDBKeyRange.bound(`${key}/`, `${key}/\uffff`);

const remove = (store: IDBObjectStore, key: string): void => {
  store.delete(key);
  store.delete(piecesOf(key));
};

/** Megabytes in one go would hold the page for a second: it gets its turn between two pieces. */
const putPieces = (
  store: IDBObjectStore,
  pieces: readonly (readonly [string, string])[],
  end: () => void,
) => {
  const [piece, ...others] = pieces;
  if (!piece) return end();
  store.put(piece[1], piece[0]).onsuccess = () => putPieces(store, others, end);
};

const putTexts = (
  store: IDBObjectStore,
  { texts, briefs }: Pick<SessionTexts, 'texts' | 'briefs'>,
  end: () => void,
): void => {
  const pieces: (readonly [string, string])[] = [];
  for (const [key, text] of texts) {
    remove(store, key);
    if (typeof text === 'string') store.put(text, key);
    else {
      const length = text.reduce((sum, piece) => sum + piece.length, 0);
      const brief = length > LONG ? briefs?.get(key)?.() : undefined;
      store.put({ pieces: text.length, length, brief } satisfies Pieces, key);
      pieces.push(...text.map((piece, index) => [keyOfPiece(key, index), piece] as const));
    }
  }
  putPieces(store, pieces, end);
};

/** One after the other, for the same reason. */
const readPieces = (store: IDBObjectStore, key: string, end: (text: string) => void): void => {
  const pieces: string[] = [];
  const reading: IDBRequest<IDBCursorWithValue | null> = store.openCursor(piecesOf(key));
  reading.onsuccess = () => {
    const { result: piece } = reading;
    if (!piece) return end(pieces.join(''));
    pieces.push(piece.value);
    piece.continue();
  };
};

/** Writes of pieces that are under way. */
const longWrites = new Set<IDBTransaction>();

/** Who signs in or out may close the page in the next moment: that never waits behind megabytes of the session before. */
const giveUpLongWrites = (): void => {
  for (const write of longWrites) {
    longWrites.delete(write);
    try {
      write.abort();
    } catch {
      // It has just been handed over.
    }
  }
};

/** The browser's database: local storage would end at five million characters, and then fail in silence. */
export const webStorage: KeyValueStore = {
  setItem: (key, text) =>
    inTransaction('values', 'readwrite', (store) => {
      store.put(text, key);
      handOver(store);
      return () => true;
    }),
  getItem: async (key) => {
    const [entry] = await webStorage.getMultipleItems([key]);
    return entry?.[1];
  },
  getMultipleItems: (keys, canWait = []) =>
    inTransaction('values', 'readonly', (store) => {
      const texts = new Map<string, unknown>();
      const briefs = new Map<string, unknown>();
      for (const key of keys) {
        const request = store.get(key);
        request.onsuccess = () => {
          texts.set(key, request.result);
          if (!arePieces(request.result)) return;
          if ((request.result.length ?? 0) > LONG && canWait.includes(key)) {
            texts.set(key, UNREAD);
            briefs.set(key, request.result.brief);
            return;
          }
          readPieces(store, key, (text) => texts.set(key, text));
        };
      }
      return () =>
        keys.map((key) => {
          const text = texts.get(key);
          return text === UNREAD
            ? ([key, UNREAD, parseStoredText(key, briefs.get(key))] as const)
            : ([key, parseStoredText(key, text)] as const);
        });
    }),
  saveSession: async ({ session, onlyIn, texts, briefs, removed = [] }) => {
    const isTurn = session !== onlyIn;
    if (isTurn) giveUpLongWrites();
    let own: IDBTransaction | undefined;
    const mayBeGivenUp = !isTurn && [...texts.values()].some((text) => typeof text !== 'string');
    const writing = inTransaction('values', 'readwrite', (store) => {
      if (mayBeGivenUp) {
        own = store.transaction;
        longWrites.add(own);
      }
      const write = (): void => {
        for (const key of removed) remove(store, key);
        if (session) store.put(session, SESSION_KEY);
        else store.delete(SESSION_KEY);
        putTexts(store, { texts, briefs }, () => handOver(store));
      };
      // A sign-in asks for nothing first: its answer would come late on a page that is drawing the home screen.
      if (onlyIn === undefined) {
        write();
        return () => true;
      }
      let isKept = true;
      const held: IDBRequest<string | undefined> = store.get(SESSION_KEY);
      held.onsuccess = () => {
        isKept = onlyIn === (held.result ?? '');
        if (isKept) write();
      };
      return () => isKept;
    });
    try {
      return await writing;
    } catch (error) {
      if (own && !longWrites.has(own)) return false;
      throw error;
    } finally {
      if (own) longWrites.delete(own);
    }
  },
};

export const deviceStorage = webStorage;

/** The browser keeps nothing for this page: its user wants that, or the page that shows it stands elsewhere. */
export const isStorageRefused = (): boolean => {
  try {
    void globalThis.localStorage;
    return false;
  } catch {
    return true;
  }
};
