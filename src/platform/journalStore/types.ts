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
}

export interface JournalChanges {
  readonly puts: readonly JournalEntry[];
  readonly deletes: readonly string[];
}

export interface JournalStore {
  readAll(): Promise<readonly JournalEntry[]>;
  /** Resolves once the changes outlive the app. */
  write(changes: JournalChanges): Promise<void>;
}
