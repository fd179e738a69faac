/** One record that waits to be sent, as it is kept on the device. */
export interface JournalEntry {
  readonly key: string;
  /** Whose work it is: it comes back for nobody else. */
  readonly owner: string;
  readonly slice: string;
  readonly field: string;
  readonly id: string;
  /** The record as JSON. */
  readonly text: string;
  readonly savedAt: number;
  /** What the service said to this copy: the action that told the store, as JSON. The record is never sent again. */
  readonly answer?: string;
  /** Names this copy of the record. Pages of a browser write the same entries, and must know each other's work. */
  readonly copy?: string;
}

export interface JournalChanges {
  /** What the user has just made. */
  readonly puts: readonly JournalEntry[];
  /** What follows from the service's answers. Each is written only while the journal holds none or the copy that is named. */
  readonly followUps?: readonly { readonly entry: JournalEntry; readonly copy?: string }[];
  /** An entry goes only while it is still the copy that is named. */
  readonly deletes: readonly Pick<JournalEntry, 'key' | 'copy'>[];
}

export interface JournalStore {
  readAll(): Promise<readonly JournalEntry[]>;
  /** Resolves once the changes outlive the app. */
  write(changes: JournalChanges): Promise<void>;
}
