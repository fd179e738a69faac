/*
 * Builds the tracks and works out where each lesson stands in them. The hand-written sources are
 * first reduced to lessons that exist; from that reduced list come both the track records and the
 * places that placedLessons adds to the lessons. A track record does not name its lessons: the
 * link is kept on the lesson's side. Everything is computed once, when the module loads, so the
 * order of the constants matters.
 */
import type { Track } from '../../src/core/model/records/tracks';
import type { Sign } from '../media/drawings';
import { type Authored, inDays, type Text, t } from './authored';
import { id } from './ids';
import type { Lesson } from './lessons/builders';
import { lessons } from './lessons/index';
import { picture } from './media';

/**
 * A fixed date, unlike those from inDays: it serves as creation and update date and as the start
 * of recommendations.
 */
const START = '2025-01-06T08:00:00.000Z';
const WAREHOUSE_TEAM = id('group', 1);

/**
 * Numbers stand for records here and become ids further down; `number` itself gives both the id
 * and the rank of the track.
 */
interface TrackSource {
  readonly number: number;
  readonly title: Text;
  readonly description: Text;
  readonly sign: Sign;
  readonly colour: string;
  readonly categories?: readonly number[];
  /** Numbers of lessons, in their order. Those that are not written yet are left out. */
  readonly lessons: readonly number[];
  /**
   * Their lessons should also stand in the track's own list, since a place is looked up there
   * first. A lesson of the track may be in no sub-track, like 30 in track 1.
   */
  readonly subTracks?: readonly { readonly name: Text; readonly lessons: readonly number[] }[];
  /**
   * Spread last into the record, so a field given here replaces the default.
   */
  readonly fields?: Omit<Partial<Authored<Track>>, '_id'>;
}

/**
 * Both ends are included: from(1, 12) gives twelve numbers. If `last` is below `first` the list is
 * empty.
 */
const from = (first: number, last: number): readonly number[] =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

/**
 * Tracks 10 to 13 together hold the numbers 1 to 77, each once. Whoever adds a lesson beyond that
 * has to extend one of the ranges for it to appear there.
 */
const sources: readonly TrackSource[] = [
  {
    number: 1,
    title: t('Safe at work', 'En sécurité au travail'),
    description: t('What everybody in the warehouse knows.', "Ce que chacun sait à l'entrepôt."),
    sign: 'shield',
    colour: 'blue',
    categories: [1],
    lessons: [1, 24, 2, 13, 4, 30],
    subTracks: [
      { name: t('Fire', 'Incendie'), lessons: [1, 24] },
      { name: t('Machines', 'Machines'), lessons: [2, 13] },
      { name: t('Lifting', 'Porter'), lessons: [4] },
    ],
    fields: { _recommendedUserGroupIds: [{ _userGroupIds: [WAREHOUSE_TEAM], startDate: START }] },
  },
  {
    number: 2,
    title: t('First aid', 'Premiers secours'),
    description: t('You can only help.', "Vous ne pouvez qu'aider."),
    sign: 'first-aid',
    colour: 'red',
    categories: [4],
    lessons: [3, 11, 19, 22, 33, 65],
    fields: {
      validationParams: { type: 'all-lessons-with-threshold', threshold: 0.6 },
      _recommendedUserGroupIds: [{ _userGroupIds: [WAREHOUSE_TEAM], startDate: START, endDate: inDays(10) }],
    },
  },
  {
    number: 3,
    title: t('Good with customers', 'À l’aise avec les clients'),
    description: t('At the counter and on the phone.', 'Au guichet et au téléphone.'),
    sign: 'counter',
    colour: 'purple',
    categories: [5],
    lessons: [8, 14, 26, 31],
    fields: { validationParams: { type: 'selected-lessons', _capsuleIds: [id('lesson', 8)] } },
  },
  {
    number: 4,
    title: t('Data and privacy', 'Données et vie privée'),
    description: t('Other people’s data is other people’s.', 'Les données des autres sont aux autres.'),
    sign: 'padlock',
    colour: 'teal',
    categories: [7],
    lessons: [12, 58, 73],
    fields: {
      validationParams: {
        type: 'selected-lessons-with-threshold',
        _capsuleIds: [id('lesson', 12), id('lesson', 58)],
        threshold: 0.5,
      },
    },
  },
  {
    number: 5,
    title: t('Welcome', 'Bienvenue'),
    description: t('Start here.', 'Commencez ici.'),
    sign: 'hand',
    colour: 'teal',
    lessons: [21, 18],
    fields: { trackType: 'introduction-compulsory' },
  },
  {
    number: 6,
    title: t('Finding your way', 'Trouver son chemin'),
    description: t('If you like a hand at the start.', 'Pour un coup de main au début.'),
    sign: 'map',
    colour: 'green',
    lessons: [17],
    fields: { trackType: 'introduction' },
  },
  {
    number: 7,
    title: t('Open catalogue', 'Catalogue ouvert'),
    description: t('Open to everybody who is curious.', 'Ouvert à tous les curieux.'),
    sign: 'books',
    colour: 'purple',
    lessons: [67, 71],
    fields: { trackType: 'catalog' },
  },
  {
    number: 8,
    title: t('Spring campaign', 'Campagne de printemps'),
    description: t('One capsule a week.', 'Une capsule par semaine.'),
    sign: 'flower',
    colour: 'green',
    lessons: [75, 76],
    fields: { campaignConfig: { campaignGroups: [{ _groupId: WAREHOUSE_TEAM, startDate: inDays(-5) }] } },
  },
  {
    number: 9,
    title: t('Old rules', 'Anciennes règles'),
    description: t('They no longer hold.', 'Elles ne valent plus.'),
    sign: 'files',
    colour: 'yellow',
    lessons: [18],
    fields: { disabled: true },
  },
  {
    number: 10,
    title: t('Every question', 'Toutes les questions'),
    description: t('One capsule for each kind of question.', 'Une capsule par type de question.'),
    sign: 'question',
    colour: 'yellow',
    lessons: from(1, 12),
  },
  {
    number: 11,
    title: t('Every page', 'Toutes les pages'),
    description: t('One capsule for each kind of page.', 'Une capsule par type de page.'),
    sign: 'paper',
    colour: 'green',
    lessons: from(21, 36),
  },
  {
    number: 12,
    title: t('Every door', 'Toutes les portes'),
    description: t('How capsules are found and opened.', 'Comment les capsules se trouvent et s’ouvrent.'),
    sign: 'exit',
    colour: 'blue',
    lessons: from(37, 56),
  },
  {
    number: 13,
    title: t('Every way to play', 'Toutes les façons de jouer'),
    description: t('Tests, lives, surveys and clocks.', 'Tests, vies, sondages et chronos.'),
    sign: 'dice',
    colour: 'purple',
    lessons: [...from(13, 20), ...from(57, 77)],
  },
];

