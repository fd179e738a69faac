/*
 * Provides the edit operations for a lesson's plain settings. Most come from the setting factory,
 * which copies the lesson with one field replaced and hands it to editOperation to be stored
 * through updateLocalLesson. Settings nested in an object, such as session creation, validation
 * and scheduled actions, have operations that copy the enclosing object as well, so that its other
 * fields survive where only one is changed.
 */
import type { Thunk } from '@/core/store/types';
import type { AuthoredLesson } from '../records';
import { editOperation } from './lessonChanges';
import { withoutFields } from './paths';

// The settings of a lesson that are one field each.

interface OfLesson {
  readonly lesson: AuthoredLesson;
}

/**
 * Field is inferred from the name passed in, so each operation accepts only values of that field's
 * type. The value is stored as given, without any check of range or format.
 */
const setting = <Field extends keyof AuthoredLesson>(field: Field) =>
  editOperation((lesson: AuthoredLesson, value: AuthoredLesson[Field]) => ({ ...lesson, [field]: value }));

export const updateLessonVisibility = setting('visibility');
export const updateBonusPoints = setting('bonusPoints');
export const updateTimeManagement = setting('timeManagement');
export const updateLessonImages = setting('images');

const setSource = setting('source');
/**
 * Wraps the plain setter so that the thunk returns nothing, where the other operations give back
 * the update they dispatched.
 */
export const updateLessonSource =
  (lesson: AuthoredLesson, source: AuthoredLesson['source']): Thunk =>
  (dispatch) => {
    dispatch(setSource(lesson, source));
  };

/**
 * Sets the lesson's own threshold only. It doesn't touch validationParams, whereas
 * updateValidationParams can overwrite this field.
 */
export const updateValidationThreshold = setting('validationThreshold');
export const updateMaxRetry = setting('maxRetry');
export const updateForumDisable = setting('forumDisable');
export const updateLiveDisableForLesson = setting('disableLiveCreationInApp');
export const updatePlayMode = setting('playMode');
export const updateRank = setting('rank');
export const updateRankingMode = setting('rankingMode');
export const updateSharedAccess = setting('sharedAccess');
export const updateLessonRegistrationMode = setting('registrationMode');
export const updateLessonLevel = setting('level');
export const updateLessonFeaturedDate = setting('featuredDate');
export const updateLessonCreator = setting('_creatorId');
export const updateLessonCreatorGroup = setting('_creatorGroupId');
export const updateLessonAccessGroups = setting('_accessingUserGroupIds');
export const updateLessonInternalUrl = setting('url');
export const updateLessonLmsBaseUrl = setting('lmsBaseUrl');
export const updateExternalId = setting('_externalId');
export const updateExternalCourseId = setting('_externalCourseId');
export const updateExternalSessionLmsId = setting('_externalSessionLmsId');
export const updateExternalSessionTmsId = setting('_externalSessionTmsId');
export const updateExternalActionTmsId = setting('_externalActionTmsId');
export const updateExternaleActionScoId = setting('_externalActionScoId');
export const updateExternalCentralReference = setting('centralReference');

/**
 * Goes through withoutFields instead of setting a value, unlike updateLessonImages, which writes
 * the one it is given.
 */
export const removeLessonImages = editOperation((lesson: AuthoredLesson) =>
  withoutFields(lesson, ['images']),
);

/**
 * This operation and the next two take one object with the lesson inside, not the lesson and value
 * as separate arguments.
 */
export const updateLessonTitle = editOperation(
  ({ lesson, title }: OfLesson & { readonly title: string }) => ({ ...lesson, title }),
);
export const updateLessonSummary = editOperation(
  ({ lesson, summary }: OfLesson & { readonly summary: string }) => ({ ...lesson, summary }),
);
export const updateLessonOnlyInTrackVisibility = editOperation(
  ({ lesson, onlyAvailableInTracks }: OfLesson & { readonly onlyAvailableInTracks: boolean }) => ({
    ...lesson,
    onlyAvailableInTracks,
  }),
);

/**
 * Does for sessionCreationSettings what setting does for the lesson. A lesson without these
 * settings gets an object with just the one field, as spreading undefined adds nothing.
 */
const sessionSetting = <Field extends keyof NonNullable<AuthoredLesson['sessionCreationSettings']>>(
  field: Field,
) =>
  editOperation(
    (lesson: AuthoredLesson, value: NonNullable<AuthoredLesson['sessionCreationSettings']>[Field]) => ({
      ...lesson,
      sessionCreationSettings: { ...lesson.sessionCreationSettings, [field]: value },
    }),
  );

export const updateSessionCreationModeOnLesson = sessionSetting('mode');
export const updateSessionCreationRestrictedGroupIdsOnLesson = sessionSetting('restrictedUserGroupIds');

type ValidationParams = NonNullable<AuthoredLesson['validationParams']>;

/**
 * Merges into the present validationParams, so the type and threshold chosen earlier stay.
 */
export const updateLessonChaptersToValidate = editOperation(
  (lesson: AuthoredLesson, _chapterIds: ValidationParams['_chapterIds']) => ({
    ...lesson,
    validationParams: { ...lesson.validationParams, _chapterIds },
  }),
);

/**
 * Replaces validationParams entirely, so _chapterIds are lost unless the caller includes them. For
 * the notions type the threshold is also copied to the lesson: a threshold of 0.8 turns a
 * validationThreshold of 0.5 into 0.8. For other types the condition is false, spreading it adds
 * nothing, and 0.5 stays.
 */
export const updateValidationParams = editOperation(
  (lesson: AuthoredLesson, validationParams: ValidationParams) => ({
    ...lesson,
    validationParams,
    ...(validationParams.type === 'notions-success-with-threshold' && {
      validationThreshold: validationParams.threshold,
    }),
  }),
);

type ScheduledActions = NonNullable<AuthoredLesson['scheduledActions']>;

/**
 * Copies two levels, so the other actions and the other fields of this action are kept. Without a
 * value, at is set to undefined while the action's key remains.
 */
export const updateLessonScheduledActionsAtKey = editOperation(
  ({ key, value, lesson }: OfLesson & { readonly key: keyof ScheduledActions; readonly value?: string }) => ({
    ...lesson,
    scheduledActions: { ...lesson.scheduledActions, [key]: { ...lesson.scheduledActions?.[key], at: value } },
  }),
);
