/*
 * Derives what is shown about a lesson: status, labels, the condition for passing, whether
 * sessions may be created, and the user agent of its web views. A lesson and its record are
 * reduced to one status, which selects colours and label from a shared table; a sub-track first
 * combines the statuses of its lessons into one and then uses the same table. Nothing is kept
 * between calls: lesson, record or state come in as arguments.
 */
import type { Map } from 'immutable';
import { Platform } from 'react-native';
import { getIntegrationType } from '@/core/context/appParamsSelectors';
import { isLiveCreationEnabled, isLiveModuleEnabled } from '@/core/context/configuration/memberConfig';
import {
  LESSON_PROGRESSION_STATUS_DATA,
  LESSON_TYPES_DATA,
  LESSON_TYPES_DESKTOP_FILTER_DATA,
  type LessonProgressionStatus,
  type LessonTypeFilter,
  type ProgressionLook,
} from '@/core/learner-api/lists/filterTables';
import type { Page } from '@/core/model/chapter/contentPages';
import { isLessonActivated } from '@/core/model/lesson/access';
import * as getters from '@/core/model/lesson/getters';
import { getLessonProgression, hasStartedLesson } from '@/core/model/lesson/progression';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { selectAllActiveLessons } from '@/core/model/progress/ownRecords';
import { isLessonSucceeded } from '@/core/model/progress/scoring';
import type { Id } from '@/core/model/records/common';
import type { LessonActive } from '@/core/model/records/progress';
import { selectUserGroups } from '@/core/model/user/groups';
import type { AppState } from '@/core/store/state/AppState';
import { getReadableDuration } from '@/i18n/durations';
import { type Translate, translate } from '@/i18n/translator';

type MaybeLesson = DecoratedLesson | null | undefined;
type MaybeRecord = LessonActive | null | undefined;

// Progression

const getLessonProgressionStatus = (
  lesson: MaybeLesson,
  lessonActive: MaybeRecord,
): LessonProgressionStatus => {
  // Below 100 a lesson is in progress once it has at least 1 percent or counts as started, so a
  // started lesson at 0 is 'progress' too. Only when that does not hold does lessonAchieved decide
  // whether there is a result to judge as success or failure.
  const progression = getLessonProgression(lesson, lessonActive);
  if ((progression >= 1 || hasStartedLesson(lessonActive)) && progression < 100) return 'progress';
  if (!lesson?.lessonAchieved) return 'not-started';
  return isLessonSucceeded(lessonActive, lesson) ? 'success' : 'failed';
};

/**
 * A look without a labelKey has no text and gives an empty string.
 */
const translateLabel = ({ labelKey }: ProgressionLook, t: Translate = translate): string =>
  labelKey ? t(labelKey) : '';

export const getLessonProgressionInfos = (
  {
    lesson,
    lessonActive,
  }: {
    readonly lesson: MaybeLesson;
    readonly lessonActive: MaybeRecord;
  },
  t?: Translate,
) => {
  const look = LESSON_PROGRESSION_STATUS_DATA[getLessonProgressionStatus(lesson, lessonActive)];
  // When the caller gave no t, undefined is passed on and the default parameter of translateLabel
  // puts translate in its place.
  return { progressColor: look.color, progressLabel: translateLabel(look, t), type: look.type };
};

/**
 * Several statuses become one, and the order of the tests sets the priority. 'success' with
 * 'not-started' gives 'progress', since the whole is begun but not done; 'success' with 'failed'
 * gives 'failed'. An empty list gives 'not-started'.
 */
const combineStatuses = (statuses: readonly LessonProgressionStatus[]): LessonProgressionStatus => {
  const has = (status: LessonProgressionStatus): boolean => statuses.includes(status);
  const isSomeDone = has('success') || has('failed');
  if (has('progress') || (has('not-started') && isSomeDone)) return 'progress';
  if (has('failed')) return 'failed';
  return has('success') ? 'success' : 'not-started';
};

