/*
 * Keeps a whole store as one JSON object under a single name in the tab's storage. Every change
 * reads that object, alters a copy and writes all of it back, with no await in between, so two
 * calls cannot mix. Values are JSON texts inside that JSON, hence parsed a second time when read.
 */
import { getTabText, setTabText } from '@/platform/tabStorage/tabStorage';
import { parseStoredText } from './parseStoredText';
import { joinPieces, type KeyValueStore, SESSION_KEY } from './types';

type Texts = Readonly<Record<string, string>>;

/** A store that goes with the tab. Frames of one page share their tab: each kind of start has a name of its own. */
export const createTabKeyValueStore = (name: string): KeyValueStore => {
  // A missing or damaged object counts as an empty store.
  const readAll = (): Texts => (parseStoredText(name, getTabText(name)) as Texts | undefined) ?? {};
  const writeAll = (texts: Texts): void => setTabText(name, JSON.stringify(texts));
  return {
    setItem: async (key, text) => {
      writeAll({ ...readAll(), [key]: text });
      return true;
    },
    getItem: async (key) => parseStoredText(key, readAll()[key]),
    getMultipleItems: async (keys) => {
      const texts = readAll();
      return keys.map((key) => [key, parseStoredText(key, texts[key])] as const);
    },
    saveSession: async ({ session, onlyIn, texts, removed = [] }) => {
      const held = readAll();
      if (onlyIn !== undefined && onlyIn !== (held[SESSION_KEY] ?? '')) return false;
      const written = [...texts].map(([key, text]) => [key, joinPieces(text)] as const);
      const changed = { ...held, ...Object.fromEntries(written), [SESSION_KEY]: session };
      const gone = session ? removed : [...removed, SESSION_KEY];
      // The filter runs after the merge: a key both written and removed is gone, and so is the
      // empty session set above.
      writeAll(Object.fromEntries(Object.entries(changed).filter(([key]) => !gone.includes(key))));
      return true;
    },
  };
};
