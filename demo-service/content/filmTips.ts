/*
 * Holds the demo notes that come with a film, a sound or a quiz, plus a plain question. The notes
 * are static data; small helpers above them build media addresses, one-question quizzes and the
 * texts laid over a film. The lifting film is cut from two clips: its timeline plays 5000 of the
 * first, holds that clip at position 5000 for 3000, then plays 6000 of the second, 14,000 in all.
 * Overlay positions count along this joined timeline, not within a clip, so a change to one part's
 * duration means moving the texts after it.
 */
import type { QuizzQuestion } from '../../src/core/model/records/questions';
import type { TipOverlay, TipVideo } from '../../src/core/model/records/tips';
import { id } from './ids';
import { MEDIA } from './media';
import type { Note } from './notes';

const file = (name: string): string => `${MEDIA}files/${name}`;
/**
 * The name joins a sign and a colour with a dot, as in parcel.blue; the ending is added here.
 */
const cover = (name: string): string => `${MEDIA}pictures/${name}.svg`;

/**
 * Makes a quiz of one question. The number spaces out the identifiers: number 1 gives the question
 * 2010 and its choices 2011 to 2013, number 2 starts at 2020. More than nine answers would run
 * into the next number's question. The parameter right is an index from zero, while the stored
 * value counts from one: right = 1 marks the second answer, whose value is 2. The marking stays
 * with the choice, so the random display order does not affect it.
 */
const ask = (
  number: number,
  title: string,
  explanation: string,
  answers: readonly string[],
  right: number,
): { readonly questions: readonly QuizzQuestion[] } => ({
  questions: [
    {
      _id: id('tip', 2000 + number * 10),
      type: 'simple',
      title,
      explanation,
      icons: [],
      choicesOrderType: 'random',
      choices: answers.map((name, index) => ({
        _id: id('tip', 2001 + number * 10 + index),
        value: index + 1,
        name,
        label: name,
        good: index === right,
        icons: [],
      })),
    },
  ],
});

/**
 * NonNullable is needed because content is optional on an overlay, and an optional type can not be
 * indexed directly.
 */
type Layout = NonNullable<TipOverlay['content']>['layoutModel'];

/**
 * The number must differ for each text of the lifting film, since it makes up the overlay's cid.
 * Text 3 spans 5000 to 8000, exactly the time of the held picture, and is also linked to part-2;
 * text 4 starts at 8300, when the second clip is already running.
 */
const text = (
  number: number,
  [startPos, endPos]: readonly [number, number],
  layoutModel: Layout,
  value: string,
): TipOverlay => ({ cid: `lifting-text-${number}`, startPos, endPos, content: { layoutModel, value } });

/** Two clips put together, with a still picture between them that carries a text. */
const lifting: TipVideo = {
  coverImageUrl: cover('parcel.blue'),
  videoMetaData: {
    assets: [
      {
        cid: 'take-hold',
        url: file('lifting-take-hold.mp4'),
        type: 'video-generic',
        duration: 6000,
        ratio: 1,
      },
      { cid: 'stand-up', url: file('lifting-stand-up.mp4'), type: 'video-generic', duration: 6000, ratio: 1 },
    ],
    timeline: [
      { cid: 'part-1', assetId: 'take-hold', startPos: 0, endPos: 5000, duration: 5000 },
      { cid: 'part-2', assetId: 'take-hold', startPos: 5000, endPos: 5000, duration: 3000 },
      { cid: 'part-3', assetId: 'stand-up', startPos: 0, endPos: 6000, duration: 6000 },
    ],
    overlays: [
      text(1, [300, 2300], 'simple-top', 'Go as close as you can'),
      text(2, [2500, 4900], 'box-with-bars', 'Bend your knees, not your back'),
      {
        ...text(3, [5000, 8000], 'white-transparent-box', 'Too heavy?\nAsk a colleague now.'),
        linkedTimelinePart: 'part-2',
      },
      text(4, [8300, 10_600], 'gradient-bottom', 'Your legs do the work'),
      text(5, [10_800, 13_800], 'surrounded-text', 'Turn with your feet\nnever with your back'),
    ],
  },
};

/** Tips to watch, to listen to, and to answer. */
export const filmNotes: readonly Note[] = [
  {
    type: 'tips',
    title: 'Lift a box without your back',
    text: 'Three moves that you will **never forget**:\n\n1. Go close\n2. Bend your knees\n3. Stand up with the box against you',
    sign: 'parcel',
    colour: 'blue',
    category: 1,
    author: 10,
    daysAgo: 2,
    likes: 6,
    usefulls: 4,
    page: {
      type: 'video',
      video: [lifting],
      quizz: ask(
        1,
        'What do you bend when you lift?',
        'Strong legs carry what a back can not.',
        ['Your back', 'Your knees', 'Your neck'],
        1,
      ),
    },
  },
  {
    type: 'tips',
    title: 'Where the pallet truck sleeps',
    text: 'Inside the yellow line, forks down.',
    sign: 'forklift',
    colour: 'yellow',
    category: 3,
    author: 11,
    daysAgo: 6,
    likes: 3,
    usefulls: 1,
    page: {
      type: 'video',
      video: [{ value: file('parking-pallet-truck.mp4'), coverImageUrl: cover('forklift.yellow') }],
    },
  },
  {
    type: 'podcast',
    title: 'A calm voice in half a minute',
    text: 'Listen to it before your first call of the day.',
    sign: 'headset',
    colour: 'purple',
    category: 5,
    author: 9,
    daysAgo: 8,
    likes: 2,
    page: { type: 'podcast', audio: [{ value: file('calm-on-the-phone.mp3') }] },
  },
  {
    type: 'information',
    title: 'The green cross is closer than you think',
    text: 'Every hall has **two** first aid boxes: one at the gate, one at the stairs. Look for the green cross.',
    sign: 'first-aid',
    colour: 'green',
    category: 4,
    author: 12,
    daysAgo: 4,
    usefulls: 5,
    page: {
      quizz: ask(
        2,
        'How many first aid boxes are there in a hall?',
        'One at the gate, one at the stairs.',
        ['One', 'Two', 'Four'],
        1,
      ),
    },
  },
  {
    type: 'question',
    title: 'How do you keep your hands warm in hall 4?',
    text: 'With gloves on I can not use the scanner.',
    sign: 'hand',
    colour: 'teal',
    category: 3,
    author: 1,
    daysAgo: 5,
    likes: 2,
    usefulls: 1,
  },
];
