import { type Kind, tryOrder } from './orders';

/** `MEETING_SEEDS=2000` tries them all, `MEETING_SEED=17` one of them. */
const { MEETING_SEED, MEETING_SEEDS = '50' } = process.env;
const SEEDS = MEETING_SEED
  ? [Number(MEETING_SEED)]
  : Array.from({ length: Number(MEETING_SEEDS) }, (_seed, index) => index + 1);

/** Minutes pass between two steps; what waits for an answer waits as ever. */
const startClock = (): void => {
  jest.useFakeTimers({
    now: Date.parse('2026-01-05T09:00:00.000Z'),
    doNotFake: [
      'setTimeout',
      'clearTimeout',
      'setInterval',
      'clearInterval',
      'setImmediate',
      'clearImmediate',
      'nextTick',
      'queueMicrotask',
      'performance',
    ],
  });
};

export const testOrders = <Memory>(kind: Kind<Memory>): void => {
  beforeAll(startClock);
  it(`two devices end with the same ${kind.name}, and lose nothing`, async () => {
    const wrong: string[] = [];
    for (const seed of SEEDS) {
      const story = await tryOrder(kind, seed);
      if (story) wrong.push(story);
      if (wrong.length > 2) break;
    }
    expect(wrong.join('\n\n')).toBe('');
  }, 3_600_000);
};
