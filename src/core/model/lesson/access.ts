/*
 * Decides whether a lesson is listed and whether it may be started, then explains what still
 * blocks it. One rule builder reads a mode and its matching condition from the lesson, and
 * consults the learner's records, the integration type and a time only when that mode calls for
 * them. The live variants accept the 'live' mode first and hand other modes to the same rule, and
 * the filters apply these rules to whole collections. The later questions look at the activation
 * side alone, one mode at a time, and list the lessons still to be done first.
 */
import type { Map } from 'immutable';
import { createSelector } from 'reselect';
import type { AppState } from '@/core/store/state/AppState';
import { memo } from '@/helpers/memo';
import dayjs from '@/i18n/dates';
import { type Collection, filterItems, listOf } from '../collections';
import { isLMSLikeIntegrationType, PREVIEW_INTEGRATION_TYPE } from '../integrationTypes';
import { findLastTurn } from '../lastTurn';
import { isFullyAchieved } from '../progress/achievement';
import { isLessonSucceeded } from '../progress/scoring';
import type { Id, Iso, Ms } from '../records/common';
import type { Lesson } from '../records/lessons';
import type { LessonActive } from '../records/progress';
import type { DecoratedLesson } from './types';

// Two rules govern every lesson: is it listed, and may it be started?

type MaybeLesson = DecoratedLesson | null | undefined;
/** The learner's records by lesson id. */
type Records = Map<Id, LessonActive> | null | undefined;
type ConditionKey = 'visibilityCondition' | 'activationCondition';
type ModeKey = 'visibilityMode' | 'activationMode';

/**
 * The list is empty when the lesson, the condition or its completion part is missing, so a lesson
 * that names no needed lessons has nothing to wait for.
 */
const getNeededLessons = (lesson: MaybeLesson, key: ConditionKey) =>
  lesson?.[key]?.completion?.capsules ?? [];

/** Once passed, a lesson stays done while the learner takes it again. */
const hasPassedBefore = (record: LessonActive | undefined): boolean => (record?.nbLessonSuccess ?? 0) > 0;

/** What the learner's record of a needed lesson must say. */
export const neededLessonTests = {
  // With nbLessonSuccess at 1 the test passes even if the present attempt is unfinished; at 0 or
  // missing, the attempt itself must be fully achieved.
  completion: (record: LessonActive | undefined): boolean =>
    hasPassedBefore(record) || isFullyAchieved(record),
  // Finishing is not enough here: stats.success must be exactly true, so an attempt without stats
  // does not count unless an earlier success does.
  success: (record: LessonActive | undefined): boolean =>
    hasPassedBefore(record) || (isFullyAchieved(record) && record?.stats?.success === true),
} as const;

/**
 * A needed lesson for which there is no record is tested with undefined rather than skipped. An
 * empty list passes, since every() is true when there is nothing to check.
 */
const areNeededLessonsDone = (key: ConditionKey, isDone: (record: LessonActive | undefined) => boolean) =>
  memo((lesson: MaybeLesson, records: Records): boolean =>
    getNeededLessons(lesson, key).every(({ _id }) => isDone(records?.get(_id))),
  );

/**
 * Built once at load and looked up by key. Building them inside a call would create a new memo
 * wrapper each time, which could remember nothing from earlier calls.
 */
const completionTests = {
  visibilityCondition: areNeededLessonsDone('visibilityCondition', neededLessonTests.completion),
  activationCondition: areNeededLessonsDone('activationCondition', neededLessonTests.completion),
};

/**
 * Same shape as completionTests, so the access rule can pick either table by mode and then index
 * it by condition.
 */
const successTests = {
  visibilityCondition: areNeededLessonsDone('visibilityCondition', neededLessonTests.success),
  activationCondition: areNeededLessonsDone('activationCondition', neededLessonTests.success),
};

/**
 * Gives back the test itself, not its result: the caller still has to call it with a lesson and
 * the records.
 */
export const getIsCompletionValidatedForLessonCondition = (key: ConditionKey) => completionTests[key];

/**
 * The default for now is evaluated at each call and not when the key is bound, so the exported
 * tests below do not freeze the time at which the module loaded.
 */
