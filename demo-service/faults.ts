import { punchHoles } from './holes';

const KINDS = ['drop', 'drop-answer', 'error', 'unavailable', 'slow', 'twice'] as const;

/** What can happen to a request on a bad line. */
export type Fault = (typeof KINDS)[number];

export interface FaultSettings {
  /** The same seed gives the same faults. */
  readonly seed?: number;
  /** Share of the requests that are hit, from 0 to 1. */
  readonly rate?: number;
  readonly kinds?: readonly Fault[];
  /** A request whose body holds this text is refused for good. */
  readonly refuse?: string;
  /** Share of the fields that answers hold null for, from 0 to 1. */
  readonly holes?: number;
  /** Longest wait of a slow request, in milliseconds. */
  readonly maxDelay?: number;
}

const LONGEST_DELAY = 10_000;

const createRandom = (seed: number) => {
  let state = seed >>> 0;
  return (): number => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296;
  };
};

/** A bad line, on purpose. */
export class Faults {
  private random = createRandom(1);
  private settings: FaultSettings = {};

  /** Tells the settings in force, with the seed to repeat them. */
  set(settings: FaultSettings): FaultSettings {
    const seed = Number(settings.seed ?? Math.floor(Math.random() * 1_000_000));
    this.settings = { ...settings, seed };
    this.random = createRandom(seed);
    return this.settings;
  }

  isRefused(bodyText: string): boolean {
    return Boolean(this.settings.refuse && bodyText.includes(this.settings.refuse));
  }

  next(): Fault | undefined {
    const { rate = 0, kinds = KINDS } = this.settings;
    if (!rate || this.random() >= rate) return undefined;
    return kinds[Math.floor(this.random() * kinds.length)];
  }

  /** The answer with as many holes as are asked for. */
  spoil(answer: unknown): unknown {
    const { holes = 0 } = this.settings;
    return holes ? punchHoles(answer, holes, this.random) : answer;
  }

  getDelay(): number {
    return this.random() * (this.settings.maxDelay ?? LONGEST_DELAY);
  }
}
