import type { Observable } from 'rxjs';
import type { Thunk } from '@/core/store/types';
import {
  closePage,
  createDevice,
  type Device,
  openPage,
  type Page,
  run,
  savePage,
  settle,
  synchronise,
  takeComplaints,
} from './devices';
import { type BeforeWrite, type MemoryService, startMemoryService } from './service';

// Two devices of one person, and what can happen to them, in any order. In the end all must show the same.

/** From 0 up to 1, always the same for the same step. */
export type Random = () => number;

/** A kind of record that two devices change. */
export interface Kind<Memory> {
  readonly name: string;
  /** What the test itself remembers, to know what must be there in the end. */
  readonly begin: (service: MemoryService) => Memory;
  /** Requires the modules that talk to the service. */
  readonly loadTools: () => unknown;
  /** What people do. One that is not possible at the moment does nothing. */
  readonly steps: Readonly<Record<string, (page: Page, memory: Memory, random: Random) => unknown>>;
  /** What a start, or a hand on the list, fetches. */
  readonly fetch: (page: Page) => Thunk<Observable<unknown>>;
  /** Makes the service take the next copy as it comes, whatever it held: not every one puts them together. */
  readonly forget?: BeforeWrite;
  /** Answers what people are asked when they come back to a page, until nothing is left to ask. */
  readonly decide?: (page: Page, memory: Memory, random: Random) => unknown;
  /** Says what is wrong once all lines are good and nothing waits. */
  readonly check: (world: World, memory: Memory) => readonly string[];
  /** What must hold after each step. */
  readonly checkAlways?: (world: World, memory: Memory) => readonly string[];
}

export interface World {
  readonly service: MemoryService;
  readonly devices: readonly Device[];
}

interface Step {
  readonly name: string;
  readonly device: number;
  readonly seed: number;
  /** What passes before it. Both devices may be used within the same minute. */
  readonly pause: number;
}

const STEPS = 30;
const SECOND = 1000;
/** Longer than anybody needs from one device to the other. */
const LONG_PAUSE = 120_000;

const createRandom = (seed: number): Random => {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296;
  };
};

export const pick = <Item>(items: readonly Item[], random: Random): Item | undefined =>
  items[Math.floor(random() * items.length)];

const getPage = async (device: Device, random: Random): Promise<Page> =>
  pick([...device.pages], random) ?? (await openPage(device));

const hearEachOther = async (device: Device): Promise<void> => {
  device.isBusy = false;
  for (const deliver of device.heldMessages.splice(0)) deliver();
  await settle();
};

/** What the world does, whatever people write. */
const EVENTS: Readonly<
  Record<string, <Memory>(device: Device, random: Random, kind: Kind<Memory>, memory: Memory) => unknown>
> = {
  'the line breaks': (device) => {
    device.isOnline = false;
  },
  'the line is back': (device) => {
    device.isOnline = true;
    device.losesAnswers = false;
  },
  'answers get lost': (device) => {
    device.losesAnswers = true;
  },
  send: async (device, random) => synchronise(await getPage(device, random)),
  fetch: async (device, random, kind) => {
    const page = await getPage(device, random);
    await run(page, kind.fetch(page));
  },
  'a list is slow': async (device, random, kind) => {
    const page = await getPage(device, random);
    device.slow = 'lists';
    void run(page, kind.fetch(page));
    await settle();
    device.slow = undefined;
  },
  'the slow list comes': async (device) => {
    for (const deliver of device.held.splice(0)) deliver();
    await settle();
  },
  'one page sends while its user writes in another': async (device, random, kind, memory) => {
    while (device.pages.size < 2) await openPage(device);
    const pages = [...device.pages];
    const [sender, writer] = (random() < 0.5 ? pages : pages.reverse()) as [Page, Page];
    device.slow = 'sendings';
    const sending = synchronise(sender);
    await settle();
    device.slow = undefined;
    device.isBusy = true;
    await pick(Object.values(kind.steps), random)?.(writer, memory, random);
    await settle();
    for (const deliver of device.held.splice(0)) deliver();
    await sending;
    if (random() < 0.5) closePage(writer);
    await hearEachOther(device);
  },
  save: async (device, random) => savePage(await getPage(device, random)),
  close: async (device, random) => closePage(await getPage(device, random)),
  open: async (device) => {
    if (device.pages.size < 2) await openPage(device);
  },
};

