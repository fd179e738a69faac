import { createSelector } from 'reselect';
import { getInjectedLesson } from '@/core/context/build/injectedLesson';
import { APP_INTEGRATION_TYPE, SCORM_LESSON_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import { totalScore } from '@/core/model/lesson/getters';
import { filterFromTrack } from '@/core/model/lesson/groupings';
import { getAllLessons, listChapters } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { selectAllActiveLessons } from '@/core/model/progress/ownRecords';
import { isLessonSucceeded, pointsWon } from '@/core/model/progress/scoring';
import type { LessonActive } from '@/core/model/records/progress';
import { getTracks } from '@/core/model/track/learnerTracks';
import { isTrackSucceeded } from '@/core/model/track/rules';
import type { AppState } from '@/core/store/state/AppState';

// What a learning system that hosts the app is told: of one lesson, or of one track.

export interface LmsPoints {
  readonly raw: number;
  readonly min: number;
  readonly max: number;
}

export type LmsStatus = 'passed' | 'failed' | 'incomplete';
export type LmsCompletion = 'completed' | 'incomplete';

const { SCO_LESSON, SCO_TRACK } = APP_INTEGRATION_TYPE;

export const getLmsData = createSelector(
  [
    (state: AppState) => state.appContext.integrationType,
    // A lesson that was packaged to run on its own needs no name in the address.
    (state: AppState) => state.appContext.integrationId ?? getInjectedLesson()?._id,
    getAllLessons,
    selectAllActiveLessons,
    getTracks,
    (state: AppState) => state.lessonsChapters.chapters,
    (state: AppState) => state.lessonsActive.status === 'loading-success',
  ],
  (integrationType, integrationId, lessons, lessonsActive, tracks, chapters, hasFetchedRecords) => ({
    integrationType,
    integrationId,
    lessons,
    lessonsActive,
    tracks,
    chapters,
    hasFetchedRecords,
  }),
);
type LmsData = ReturnType<typeof getLmsData>;

/**
 * What the learner has done is not known before their records have come, if they come at all: the learning system keeps
 * the last word that it hears, and a course completed long ago must not stand there as one that nobody has begun.
 */
const isProgressKnown = ({ lessonsActive, hasFetchedRecords }: LmsData): boolean =>
  hasFetchedRecords || !lessonsActive.isEmpty();

const hasLoaded = ({ lessons, lessonsActive }: LmsData): boolean =>
  !lessons.isEmpty() && !lessonsActive.isEmpty();

/** The lessons that this start is about; nothing for starts that are about neither a lesson nor a track. */
const getHostedLessons = (data: LmsData): readonly DecoratedLesson[] | undefined => {
  const { integrationType, integrationId = '', lessons } = data;
  if (SCORM_LESSON_INTEGRATION_TYPE.has(integrationType)) {
    const lesson = lessons.get(integrationId);
    return lesson ? [lesson] : [];
  }
  return integrationType === SCO_TRACK ? filterFromTrack(lessons, integrationId) : undefined;
};

const sumOf = (lessons: readonly DecoratedLesson[], count: (lesson: DecoratedLesson) => number): number =>
  lessons.reduce((total, lesson) => total + count(lesson), 0);

const getRecord = ({ lessonsActive }: LmsData, lesson: DecoratedLesson): LessonActive | undefined =>
  lessonsActive.get(lesson._id);

/** The most that a lesson's questions give. One that was not begun has its chapters apart. */
const getMaximum = ({ chapters }: LmsData, lesson: DecoratedLesson): number =>
  totalScore(
    lesson.chapters?.length ? lesson : { ...lesson, chapters: listChapters(chapters.get(lesson._id) ?? []) },
    true,
  );

export const lmsModulePoints = createSelector([getLmsData], (data): LmsPoints | undefined => {
  const lessons = getHostedLessons(data);
  if (!lessons) return { raw: 0, min: 0, max: 0 };
  if (!hasLoaded(data)) return undefined;
  return {
    raw: sumOf(lessons, (lesson) => {
      const record = getRecord(data, lesson);
      return record ? pointsWon(lesson, record, true) : 0;
    }),
    min: 0,
    max: sumOf(lessons, (lesson) => getMaximum(data, lesson)),
  };
});

export const lmsSessionDuration = createSelector([getLmsData], (data): number | undefined =>
  isProgressKnown(data)
    ? sumOf(getHostedLessons(data) ?? [], (lesson) => getRecord(data, lesson)?.timeSpent ?? 0)
    : undefined,
);

const judge = (isFinished: boolean, isSucceeded: boolean): LmsStatus => {
  if (!isFinished) return 'incomplete';
  return isSucceeded ? 'passed' : 'failed';
};

export const lmsGetSessionStatus = createSelector([getLmsData], (data): LmsStatus | undefined => {
  const lessons = getHostedLessons(data);
  if (!lessons) return 'incomplete';
  if (!hasLoaded(data)) return undefined;
  const isAchieved = (lesson: DecoratedLesson) => getRecord(data, lesson)?.achieved === 100;

  if (data.integrationType !== SCO_TRACK) {
    const [lesson] = lessons;
    return judge(
      lesson !== undefined && isAchieved(lesson),
      lesson !== undefined && isLessonSucceeded(getRecord(data, lesson), lesson),
    );
  }
  if (!lessons.length) return undefined;
  const isSucceeded = isTrackSucceeded(data.tracks.get(data.integrationId ?? ''), data.lessons);
  return judge(isSucceeded || lessons.every(isAchieved), isSucceeded);
});

export const lmsCompletionStatus = createSelector([getLmsData], (data): LmsCompletion | undefined => {
  const { integrationType, integrationId, lessons, lessonsActive, tracks } = data;
  if (!isProgressKnown(data)) return undefined;
  if (lessonsActive.isEmpty() || !integrationType || !integrationId) return 'incomplete';
  const complete = (isComplete: boolean): LmsCompletion => (isComplete ? 'completed' : 'incomplete');

  if (!hasLoaded(data)) return undefined;
  if (integrationType === SCO_LESSON) {
    return complete((lessonsActive.get(integrationId)?.achieved ?? 0) >= 100);
  }
  if (integrationType !== SCO_TRACK || !filterFromTrack(lessons, integrationId).length) return undefined;
  return complete(isTrackSucceeded(tracks.get(integrationId), lessons));
});