/**
 * A number counts as written when some lesson has it as its rank. Tracks left without lessons are
 * dropped. The lists of the sub-tracks stay unfiltered, so a sub-track may appear with no lesson
 * in it.
 */
const written = sources
  .map((source) => ({
    ...source,
    lessons: source.lessons.filter((number) => lessons.some((lesson) => lesson.rank === number)),
  }))
  .filter((source) => source.lessons.length > 0);

/**
 * Track 1 gets 100, 101 and 102 for its three sub-tracks. Ids stay distinct as long as a track has
 * at most a hundred. The index counts from zero, and both callers must take it from the same list.
 */
const getSubTrackId = (track: number, index: number): string => id('other', track * 100 + index);

/**
 * `fields` comes last: track 2 thus replaces 'all-lessons' with its threshold of 0.6, and track 9
 * becomes disabled.
 */
export const tracks: readonly Authored<Track>[] = written.map(
  ({ number, title, description, sign, colour, categories = [], subTracks = [], fields }) => ({
    _id: id('track', number),
    title,
    description,
    categories: categories.map((category) => id('category', category)),
    icons: picture(sign, colour),
    rank: number,
    creationDate: START,
    lastUpdate: START,
    subTracks: subTracks.map(({ name }, index) => ({
      _id: getSubTrackId(number, index),
      name,
      rank: index + 1,
    })),
    validationParams: { type: 'all-lessons' },
    _recommendedUserGroupIds: [],
    contentAccessOptions: { showInForMeTrackWidget: true },
    ...fields,
  }),
);

/**
 * One lesson can have several of these, one for each track that holds it.
 */
export interface TrackPlace {
  readonly _trackId: string;
  readonly _subTrackId?: string;
  readonly rank: number;
}

/** Where a lesson stands in the tracks. */
const getPlaces = (lessonNumber: number): readonly TrackPlace[] =>
  written.flatMap(({ number, lessons: held, subTracks = [] }) => {
    // Looked up in the filtered list, so ranks have no gaps: were lesson 24 not written, lesson 2
    // would move from third to second in track 1. A number listed twice would count at its first
    // place.
    const position = held.indexOf(lessonNumber);
    if (position < 0) return [];
    // The first sub-track that names the lesson wins; -1 means none, and the id is then left out.
    const part = subTracks.findIndex((subTrack) => subTrack.lessons.includes(lessonNumber));
    // Lesson 13 in track 1, with all lessons before it written, gets sub-track 101 and rank 4.
    return [
      {
        _trackId: id('track', number),
        ...(part >= 0 && { _subTrackId: getSubTrackId(number, part) }),
        rank: position + 1,
      },
    ];
  });

/**
 * `_accessingTrackIds` repeats the track ids of the places, in the same order.
 */
export interface PlacedLesson extends Lesson {
  readonly _trackOrganization: readonly TrackPlace[];
  readonly _accessingTrackIds: readonly string[];
}

export const placedLessons: readonly PlacedLesson[] = lessons.map((lesson) => {
  // Lesson 24, for example, stands in track 1 and again in track 11, so it gets two places. A
  // lesson in no track keeps two empty lists.
  const places = getPlaces(lesson.rank);
  // A copy, so the imported lesson stays without these fields.
  return {
    ...lesson,
    _trackOrganization: places,
    _accessingTrackIds: places.map(({ _trackId }) => _trackId),
  };
});
