/*
 * Builds the app state of one learner with many lessons, records and tracks, the same content on
 * each call. Numbers stand behind everything: an index gives the id of a lesson, its track, its
 * visibility and its record, so the parts refer to each other without a lookup.
 * `buildLargeOrganisation` makes the lists first and then files them by id in the slices of the
 * state.
 */
import { Map } from 'immutable';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Chapter } from '@/core/model/records/lessons';
import type { LessonActive } from '@/core/model/records/progress';
import type { QuizzQuestion } from '@/core/model/records/questions';
import type { Track } from '@/core/model/records/tracks';
import {
  makeAnswer,
  makeChapter,
  makeLesson,
  makeQuizz,
  makeRecord,
  makeState,
} from '@/core/model/testing/makers';
import type { AppState } from '@/core/store/state/AppState';

const LESSONS = 2000;
const CATALOGUE_LESSONS = 400;
const RECORDS = 500;
const TRACKS = 60;
const CHAPTERS = 4;
/**
 * With four chapters a lesson has 24 questions, so 2,000 lessons hold 48,000. These counts
 * multiply, and a small change here moves the size of the whole state.
 */
const QUESTIONS = 6;

const times = <Item>(count: number, make: (index: number) => Item): readonly Item[] =>
  Array.from({ length: count }, (_item, index) => make(index));

/**
 * Ids must be unique within the list: of two equal ones the map keeps the later item.
 */
const byId = <Item extends { readonly _id: string }>(items: readonly Item[]): Map<string, Item> =>
  Map(items.map((item) => [item._id, item] as const));

/**
 * Choices 0 and 1 of the four are right, 2 and 3 are wrong.
 */
const buildQuestion = (id: string): QuizzQuestion => ({
  _id: id,
  type: 'multiple',
  choices: times(4, (value) => ({ _id: `${id}-${value}`, value, good: value < 2 })),
});

/**
 * Ids grow from the lesson down: question 5 in chapter 2 of `lesson-7` is `lesson-7-2-5`.
 * `buildLearnerRecord` spells out the same ids for its answers, so both must change together.
 */
const buildChapters = (lessonId: string): readonly Chapter[] =>
  times(CHAPTERS, (position) => {
    const id = `${lessonId}-${position}`;
    return makeChapter({
      _id: id,
      type: 'standard',
      name: `Chapter ${position}`,
      contentPages: [{ _id: `${id}-page`, type: 'standard', name: 'Page' }],
      quizz: makeQuizz(
        times(QUESTIONS, (question) => buildQuestion(`${id}-${question}`)),
        { _id: `${id}-quizz` },
      ),
    });
  });

/**
 * Lessons go round the tracks in turn: 0 and 60 both belong to `track-0`. A track holds 33 or 34
 * of the 2,000 lessons.
 */
const trackOf = (index: number): string => `track-${index % TRACKS}`;

/** One in ten opens with the lesson before it, one in ten at a date. */
const buildLesson = (index: number): DecoratedLesson =>
  makeLesson({
    _id: `lesson-${index}`,
    title: `Lesson ${index}`,
    rank: index,
    _accessingTrackIds: [trackOf(index)],
    _trackOrganization: [{ _trackId: trackOf(index), rank: index }],
    ...(index % 10 === 1 && {
      visibilityMode: 'completion',
      visibilityCondition: { completion: { capsules: [{ _id: `lesson-${index - 1}` }] } },
    }),
    ...(index % 10 === 2 && {
      visibilityMode: 'date',
      visibilityCondition: { startDate: '2025-01-01T00:00:00.000Z' },
    }),
  });

/** Every second record is finished, the others stand after the first chapter. */
const buildLearnerRecord = (index: number): LessonActive => {
  // Every fourth lesson has a record. The last one, 499, belongs to `lesson-1996`, so `RECORDS`
  // times 4 must not outgrow `LESSONS`.
  const lessonId = `lesson-${index * 4}`;
  // Counts chapters, not answers: record 2 has 4 × 6 = 24 answers, record 3 has 6. In record 2,
  // position 13 falls to chapter 2, question 1, which gives `lesson-8-2-1`.
  const answered = index % 2 ? 1 : CHAPTERS;
  return makeRecord({
    _id: `record-${index}`,
    clientId: `attempt-${index}`,
    _lessonId: lessonId,
    achieved: index % 2 ? undefined : 100,
    answers: times(answered * QUESTIONS, (position) =>
      makeAnswer(`${lessonId}-${Math.floor(position / QUESTIONS)}-${position % QUESTIONS}`, {
        type: 'choice-ref',
        value: 0,
      }),
    ),
  });
};

const buildTrack = (index: number): Track => ({ _id: trackOf(index), title: `Track ${index}`, rank: index });

/** The state of a learner of a large organisation. Each call makes records of its own, so nothing is remembered. */
export const buildLargeOrganisation = (): AppState => {
  // Lessons 0 to 399 go to the catalogue and the other 1,600 to the private ones, while chapters
  // are made for all of them.
  const lessons = times(LESSONS, buildLesson);
  const records = times(RECORDS, buildLearnerRecord);
  return makeState({
    lessonsCatalog: { lessons: byId(lessons.slice(0, CATALOGUE_LESSONS)) },
    lessonsPrivate: { lessonsPrivate: byId(lessons.slice(CATALOGUE_LESSONS)) },
    lessonsChapters: {
      chapters: Map(lessons.map(({ _id }) => [_id, byId(buildChapters(_id))] as const)),
    },
    lessonsActive: {
      lessonsActive: Map(records.map((record) => [record._lessonId, record] as const)),
    },
    tracks: { tracks: byId(times(TRACKS, buildTrack)) },
  });
};
