/*
 * Times the rules of learning on a large made-up organisation: joining lessons with the learner's
 * records, joining them again after one answer, and finding the next step in a lesson. Each timing
 * is a median, which keeps a single slow run from deciding. One figure is no time but a count: how
 * many changes elsewhere in the state make the lessons be joined anew.
 */
import { getFirstIncompleteContentOrQuestion, getNextLessonContent } from '@/core/model/lesson/progression';
import { getAllAvailableLessons, getAllLessons } from '@/core/model/lesson/sources';
import type { AppState } from '@/core/store/state/AppState';
import { inMilliseconds, type Measurement, median } from './measurement';
import { buildLargeOrganisation } from './organisation';

const ROUNDS = 9;

/**
 * Takes synchronous work only: a promise would be timed up to its creation, not its end.
 */
const time = (work: () => unknown): number => {
  const start = performance.now();
  work();
  return performance.now() - start;
};

/** Milliseconds of a first reading: every round has an organisation that nobody has read yet. */
const timeFirstReading = (read: (state: AppState) => unknown, prepare: (state: AppState) => AppState) =>
  median(
    Array.from({ length: ROUNDS }, () => prepare(buildLargeOrganisation())).map((state) =>
      time(() => read(state)),
    ),
  );

/**
 * Gives the state after one answer. The first reading happens here, outside the clock, so that
 * what is timed later is the second one, for a state in which a single record differs.
 */
const answerOneQuestion = (state: AppState): AppState => {
  getAllAvailableLessons(state);
  const { lessonsActive } = state;
  const [record] = lessonsActive.lessonsActive.values();
  if (!record) throw new Error('The organisation has no progress.');
  // Dropping the first answer makes the record differ from the one already read; the copy leaves
  // the old record as it was.
  const changed = { ...record, answers: record.answers?.slice(1) };
  return {
    ...state,
    lessonsActive: {
      ...lessonsActive,
      lessonsActiveTemp: lessonsActive.lessonsActiveTemp.set(record._lessonId, changed),
    },
  };
};

/**
 * Each change replaces a part of the state with a new object but leaves lessons and records alone.
 * getAllLessons should then hand back the very same object, so the comparison is by identity, and
 * the goal of 0 means that none of the three caused a new join.
 */
const countRebuilds = (): number => {
  const state = buildLargeOrganisation();
  const lessons = getAllLessons(state);
  const changes: readonly Partial<AppState>[] = [
    { share: { ...state.share } },
    { userProfile: { ...state.userProfile, points: 10 } },
    { timelineActions: { ...state.timelineActions } },
  ];
  return changes.filter((change) => getAllLessons({ ...state, ...change }) !== lessons).length;
};

/** For every lesson that the learner has begun: half of them are finished, and looked through to the end. */
const timeNextStep = (): number => {
  const lessons = [...getAllLessons(buildLargeOrganisation()).values()].filter(
    ({ lessonActive }) => lessonActive,
  );
  // The median is over lessons, each timed once with both calls together, so it stands for one
  // typical lesson and not for the sum.
  return median(
    lessons.map((lesson) =>
      time(() => {
        const { lessonActive } = lesson;
        getFirstIncompleteContentOrQuestion({
          lesson,
          lessonActive: lessonActive ?? undefined,
          contentPagesShouldBeCompleted: true,
        });
        getNextLessonContent({ lesson, chapterIndex: 0, contentType: 'quizz', contentIndex: 5 });
      }),
    ),
  );
};

export const measure = (): readonly Measurement[] => [
  inMilliseconds(
    '2,000 lessons joined with 500 records',
    timeFirstReading(getAllLessons, (state) => state),
    25,
  ),
  inMilliseconds(
    'the same after one answer',
    timeFirstReading(getAllAvailableLessons, answerOneQuestion),
    25,
  ),
  { name: 'joined again after changes elsewhere', value: countRebuilds(), unit: 'times', limit: 0 },
  inMilliseconds('what comes next in a lesson', timeNextStep(), 1),
];
