/*
 * Builds one flat list of tips out of three sources: two sets of short lines that write fills up
 * with made-up authors, ages and counts, and a set written out in full for person 1. Everything is
 * computed once, when the module loads, and ages stay relative numbers of days rather than dates.
 * Product sheets get their reference only while the final list is put together.
 */
import type { Tip, TipType } from '../../src/core/model/records/tips';
import type { Sign } from '../media/drawings';

/**
 * The optional fields carry meaning by being absent, so leave them out rather than fill in a
 * default. Notes made by write have no stage and thus count as published.
 */
export interface Note {
  readonly type: TipType;
  readonly title: string;
  readonly text: string;
  readonly sign: Sign;
  readonly colour: string;
  /** Absent: in none. */
  readonly category?: number;
  /** Number of the person who wrote it. */
  readonly author: number;
  /**
   * An age, not a date: nothing here reads the clock.
   */
  readonly daysAgo: number;
  readonly likes?: number;
  readonly usefulls?: number;
  /**
   * Given here to product sheets alone, by their place among the sheets.
   */
  readonly reference?: string;
  /** What its page has beside text and picture. */
  readonly page?: Partial<NonNullable<Tip['notion']>>;
  /** Absent: published. */
  readonly stage?: 'draft' | 'pending' | 'refused';
}

/**
 * Only what differs from line to line; write derives the rest from the position.
 */
type Line = readonly [title: string, text: string, sign: Sign, colour: string];

/**
 * Varies the numbers by position, so that the same lines give the same notes on each start.
 * Authors go round persons 9 to 12, and each line is five days older than the one before. The
 * third line of the safety set (index 2, firstDay 5) gets author 11, 15 days, 6 likes and 4
 * usefulls. Moving a line changes these values for it and for the lines it passes.
 */
const write = (
  lines: readonly Line[],
  note: Pick<Note, 'type' | 'category'>,
  firstDay: number,
): readonly Note[] =>
  lines.map(([title, text, sign, colour], index) => ({
    ...note,
    title,
    text,
    sign,
    colour,
    author: 9 + (index % 4),
    daysAgo: firstDay + 5 * index,
    likes: (index * 3) % 7,
    usefulls: (index * 2) % 5,
  }));

/** Enough for one category that more than a row of it can't show. */
const safety = write(
  [
    ['Park the pallet truck with its forks down', 'Forks in the air find every shin.', 'forklift', 'blue'],
    ['Look behind you before you lift', 'The way back is the one you do not see.', 'warehouse', 'green'],
    ['One hand for the ladder', 'Whatever you carry up can wait for a second trip.', 'ladder', 'yellow'],
    [
      'Wet floor? Sign first, mop second',
      'The sign takes five seconds. A fall takes weeks.',
      'warning',
      'teal',
    ],
    [
      'Your earplugs have a date too',
      'Soft ones go after one shift, the others after a wash a day.',
      'ear-muffs',
      'purple',
    ],
    ['Count the knives at closing time', 'Eight in the morning, eight in the evening.', 'tools', 'red'],
    ['Say it when you leave the hall', 'Nobody looks for you where nobody knows you are.', 'exit', 'blue'],
  ],
  { type: 'information', category: 1 },
  5,
);

/**
 * Starts at day 21, so the three sheets are 21, 26 and 31 days old, by authors 9, 10 and 11.
 */
const sheets = write(
  [
    ['Ear muffs, 30 decibels', 'For the press and the saw. They fit over a cap.', 'ear-muffs', 'purple'],
    ['Extinguisher, foam, 6 litres', 'For wood, paper and liquids. Never for fat.', 'fire', 'red'],
    ['Transport box, folding', 'Carries 25 kilograms and stacks four high.', 'parcel', 'yellow'],
  ],
  { type: 'product-sheet', category: 1 },
  21,
);

/** What the main learner wrote, in every stage that a tip can be in. */
const own: readonly Note[] = [
  {
    type: 'information',
    title: 'Label the shelf, not the box',
    text: 'Boxes move. Shelves stay.',
    sign: 'parcel',
    colour: 'green',
    author: 1,
    daysAgo: 12,
    likes: 4,
    usefulls: 6,
  },
  {
    type: 'question',
    title: 'Which gloves for the new cardboard press?',
    text: 'The old ones slip.',
    sign: 'hand',
    colour: 'blue',
    category: 3,
    author: 1,
    daysAgo: 2,
    stage: 'pending',
  },
  {
    type: 'information',
    title: 'A shortcut through hall 3',
    text: 'Past the loading bay.',
    sign: 'frown',
    colour: 'yellow',
    author: 1,
    daysAgo: 25,
    stage: 'refused',
  },
  {
    type: 'information',
    title: 'How I learn names on the first day',
    text: 'To be continued.',
    sign: 'smile',
    colour: 'purple',
    author: 1,
    daysAgo: 1,
    stage: 'draft',
  },
  {
    type: 'question',
    title: 'Can we have music at the counter?',
    text: '',
    sign: 'counter',
    colour: 'teal',
    author: 1,
    daysAgo: 4,
    stage: 'draft',
  },
];

/**
 * References count from one within the sheets, not within the whole list: DEMO-1 to DEMO-3. A
 * sheet inserted before others renumbers them.
 */
export const moreNotes: readonly Note[] = [
  ...safety,
  ...sheets.map((sheet, index) => ({ ...sheet, reference: `DEMO-${index + 1}` })),
  ...own,
];
