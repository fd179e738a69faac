import { randomBytes } from 'node:crypto';

const KINDS = {
  organisation: '01',
  configuration: '02',
  person: '03',
  group: '04',
  lesson: '05',
  track: '06',
  category: '07',
  session: '08',
  tip: '09',
  feedItem: '0a',
  badgeRule: '0b',
  skill: '0c',
  avatar: '0d',
  discussion: '0e',
  other: '0f',
} as const;

/** Identifiers of the demo content: they stay the same and sort before all that is made later. */
export const id = (kind: keyof typeof KINDS, number: number): string =>
  `5eed${KINDS[kind]}${String(number).padStart(18, '0')}`;

let count = randomBytes(3).readUIntBE(0, 3);

/** A new identifier. Time and a running number come first, so that the order of texts is the order of creation. */
export const newId = (): string => {
  count += 1;
  const seconds = Math.floor(Date.now() / 1000).toString(16);
  return seconds.padStart(8, '0') + count.toString(16).padStart(8, '0') + randomBytes(4).toString('hex');
};