export const getSubTrackProgressionInfos = ({
  lessons,
  lessonsActive,
}: {
  readonly lessons: readonly DecoratedLesson[];
  readonly lessonsActive: Map<Id, LessonActive> | undefined;
}) => {
  // Without a map, or without an entry in it, the lesson is judged as having no record.
  const statuses = lessons.map((lesson) =>
    getLessonProgressionStatus(lesson, lessonsActive?.get(lesson._id)),
  );
  const look = LESSON_PROGRESSION_STATUS_DATA[combineStatuses(statuses)];
  return {
    progressColor: look.color,
    progressLabel: translateLabel(look),
    progressBgColor: look.bgColor,
    nbSuccessCapsules: statuses.filter((status) => status === 'success').length,
    nbFailedCapsules: statuses.filter((status) => status === 'failed').length,
  };
};

// Labels

const FILTER_TITLES: Readonly<Record<string, string>> = {
  'ephemeral-capsules': 'catalog.filterBar.ephemeralCapsules',
  featured: 'lessonFeatured.title',
  achieved: 'lessonsAchieved.title',
  active: 'header.activeLesson',
  'most-recent': 'mostRecent.title',
  'most-viewed': 'mostViewed.title',
  'top-rated': 'lessonsBestScore.title',
  favorite: 'favoriteContent.title',
  'for-me': 'forMe.title',
  communities: 'communities.title',
};

/**
 * A missing, empty or unknown filter gets the title for all lessons.
 */
export const getLessonFilterLabel = (filter: string | null | undefined, t: Translate = translate): string =>
  t(`global-user:${(filter && FILTER_TITLES[filter]) || 'allLessons'}`);
export const getLessonTypeIcon = (type: string | undefined) =>
  type ? LESSON_TYPES_DATA[type]?.Icon : undefined;
export const getLessonTypeLabel = (type: string | undefined) =>
  type ? LESSON_TYPES_DATA[type]?.label : undefined;
/**
 * An unknown filter gives an empty object, so callers can destructure the result but must expect
 * each field to be undefined.
 */
export const getLessonFilterData = (filter: string): Partial<LessonTypeFilter> =>
  LESSON_TYPES_DESKTOP_FILTER_DATA.get(filter) ?? {};

// What it takes to pass

export const getLessonValidationData = (lesson: MaybeLesson) => {
  // The unit of value depends on the type: points for a score threshold, a number of chapters for
  // selected notions, a percentage otherwise. Points are rounded down: 70 percent of 45 points is
  // 31.5 and gives 31.
  const validationType = getters.getValidationType(lesson);
  const percent = getters.getValidationThresholdPercent(lesson);
  if (validationType === 'score-success-with-threshold')
    return { validationType, value: Math.floor((percent * getters.getLessonPoints(lesson)) / 100) };
  return validationType === 'selected-notions-success'
    ? { validationType, value: getters.getLessonChapterToValidateIds(lesson).length }
    : { validationType, value: percent };
};

/**
 * Types not listed here use NOTIONS_SUCCESS_WITH_THRESHOLD in getLessonValidationLabel, which fits
 * the percentage that getLessonValidationData returns for them.
 */
const VALIDATION_KEYS: Readonly<Record<string, string>> = {
  'score-success-with-threshold': 'SCORE_SUCCESS_WITH_THRESHOLD',
  'selected-notions-success': 'SELECTED_NOTIONS_SUCCESS',
};

type TextFormat = 'extended' | 'short';

export const getLessonValidationLabel = (
  {
    lesson,
    format = 'extended',
  }: {
    readonly lesson: MaybeLesson;
    readonly format?: TextFormat;
  },
  t: Translate = translate,
): string => {
  const { validationType, value } = getLessonValidationData(lesson);
  const key = VALIDATION_KEYS[validationType] ?? 'NOTIONS_SUCCESS_WITH_THRESHOLD';
  return t(`global-user:lesson.startPage.validationInfo.${key}${format === 'short' ? '_mobile' : ''}`, {
    count: value,
  });
};

/**
 * A lesson without a duration is formatted as 0 milliseconds.
 */
export const getLessonReadableMinimumDuration = ({
  lesson,
  format = 'short',
}: {
  readonly lesson: MaybeLesson;
  readonly format?: TextFormat;
}): string => getReadableDuration({ durationInMs: lesson?.timeManagement?.duration ?? 0, format });