export const getIsCompletionValidatedForDateCondition =
  (key: ConditionKey) =>
  (lesson: MaybeLesson, now: Ms = Date.now()): boolean => {
    // Without a date the condition holds. A date equal to now has passed: a start at 1000 ms is
    // met when now is 1000, not yet at 999. An unreadable date gives NaN, which compares as false
    // and keeps the condition unmet.
    const startDate = lesson?.[key]?.startDate;
    return !startDate || new Date(startDate).getTime() <= now;
  };

/**
 * These two look at the date alone, whatever the lesson's mode is. The full rules below consult
 * the date only under the 'date' mode.
 */
export const isLessonVisibleAtDate = getIsCompletionValidatedForDateCondition('visibilityCondition');
export const isLessonActivatedAtDate = getIsCompletionValidatedForDateCondition('activationCondition');

/**
 * The two keys must belong together, both for visibility or both for activation; the types do not
 * stop a mixed pair.
 */
const buildAccessRule =
  (modeKey: ModeKey, conditionKey: ConditionKey) =>
  (lesson: MaybeLesson, records?: Records, integrationType?: string, now?: Ms): boolean => {
    const mode = lesson?.[modeKey];
    // Must come before the switch. A preview opens a lesson in whatever mode, including those that
    // the default case refuses. A missing lesson has no mode and passes too, which is why the
    // cases below can read the lesson without a null check.
    if (!mode || mode === 'always' || PREVIEW_INTEGRATION_TYPE.has(integrationType)) return true;
    switch (mode) {
      case 'lms':
        return isLMSLikeIntegrationType(integrationType);
      case 'code':
        // A record is the proof that the code was used, and it may be attached to the lesson or
        // stand in the records map.
        return Boolean(lesson.lessonActive || records?.has(lesson._id));
      case 'success':
        return successTests[conditionKey](lesson, records);
      case 'completion':
        return completionTests[conditionKey](lesson, records);
      case 'date':
        // When now is undefined, the default parameter of the date test takes the current time.
        return getIsCompletionValidatedForDateCondition(conditionKey)(lesson, now);
      // The 'live' mode ends here, so outside a live session such a lesson is refused. The live
      // variants have to test for it before they call this rule.
      default:
        return false;
    }
  };

export const isLessonVisible = buildAccessRule('visibilityMode', 'visibilityCondition');
export const isLessonActivated = buildAccessRule('activationMode', 'activationCondition');

type AccessRule = typeof isLessonVisible;

/**
 * The rest of the arguments go through unchanged, so for modes other than 'live' the answer is
 * that of isLessonVisible.
 */
export const isLessonVisibleForLive: AccessRule = (lesson, ...rest) =>
  lesson?.visibilityMode === 'live' || isLessonVisible(lesson, ...rest);
export const isLessonActivatedForLive: AccessRule = (lesson, ...rest) =>
  lesson?.activationMode === 'live' || isLessonActivated(lesson, ...rest);

/** The last moment at which a date of these lessons passed. */
export const getLastTurn = memo(
  (lessons: Collection<DecoratedLesson> | null | undefined, now: Ms): Ms =>
    findLastTurn(
      listOf(lessons ?? undefined).flatMap((lesson) => [
        lesson.visibilityCondition?.startDate,
        lesson.activationCondition?.startDate,
        lesson.featuredDate,
        lesson.scheduledActions?.unpublish?.at,
      ]),
      now,
    ),
);

/** A filter over a map or a list of lessons that keeps its kind; null when there is nothing to filter. */
const buildFilter = (rule: AccessRule) =>
  memo(
    (
      lessons: Collection<DecoratedLesson> | null | undefined,
      records: Records,
      integrationType: string | undefined,
      now: Ms,
    ): Collection<DecoratedLesson> | null =>
      lessons
        ? filterItems(lessons, (lesson: DecoratedLesson) => rule(lesson, records, integrationType, now))
        : null,
  ) as <Lessons extends Collection<DecoratedLesson> | null | undefined>(
    lessons: Lessons,
    records: Records,
    integrationType: string | undefined,
    now: Ms,
  ) => NonNullable<Lessons> | Extract<Lessons, null>;

/**
 * Keeps what may be listed; a lesson in the result may still be locked.
 */
export const filterAvailableLessons = buildFilter(isLessonVisible);
/**
 * Both questions must be answered yes: a lesson that is visible but still waits for its activation
 * date is left out.
 */
