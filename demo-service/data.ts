import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import path from 'node:path';

export type Fields = Record<string, unknown>;
export type Stored = Fields & { _id: string };

/** A learner's attempt at a lesson, as the app sends it and with what the service adds. */
export interface Progress extends Stored {
  clientId: string;
  _userId: string;
  _lessonId: string;
  _lessonSessionId?: string;
  lastDate: string;
  /** An earlier attempt: the learner has begun again. */
  isArchived?: boolean;
  /** Part of the demo's history: its points are counted in the person's. */
  isHistory?: boolean;
}

/** All that changes while the service runs. */
export interface Records {
  /** Token to the person's id. */
  tokens: Record<string, string>;
  /** What people changed about themselves, by their id. */
  profiles: Record<string, Fields>;
  progress: Progress[];
  /** Whatever is only kept and given back, by kind and client identifier. */
  kept: Record<string, Record<string, Stored>>;
  /** How often a client identifier was taken as new: never more than once. */
  created: Record<string, number>;
  removedComments: { commentId?: string; discussionId: string; date: number }[];
}

const empty = (): Records => ({
  tokens: {},
  profiles: {},
  progress: [],
  kept: {},
  created: {},
  removedComments: [],
});

const SAVE_DELAY = 50;

/** The records, in memory, saved to one file soon after each change. */
export class Data {
  records: Records;
  private timer: NodeJS.Timeout | undefined;

  constructor(
    private readonly file: string | undefined,
    isFresh: boolean,
    private readonly fill: (records: Records) => void,
  ) {
    this.records = (!isFresh && this.read()) || this.create();
  }

  private create(): Records {
    const records = empty();
    this.fill(records);
    return records;
  }

  private read(): Records | undefined {
    if (!this.file) return undefined;
    try {
      return { ...empty(), ...JSON.parse(readFileSync(this.file, 'utf8')) };
    } catch {
      // No file yet, or one of an earlier version: the demo starts anew.
      return undefined;
    }
  }

  reset(): void {
    this.records = this.create();
    this.changed();
  }

  changed(): void {
    if (!this.file) return;
    this.timer ??= setTimeout(() => this.save(), SAVE_DELAY);
  }

  save(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    if (!this.file) return;
    mkdirSync(path.dirname(this.file), { recursive: true });
    const draft = `${this.file}.new`;
    writeFileSync(draft, JSON.stringify(this.records));
    renameSync(draft, this.file);
  }

  /** Takes a record under its client identifier: the first time as new, then as a change. */
  keep(kind: string, key: string, record: Fields & { _id?: string }, newId: () => string): Stored {
    const kinds = this.records.kept;
    kinds[kind] ??= {};
    const known = kinds[kind][key];
    if (!known) this.countCreated(`${kind}/${key}`);
    const stored = { ...known, ...record, _id: known?._id ?? record._id ?? newId() };
    kinds[kind][key] = stored;
    this.changed();
    return stored;
  }

  getKept(kind: string): readonly Stored[] {
    return Object.values(this.records.kept[kind] ?? {});
  }

  countCreated(name: string): void {
    this.records.created[name] = (this.records.created[name] ?? 0) + 1;
  }
}