const drawSteps = <Memory>(kind: Kind<Memory>, seed: number): readonly Step[] => {
  const random = createRandom(seed);
  const [own, events] = [Object.keys(kind.steps), Object.keys(EVENTS)];
  return Array.from({ length: STEPS }, () => ({
    name: pick(random() < 0.5 ? own : events, random) ?? '',
    device: Math.floor(random() * 2),
    seed: Math.floor(random() * 1_000_000_000),
    pause: random() < 0.5 ? SECOND : LONG_PAUSE,
  }));
};

const passTime = (duration: number): void => void jest.setSystemTime(Date.now() + duration);

const ROUNDS = 4;

/** All lines are good, and everybody goes on until nothing waits any more. */
const comeTogether = async <Memory>(
  { devices }: World,
  kind: Kind<Memory>,
  memory: Memory,
): Promise<void> => {
  for (const device of devices) {
    Object.assign(device, { isOnline: true, losesAnswers: false });
    for (const deliver of device.held.splice(0)) deliver();
    await settle();
    if (!device.pages.size) await openPage(device);
  }
  for (let round = 0; round < ROUNDS; round += 1)
    for (const page of devices.flatMap(({ pages }) => [...pages])) {
      passTime(LONG_PAUSE);
      await synchronise(page);
      await run(page, kind.fetch(page));
      await kind.decide?.(page, memory, createRandom(round));
    }
};

const tell = (complaint: unknown): string =>
  complaint instanceof Error ? `${complaint.stack}` : JSON.stringify(complaint);

const findWaiting = ({ modules, getState }: Page): readonly string[] =>
  modules.PENDING_COLLECTIONS.filter(({ isPending }) => !isPending)
    .filter((collection) => modules.readCollection(getState(), collection).size)
    .map(({ slice, field }) => `${slice}.${field} still waits`);

const play = async <Memory>(
  kind: Kind<Memory>,
  steps: readonly Step[],
  isCareless: boolean,
): Promise<readonly string[]> => {
  takeComplaints();
  const service = startMemoryService(isCareless ? kind.forget : undefined);
  const world: World = {
    service,
    devices: ['phone', 'desk'].map((name) => createDevice(name, service, kind.loadTools)),
  };
  const memory = kind.begin(service);
  for (const { name, device: index, seed, pause } of steps) {
    const device = world.devices[index];
    if (!device) continue;
    const random = createRandom(seed);
    passTime(pause);
    const doStep = kind.steps[name];
    if (doStep) {
      await doStep(await getPage(device, random), memory, random);
      await settle();
    } else await EVENTS[name]?.(device, random, kind, memory);
    const wrong = kind.checkAlways?.(world, memory) ?? [];
    if (wrong.length) return wrong;
  }
  await comeTogether(world, kind, memory);
  const pages = world.devices.flatMap(({ pages: open }) => [...open]);
  const found = [...pages.flatMap(findWaiting), ...kind.check(world, memory), ...takeComplaints().map(tell)];
  for (const page of pages) closePage(page);
  service.data.cancelPlans();
  return found;
};

/** Leaves out every step without which it still goes wrong. */
const shorten = async (
  steps: readonly Step[],
  isWrong: (steps: readonly Step[]) => Promise<boolean>,
): Promise<readonly Step[]> => {
  let shortest = steps;
  for (const step of steps) {
    const shorter = shortest.filter((other) => other !== step);
    if (await isWrong(shorter)) shortest = shorter;
  }
  return shortest;
};

/** Plays the order that a seed gives. Nothing when all is well, else what to read about it. */
export const tryOrder = async <Memory>(kind: Kind<Memory>, seed: number): Promise<string | undefined> => {
  const steps = drawSteps(kind, seed);
  const playAll = (some: readonly Step[]) => play(kind, some, seed % 2 === 0);
  if (!(await playAll(steps)).length) return undefined;
  const shortest = await shorten(steps, async (shorter) => (await playAll(shorter)).length > 0);
  const story = shortest.map(({ name, device }) => `  ${device ? 'desk' : 'phone'}: ${name}`);
  return [`${kind.name}, seed ${seed}`, ...story, ...(await playAll(shortest))].join('\n');
};

/** Plays steps of the phone (0) and the desk (1), each a second after the one before. Gives back what is wrong in the end. */
export const playStory = <Memory>(
  kind: Kind<Memory>,
  story: readonly (readonly [device: number, step: string])[],
): Promise<readonly string[]> =>
  play(
    kind,
    story.map(([device, name]) => ({ name, device, seed: 1, pause: SECOND })),
    false,
  );