export const filterAvailableLessonsForLives = buildFilter(
  (...args) => isLessonVisibleForLive(...args) && isLessonActivatedForLive(...args),
);
/**
 * Activation by a live session is enough to keep a lesson, even one that is not visible. For other
 * activation modes only visibility counts, so a lesson that is still locked can stay in the
 * result.
 */
export const getLiveUsableLessons = buildFilter(
  (lesson, ...rest) =>
    !lesson?.disableLiveCreationInApp &&
    (lesson?.activationMode === 'live' || isLessonVisibleForLive(lesson, ...rest)),
);

// Why can't it be started yet?

const hasActivationMode = (mode: Lesson['activationMode']) => (lesson: MaybeLesson) =>
  lesson?.activationMode === mode;

/**
 * These compare the mode only and do not say whether its condition is met. A missing lesson
 * matches none of them.
 */
export const isCompletionActivatedLesson = hasActivationMode('completion');
export const isSuccessActivatedLesson = hasActivationMode('success');
export const isCodeActivatedLesson = hasActivationMode('code');
export const isStartDateActivatedLesson = hasActivationMode('date');
export const isLiveActivatedLesson = hasActivationMode('live');
export const isLMSActivatedLesson = hasActivationMode('lms');
/**
 * Looks only at the record attached to the lesson, whereas the 'code' access rule also accepts one
 * from the records map.
 */
export const lessonHasBeenScanned = (lesson: MaybeLesson): boolean => Boolean(lesson?.lessonActive);

/**
 * No date gives the present moment, so the result cannot tell "no date" from "today". A caller to
 * whom this matters must check startDate itself, as lessonActivationDateReached does.
 */
const toDate = (iso: Iso | undefined): Date => (iso ? new Date(iso) : new Date());

export const lessonVisibilityStartDate = (lesson: MaybeLesson): Date =>
  toDate(lesson?.visibilityCondition?.startDate);
export const lessonActivationStartDate = (lesson: MaybeLesson): Date =>
  toDate(lesson?.activationCondition?.startDate);
/** A lesson without a date still waits for one. */
export const lessonActivationDateReached = (lesson: MaybeLesson, now: Ms = Date.now()): boolean =>
  Boolean(lesson?.activationCondition?.startDate) && now >= lessonActivationStartDate(lesson).getTime();

/**
 * For this mode there is no further condition to test, so the mode alone answers the question.
 */
export { isLiveActivatedLesson as lessonNeedLiveActivation };
export const lessonNeedLMSActivation = (lesson: MaybeLesson, integrationType?: string): boolean =>
  isLMSActivatedLesson(lesson) && !isLMSLikeIntegrationType(integrationType);
/**
 * Takes no integration type, so a preview that isLessonActivated would let through changes nothing
 * here.
 */
export const lessonNeedCompletionActivation = (lesson: MaybeLesson, records: Records): boolean =>
  isCompletionActivatedLesson(lesson) && !completionTests.activationCondition(lesson, records);
export const lessonNeedSuccessActivation = (lesson: MaybeLesson, records: Records): boolean =>
  isSuccessActivatedLesson(lesson) && !successTests.activationCondition(lesson, records);
export const lessonNeedCodeActivation = (lesson: MaybeLesson): boolean =>
  isCodeActivatedLesson(lesson) && !lessonHasBeenScanned(lesson);
/**
 * A now left undefined is passed on, and lessonActivationDateReached then uses the current time.
 */
export const lessonNeedStartDateActivation = (lesson: MaybeLesson, now?: Ms): boolean =>
  isStartDateActivatedLesson(lesson) && !lessonActivationDateReached(lesson, now);

/** The day on which a campaign opens the lesson to the user's groups, the earliest of them; null without campaigns. */
export const getLessonCampaignDayActivation: (
  state: AppState,
  lesson: MaybeLesson,
) => Date | null | undefined = createSelector(
  [
    (state: AppState) => state.tracks.tracks,
    (state: AppState) => state.userGroups.userGroups,
    (_state: AppState, lesson: MaybeLesson) => lesson,
  ],
  (tracks, userGroups, lesson) => {
    const campaigns = lesson?.campaignConfig?.accessingCampaigns;
    // Null means that the lesson belongs to no campaign. When it has campaigns but none reaches
    // the user's groups, the list of openings is empty and min() gives undefined.
    if (!campaigns?.length) return null;
    const openings = tracks.toList().flatMap((track) => {
      // Takes the first group of the track that the user is in, so a track yields at most one
      // opening even for a user in several of its groups.
      const group = track?.campaignConfig?.campaignGroups?.find(
        ({ _groupId }) => _groupId && userGroups.has(_groupId),
      );
      // A campaign's id is compared with the id of a track: the track holds the groups and their
      // start dates, the lesson holds the delay. Both are needed to give a day. With a group
      // starting on 1 March and startsIn 3, the lesson opens on 4 March; without startsIn, on 1
      // March.
      const campaign = campaigns.find(({ _campaignId }) => _campaignId === track?._id);
      return group && campaign
        ? [
            dayjs(group.startDate)
              .add(campaign.startsIn ?? 0, 'day')
              .toDate(),
          ]
        : [];
    });
    return openings.min();
  },
);

