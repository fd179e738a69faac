import type { Id } from '@/core/model/records/common';
import type { AuthoredLesson } from '../records';

type MaybeLesson = AuthoredLesson | null | undefined;
type NeededLessons = readonly { readonly _id?: Id }[] | undefined;

export const getLessonTrackIds = (lesson: MaybeLesson): readonly Id[] | undefined =>
  lesson?._accessingTrackIds?.filter(Boolean);

/** The lessons to finish before this one is shown. */
export const getLessonVisibilityCompletionCapsules = (lesson: MaybeLesson): NeededLessons =>
  lesson?.visibilityCondition?.completion?.capsules;

/** The lessons to finish before this one may be started. */
export const getLessonActivationCompletionCapsules = (lesson: MaybeLesson): NeededLessons =>
  lesson?.activationCondition?.completion?.capsules;

export const getLessonEditionMode = (lesson: MaybeLesson): string | undefined => lesson?.editionMode;

export const isLessonReadOnly = (lesson: MaybeLesson): boolean => Boolean(lesson?.locked);
