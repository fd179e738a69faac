import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import type { LessonActive } from '../src/core/model/records/progress';
import { newId } from './content/ids';
import type { Person } from './content/people';

export type Fields = Record<string, unknown>;
export type Stored = Fields & { _id: string };

/** A learner's attempt at a lesson, as the app sends it and with what the service adds. */
export interface Progress extends LessonActive {
  readonly _id: string;
  readonly lastDate: string;
  /** An earlier attempt: the learner has begun again. */
  readonly isArchived?: boolean;
  /** Part of the demo's history. */
  readonly isHistory?: boolean;
  /** Points of the attempt that the person had before the demo began. */
  readonly countedPoints?: number;
}

/** What the service knows of somebody's account and shows to nobody. */
export interface Account {
  readonly password?: string;
  readonly isDisabled?: boolean;
  readonly askedForReactivation?: boolean;
  /** From when on the account counts as secured, in milliseconds. */
  readonly securedFrom?: number;
  readonly visits?: number;
  readonly lastVisitAt?: string;
  readonly joinedGroups?: readonly string[];
  /** Answers to the questions that an organisation asks its new people. */
  readonly fields?: Fields;
}

export interface Removal {
  readonly commentId?: string;
  readonly discussionId: string;
  readonly date: number;
  /** The discussion as it was, to know its room. */
  readonly discussion: Fields;
}

/** All that changes while the service runs. */
export interface Records {
  /** The latest date given to a change, in milliseconds. */
  latestChange: number;
  /** Fingerprint of each session's token, to the person's id. */
  tokens: Record<string, string>;
  /** Who joined since the demo began. */
  people: Person[];
  accounts: Record<string, Account>;
  /** What people changed about themselves, by their id. */
  profiles: Record<string, Fields>;
  progress: Progress[];
  /** Whatever is only kept and given back, by kind and client identifier. */
  kept: Record<string, Record<string, Stored>>;
  /** How often a client identifier was taken as new: never more than once. */
  created: Record<string, number>;
  removals: Removal[];
}

const empty = (): Records => ({
  latestChange: 0,
  tokens: {},
  people: [],
  accounts: {},
  profiles: {},
  progress: [],
  kept: {},
  created: {},
  removals: [],
});

const SAVE_DELAY = 50;

/** The records, in memory, saved to one file soon after each change. */
export class Data {
  records: Records;
  /** The dates of the demo's content count from here. */
  start = Date.now();
  private timer: NodeJS.Timeout | undefined;
  private readonly plans = new Set<NodeJS.Timeout>();

  constructor(
    private readonly file: string | undefined,
    isFresh: boolean,
    private readonly fill: (records: Records) => void,
    /** The password of everybody who has not chosen another one. */
    readonly password: string,
  ) {
    this.records = (!isFresh && this.read()) || this.create();
  }

  private create(): Records {
    const records = empty();
    this.fill(records);
    return records;
  }

  private read(): Records | undefined {
    if (!this.file || !existsSync(this.file)) return undefined;
    try {
      return { ...empty(), ...JSON.parse(readFileSync(this.file, 'utf8')) };
    } catch (error) {
      const copy = `${this.file}.unreadable`;
      renameSync(this.file, copy);
      console.warn(`The records could not be read and are now in ${copy}. The demo starts anew.`, error);
      return undefined;
    }
  }

  /** Something that a person of the demo does by and by. */
  later(delay: number, action: () => void): void {
    const plan = setTimeout(() => {
      this.plans.delete(plan);
      action();
    }, delay);
    this.plans.add(plan);
  }

  cancelPlans(): void {
    for (const plan of this.plans) clearTimeout(plan);
    this.plans.clear();
  }

  reset(): void {
    this.cancelPlans();
    this.start = Date.now();
    this.records = this.create();
    this.changed();
  }

  /** The date of a change. It only grows: a device asks for what is newer than what it holds. */
  now(): string {
    this.records.latestChange = Math.max(Date.now(), this.records.latestChange + 1);
    return new Date(this.records.latestChange).toISOString();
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
    // Whole or not at all: a service that ends while it writes leaves the file as it was.
    writeFileSync(draft, JSON.stringify(this.records));
    renameSync(draft, this.file);
  }

  /** Keeps a record under a key of its own, or adds to the one that is there. */
  keep(kind: string, key: string, record: Fields): Stored {
    const kinds = this.records.kept;
    kinds[kind] ??= {};
    const known = this.find(kind, key);
    const stored = { ...known, ...record, _id: known?._id ?? String(record._id ?? newId()) };
    kinds[kind][key] = stored;
    this.changed();
    return stored;
  }

  /**
   * Keeps what a device sends, and counts what is new under the identifier that the device gave it. The key can say more
   * than that, so that two people never share a record.
   */
  receive(kind: string, key: string, record: Fields, clientId = key): Stored {
    if (!this.find(kind, key)) this.countCreated(`${kind}/${clientId}`);
    return this.keep(kind, key, record);
  }

  find(kind: string, key: string): Stored | undefined {
    const records = this.records.kept[kind] ?? {};
    return Object.hasOwn(records, key) ? records[key] : undefined;
  }

  getKept(kind: string): readonly Stored[] {
    return Object.values(this.records.kept[kind] ?? {});
  }

  forget(kind: string, key: string): void {
    delete this.records.kept[kind]?.[key];
    this.changed();
  }

  countCreated(name: string): void {
    this.records.created[name] = (this.records.created[name] ?? 0) + 1;
  }
}
