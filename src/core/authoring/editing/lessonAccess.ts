/*
 * Builds the edit operations for the two ways a lesson is gated, seeing it and starting it. Both
 * gates have the same shape, so factories take the access as an argument and look up which
 * condition or mode field to write. The pure helpers return a changed copy of the lesson, and
 * editOperation turns them into thunks that store it through updateLocalLesson.
 */
import type { Id } from '@/core/model/records/common';
import type { AuthoredLesson } from '../records';
import { editOperation } from './lessonChanges';

// Who sees a lesson, and who may start it, from when and after what.

type Access = 'visibility' | 'activation';
type Mode = AuthoredLesson['visibilityMode'];

/**
 * The literal types from "as const" let an Access value index a lesson with its exact field type.
 */
const conditionFields = { visibility: 'visibilityCondition', activation: 'activationCondition' } as const;
const modeFields = { visibility: 'visibilityMode', activation: 'activationMode' } as const;

/**
 * Replaces the whole list of lessons to complete and keeps the rest of the condition, such as its
 * startDate. A lesson without a condition gets one here, since spreading undefined adds nothing.
 */
const withCapsules = (lesson: AuthoredLesson, access: Access, lessonIds: readonly Id[]): AuthoredLesson => {
  const field = conditionFields[access];
  const condition = lesson[field];
  const capsules = lessonIds.map((_id) => ({ _id }));
  return { ...lesson, [field]: { ...condition, completion: { ...condition?.completion, capsules } } };
};

/** Each mode begins without lessons to complete first. */
const withMode = (lesson: AuthoredLesson, access: Access, mode: Mode): AuthoredLesson => ({
  ...withCapsules(lesson, access, []),
  [modeFields[access]]: mode,
});

const modeOperation = (access: Access) =>
  editOperation((lesson: AuthoredLesson, mode: Mode) => withMode(lesson, access, mode));

export const updateLessonVisibilityMode = modeOperation('visibility');
export const updateLessonActivationMode = modeOperation('activation');

/**
 * Changes both modes in one stored update. The order of the two withMode calls doesn't matter,
 * because each writes only the fields of its own access.
 */
export const updateLessonActivationAndVisibilityMode = editOperation(
  ({
    lesson,
    visibility,
    activation,
  }: {
    readonly lesson: AuthoredLesson;
    readonly visibility: Mode;
    readonly activation: Mode;
  }) => withMode(withMode(lesson, 'activation', activation), 'visibility', visibility),
);

const completionOperation = (access: Access) =>
  editOperation((lesson: AuthoredLesson, lessonIds: readonly Id[]) =>
    withCapsules(lesson, access, lessonIds),
  );

export const updateVisibilityCompletion = completionOperation('visibility');
export const updateActivationCompletion = completionOperation('activation');

const startDateOperation = (access: Access) =>
  editOperation((lesson: AuthoredLesson, startDate?: string) => {
    // Leaving out startDate clears the date: the key is written with undefined over the old value,
    // while completion stays.
    const field = conditionFields[access];
    return { ...lesson, [field]: { ...lesson[field], startDate } };
  });

export const updateVisibilityStartDate = startDateOperation('visibility');
export const updateActivationStartDate = startDateOperation('activation');
