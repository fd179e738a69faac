/** Megabytes come in pieces: whoever writes them can do so one after the other. */
export type StoredText = string | readonly string[];

export const joinPieces = (text: StoredText): string => (typeof text === 'string' ? text : text.join(''));

/** Texts of one session, kept together: all of them or none. */
export interface SessionTexts {
  /** Whose device it is from then on; empty when nobody is signed in. */
  readonly session: string;
  /** They are kept only if the device still holds this session. Absent: whatever it holds. */
  readonly onlyIn?: string;
  readonly texts: ReadonlyMap<string, StoredText>;
  /** Of long texts, what `getMultipleItems` gives at once where the rest can wait. They go with their text, and are made where one is needed. */
  readonly briefs?: ReadonlyMap<string, () => string>;
  /** Keys that go. */
  readonly removed?: readonly string[];
}

/** Stands for megabytes that were not read yet. */
export const UNREAD = Symbol('unread');

/** Texts kept on the device by key. Values are read back parsed from JSON. */
export interface KeyValueStore {
  setItem(key: string, text: string): Promise<boolean>;
  getItem(key: string): Promise<unknown>;
  /**
   * One entry for each key, in one read. A value that is missing or damaged comes back as nothing. Of those that can wait,
   * a browser gives long ones as `UNREAD`, with their brief.
   */
  getMultipleItems(
    keys: readonly string[],
    canWait?: readonly string[],
  ): Promise<readonly (readonly [key: string, value: unknown, brief?: unknown])[]>;
  /** False when somebody else has signed in or out meanwhile: then nothing was changed. */
  saveSession(texts: SessionTexts): Promise<boolean>;
}

/** Holds the session of the texts kept by `saveSession`. */
export const SESSION_KEY = 'session';

/** Holds the session that ended last: whatever the device still keeps of it is over. */
export const ENDED_SESSION_KEY = 'ended-session';

/** Holds the last session that the service has refused: its user has not left. */
export const REFUSED_SESSION_KEY = 'refused-session';