// Lessons to do first

export const getCompletionActivationLessonsIds = memo((lesson: MaybeLesson): readonly Id[] =>
  getNeededLessons(lesson, 'activationCondition').map(({ _id }) => _id),
);

type LessonsById = Map<Id, DecoratedLesson>;

/**
 * Follows the order of the condition and drops ids that are not in the map, so the result can be
 * shorter than the list of needed lessons.
 */
export const getAvailableCompletionLessons = memo(
  (lessons: LessonsById | undefined, lesson: MaybeLesson): readonly DecoratedLesson[] =>
    getCompletionActivationLessonsIds(lesson).flatMap((id) => lessons?.get(id) ?? []),
);
export const getNotAchievedAvailableCompletionLessons = memo(
  (lessons: LessonsById | undefined, lesson: MaybeLesson): readonly DecoratedLesson[] =>
    getAvailableCompletionLessons(lessons, lesson).filter(({ lessonAchieved }) => !lessonAchieved),
);
/**
 * Judges by the record attached to the needed lesson itself, not by a records map as the access
 * rules do.
 */
export const getNotSucceededAvailableCompletionLessons = memo(
  (lessons: LessonsById | undefined, lesson: MaybeLesson): readonly DecoratedLesson[] =>
    getAvailableCompletionLessons(lessons, lesson).filter(
      (needed) => !isLessonSucceeded(needed.lessonActive, needed),
    ),
);

// Schedule and codes

export const getLessonSchedulePublishAt = (lesson: MaybeLesson) => lesson?.scheduledActions?.publish?.at;
export const getLessonScheduleUnPublishAt = (lesson: MaybeLesson) => lesson?.scheduledActions?.unpublish?.at;
/** It can be opened until a day that is still to come. */
export const isEphemeralLesson = (lesson: MaybeLesson, isAchievedIncluded = false): boolean => {
  const lastMoment = getLessonScheduleUnPublishAt(lesson);
  // A moment equal to now is already over. The clock is read at each call, so the answer changes
  // as time passes and must not be cached on the lesson alone.
  const isOver = Boolean(lastMoment) && new Date(lastMoment ?? '').getTime() <= Date.now();
  return Boolean(lastMoment) && !isOver && (isAchievedIncluded || !lesson?.lessonAchieved);
};

type Codes = NonNullable<Lesson['barcodes']>;

/**
 * One shared array, so lessons without codes get the same reference each time and nothing
 * downstream sees a change. It must not be modified.
 */
const NO_CODES: Codes = [];

export const getAllLessonCodes = (lesson: MaybeLesson): Codes => lesson?.barcodes ?? NO_CODES;
export const getLessonBarCodes = memo(
  (lesson: MaybeLesson): Codes =>
    getAllLessonCodes(lesson).filter(({ barCodeType }) => barCodeType === 'barcode'),
);
export const getLessonQrCodes = memo(
  (lesson: MaybeLesson): Codes => getAllLessonCodes(lesson).filter(({ barCodeType }) => barCodeType === 'qr'),
);

/** People type codes as they like. */
export const isSameCode = (one: string | undefined, other: string): boolean =>
  one?.trim().toLowerCase() === other.trim().toLowerCase();
/**
 * A blank code matches nothing, even if a stored value is blank as well. Otherwise " Ab12 " finds
 * "aB12", since both sides are trimmed and lowercased.
 */
export const isCodeRelatedToLesson = (lesson: MaybeLesson, code: string | undefined): boolean =>
  Boolean(code?.trim()) && getAllLessonCodes(lesson).some(({ value }) => isSameCode(value, code ?? ''));
