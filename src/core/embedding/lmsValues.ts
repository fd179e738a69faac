import { isStandaloneEnvironment } from '@/core/context/appParamsSelectors';
import { getLaunchedContent } from '@/core/context/launch/launch';
import { totalScore } from '@/core/model/lesson/getters';
import { listChapters } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { getTracks } from '@/core/model/track/learnerTracks';
import { isTrackSucceeded } from '@/core/model/track/rules';
import type { AppState } from '@/core/store/state/AppState';
import { getHostedLessons, type HostedProgress, type LessonResult, type LmsStatus } from './hostedProgress';

// What a learning system that hosts the app is told: of one lesson, or of one track. Nothing means that it isn't known.

export interface LmsPoints {
  readonly raw: number;
  readonly min: number;
  readonly max: number;
}

export type LmsCompletion = 'completed' | 'incomplete';

const sumOf = <Item>(items: readonly Item[], count: (item: Item) => number): number =>
  items.reduce((total, item) => total + count(item), 0);

/** Before its chapters have come, nobody can count a lesson. */
export const areChaptersKnown = ({ lessonsChapters }: AppState, lesson: DecoratedLesson): boolean =>
  Boolean(lesson.chapters?.length || lesson.useExternalResults) || lessonsChapters.chapters.has(lesson._id);

/** The most that a lesson's questions give. One that was not begun has its chapters apart. */
const getMaximum = ({ lessonsChapters }: AppState, lesson: DecoratedLesson): number =>
  totalScore(
    lesson.chapters?.length
      ? lesson
      : { ...lesson, chapters: listChapters(lessonsChapters.chapters.get(lesson._id) ?? []) },
    true,
  );

export const lmsModulePoints = (state: AppState, { results }: HostedProgress): LmsPoints | undefined => {
  const lessons = getHostedLessons(state);
  if (!lessons) return { raw: 0, min: 0, max: 0 };
  const known = lessons.flatMap(({ _id }) => results[_id] ?? []);
  if (!known.length || known.some(({ points }) => points === undefined)) return undefined;
  if (!lessons.every((lesson) => areChaptersKnown(state, lesson))) return undefined;
  return {
    raw: sumOf(known, ({ points = 0 }) => points),
    min: 0,
    max: sumOf(lessons, (lesson) => getMaximum(state, lesson)),
  };
};

export const lmsSessionDuration = (state: AppState, { times }: HostedProgress): number | undefined => {
  if (!getLaunchedContent(state)) return 0;
  // Who has just begun has nothing to tell yet, and may have been here yesterday.
  return sumOf(Object.values(times), ({ total }) => total) || undefined;
};

/** The track's rule looks at records, which say nothing of earlier attempts, and go with the session. */
const withSuccess = (lesson: DecoratedLesson, result: LessonResult | undefined): DecoratedLesson => {
  if (result?.status !== 'passed') return lesson;
  const nobodys = { clientId: '', _userId: '', _lessonId: lesson._id };
  return { ...lesson, lessonActive: { ...nobodys, ...lesson.lessonActive, nbLessonSuccess: 1 } };
};

/** A track is finished with all of its lessons, or before them where its rule says so. */
const getTrackStatus = (
  state: AppState,
  { results }: HostedProgress,
  trackId: string,
): LmsStatus | undefined => {
  const lessons = getHostedLessons(state);
  if (!lessons?.length) return undefined;
  if (!Object.keys(results).length) return 'incomplete';
  const reached = lessons.map((lesson) => withSuccess(lesson, results[lesson._id]));
  if (isTrackSucceeded(getTracks(state).get(trackId), reached)) return 'passed';
  return lessons.every(({ _id }) => results[_id] && results[_id].status !== 'incomplete')
    ? 'failed'
    : 'incomplete';
};

/** Whose records are known and hold none of it has not begun. A course that runs on its own knows of no earlier attempt. */
const getLessonStatus = (
  state: AppState,
  { results }: HostedProgress,
  lessonId: string,
): LmsStatus | undefined => {
  const result = results[lessonId];
  if (result || isStandaloneEnvironment(state)) return result?.status;
  return getHostedLessons(state)?.length ? 'incomplete' : undefined;
};

export const lmsGetSessionStatus = (state: AppState, progress: HostedProgress): LmsStatus | undefined => {
  const content = getLaunchedContent(state);
  if (!content) return 'incomplete';
  return content.kind === 'track'
    ? getTrackStatus(state, progress, content.id)
    : getLessonStatus(state, progress, content.id);
};

/** A lesson is completed by its end, a track by its success. */
export const lmsCompletionStatus = (state: AppState, progress: HostedProgress): LmsCompletion | undefined => {
  const status = lmsGetSessionStatus(state, progress);
  if (!status) return undefined;
  const isTrack = getLaunchedContent(state)?.kind === 'track';
  return status === 'passed' || (status === 'failed' && !isTrack) ? 'completed' : 'incomplete';
};