// Sessions

export const isSessionCreationAllowedOnLesson = ({
  lesson,
  userGroups,
  liveModuleEnabled,
  liveCreationEnabled,
}: {
  readonly lesson: MaybeLesson;
  readonly userGroups: Map<Id, unknown> | undefined;
  readonly liveModuleEnabled: boolean;
  readonly liveCreationEnabled: boolean;
}): boolean => {
  // The lesson's own settings count only for session lessons. There 'none' refuses, and
  // 'user-group-restricted' asks for one shared group without looking at the live flags; an empty
  // list of groups refuses everybody. Any other case needs both flags.
  const { mode, restrictedUserGroupIds = [] } = lesson?.sessionCreationSettings ?? {};
  if (getters.isSessionLesson(lesson) && mode === 'none') return false;
  if (getters.isSessionLesson(lesson) && mode === 'user-group-restricted')
    return restrictedUserGroupIds.some((id) => userGroups?.has(id));
  return liveModuleEnabled && liveCreationEnabled;
};

/**
 * An integration type rules session creation out before the lesson is looked at.
 */
export const canCreateSessionOnLesson = (state: AppState, lesson: MaybeLesson): boolean =>
  !getIntegrationType(state) &&
  isSessionCreationAllowedOnLesson({
    lesson,
    userGroups: selectUserGroups(state),
    liveModuleEnabled: Boolean(isLiveModuleEnabled(state)),
    liveCreationEnabled: Boolean(isLiveCreationEnabled(state)),
  });

/**
 * Stricter than canCreateSessionOnLesson: both live flags are always needed, and the lesson must
 * exist, have chapters, be activated and not switch live creation off. Session lessons are
 * excluded altogether.
 */
export const canCreateLiveSessionOnCapsule = (state: AppState, lesson: MaybeLesson): boolean =>
  !getIntegrationType(state) &&
  Boolean(isLiveModuleEnabled(state) && isLiveCreationEnabled(state)) &&
  Boolean(lesson) &&
  !lesson?.disableLiveCreationInApp &&
  getters.doesLessonHaveChapters(lesson) &&
  isLessonActivated(lesson, selectAllActiveLessons(state), getIntegrationType(state)) &&
  !getters.isSessionLesson(lesson);

// Web views

const USER_AGENTS: Readonly<Record<string, string>> = {
  ios: 'Mozilla/5.0 (iPhone; CPU iPhone OS 11_4 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15F79',
  android:
    'Mozilla/5.0 (Linux; Android 7.0; SM-A510F Build/NRD90M; wv) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/84.0.4147.105 Mobile Safari/537.36',
  web: 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_14_6) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/77.0.3865.90 Safari/537.36',
};

/**
 * A platform missing from the table gives an empty string.
 */
const getPlatformUserAgent = (): string => USER_AGENTS[Platform.OS] ?? '';

/**
 * The || turns an empty agent into undefined. Both callers rely on this, since their ?? would keep
 * an empty string and never reach the fallback.
 */
export const getScormWantedDefinedAgent = (page: Page | undefined): string | undefined =>
  page?.scormContent?.useragents?.[Platform.OS] || undefined;

/**
 * The agent set on the page comes first, then a default that is not empty, then the one of the
 * platform.
 */
export const getScormUserAgent = ({
  contentPage,
  defaultUserAgent,
}: {
  readonly contentPage?: Page;
  readonly defaultUserAgent?: string;
}): string => getScormWantedDefinedAgent(contentPage) ?? (defaultUserAgent || getPlatformUserAgent());

/**
 * The suffix is added only when a page is given; without one the platform's agent is returned as
 * it is.
 */
export const getWebContentUserAgent = ({
  contentPage,
  suffix = '',
}: {
  readonly contentPage?: Page;
  readonly suffix?: string;
}): string =>
  contentPage
    ? `${getScormWantedDefinedAgent(contentPage) ?? getPlatformUserAgent()}${suffix}`
    : getPlatformUserAgent();
