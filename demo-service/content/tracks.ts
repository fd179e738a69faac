import { id } from './ids';
import { lessons } from './lessons/index';
import { picture } from './media';
import { type Text, t } from './text';

const START = '2025-01-06T08:00:00.000Z';
const DAY = 86_400_000;
const inDays = (days: number): string => new Date(Date.now() + days * DAY).toISOString();

interface TrackSource {
  readonly number: number;
  readonly title: Text;
  readonly description: Text;
  readonly sign: string;
  readonly colour: string;
  readonly categories?: readonly number[];
  readonly lessons: readonly number[];
  readonly subTracks?: readonly { readonly name: Text; readonly lessons: readonly number[] }[];
  readonly fields?: object;
}

const sources: readonly TrackSource[] = [
  {
    number: 1,
    title: t('Safe at work', 'En sécurité au travail'),
    description: t('What everybody in the warehouse knows.', "Ce que chacun sait à l'entrepôt."),
    sign: 'shield-check',
    colour: 'blue',
    categories: [1],
    lessons: [1, 24, 2, 13, 4, 6],
    subTracks: [
      { name: t('Fire', 'Incendie'), lessons: [1, 24] },
      { name: t('Machines', 'Machines'), lessons: [2, 13] },
      { name: t('Lifting', 'Porter'), lessons: [4] },
    ],
    fields: {
      validationParams: { type: 'all-lessons' },
      _recommendedUserGroupIds: [{ _userGroupIds: [id('group', 1)], startDate: START }],
    },
  },
  {
    number: 2,
    title: t('First aid', 'Premiers secours'),
    description: t('You can only help.', "Vous ne pouvez qu'aider."),
    sign: 'first-aid-kit',
    colour: 'red',
    categories: [4],
    lessons: [3, 11, 19],
    fields: {
      validationParams: { type: 'all-lessons-with-threshold', threshold: 0.6 },
      _recommendedUserGroupIds: [{ _userGroupIds: [id('group', 1)], startDate: START, endDate: inDays(10) }],
    },
  },
  {
    number: 3,
    title: t('Good with customers', 'À l’aise avec les clients'),
    description: t('At the counter and on the phone.', 'Au guichet et au téléphone.'),
    sign: 'headset',
    colour: 'purple',
    categories: [5],
    lessons: [8, 14, 26],
    fields: { validationParams: { type: 'selected-lessons', _capsuleIds: [id('lesson', 8)] } },
  },
  {
    number: 4,
    title: t('Data and privacy', 'Données et vie privée'),
    description: t('Other people’s data is other people’s.', 'Les données des autres sont aux autres.'),
    sign: 'lock-key',
    colour: 'teal',
    categories: [7],
    lessons: [12, 18],
    fields: {
      validationParams: {
        type: 'selected-lessons-with-threshold',
        _capsuleIds: [id('lesson', 12)],
        threshold: 0.5,
      },
    },
  },
  {
    number: 5,
    title: t('Welcome', 'Bienvenue'),
    description: t('Start here.', 'Commencez ici.'),
    sign: 'hand-waving',
    colour: 'teal',
    lessons: [21, 18],
    fields: { trackType: 'introduction-compulsory' },
  },
  {
    number: 6,
    title: t('Every question', 'Toutes les questions'),
    description: t('One capsule for each kind of question.', 'Une capsule par type de question.'),
    sign: 'question',
    colour: 'yellow',
    lessons: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12],
  },
  {
    number: 7,
    title: t('Every page', 'Toutes les pages'),
    description: t('One capsule for each kind of page.', 'Une capsule par type de page.'),
    sign: 'files',
    colour: 'green',
    lessons: [21, 23, 24, 26, 28, 32],
  },
  {
    number: 8,
    title: t('Every door', 'Toutes les portes'),
    description: t('How capsules open.', "Comment les capsules s'ouvrent."),
    sign: 'door-open',
    colour: 'blue',
    lessons: [38, 40, 42, 44, 47, 48, 51, 52, 53, 56],
  },
  {
    number: 9,
    title: t('Every way to play', 'Toutes les façons de jouer'),
    description: t('Tests, lives, surveys and clocks.', 'Tests, vies, sondages et chronos.'),
    sign: 'dice-five',
    colour: 'purple',
    lessons: [13, 14, 15, 16, 17, 18, 19, 20, 58, 60, 61],
  },
];

export const tracks = sources.map(
  ({ number, title, description, sign, colour, categories = [], subTracks = [], fields = {} }) => ({
    _id: id('track', number),
    title,
    description,
    categories: categories.map((category) => id('category', category)),
    icons: picture(sign, colour),
    rank: number,
    creationDate: START,
    lastUpdate: START,
    subTracks: subTracks.map(({ name }, index) => ({
      _id: id('other', number * 100 + index),
      name,
      rank: index + 1,
    })),
    validationParams: { type: 'all-lessons' },
    _recommendedUserGroupIds: [],
    contentAccessOptions: { showInForMeTrackWidget: true },
    ...fields,
  }),
);

interface TrackPlace {
  readonly _trackId: string;
  readonly _subTrackId?: string;
  readonly rank: number;
}

/** Where a lesson stands in the tracks. */
const getPlaces = (lessonNumber: number): readonly TrackPlace[] =>
  sources.flatMap(({ number, lessons: held, subTracks = [] }) => {
    const rank = held.indexOf(lessonNumber);
    if (rank < 0) return [];
    const part = subTracks.findIndex((subTrack) => subTrack.lessons.includes(lessonNumber));
    return [
      {
        _trackId: id('track', number),
        ...(part >= 0 && { _subTrackId: id('other', number * 100 + part) }),
        rank: rank + 1,
      },
    ];
  });

export const placedLessons = lessons.map(({ number, ...lesson }) => {
  const places = getPlaces(number);
  return {
    ...lesson,
    _trackOrganization: places,
    _accessingTrackIds: places.map(({ _trackId }) => _trackId),
  };
});

export type PlacedLesson = (typeof placedLessons)[number];
