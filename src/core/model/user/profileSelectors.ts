/*
 * Reads people's profiles from the store and shapes them for display. A requested id is first
 * turned into the key under which the profile is kept, and the readers of single parts use that
 * key. What they return is then filtered or joined with the badge rules, skills, categories and
 * lessons held elsewhere in the state. The joining is done by memo-wrapped helpers and a selector
 * that receive just the pieces they need.
 */
import { type Map, OrderedMap } from 'immutable';
import { createSelector } from 'reselect';
import { selectAllCategories } from '@/core/model/category/categories';
import { commonGetLessonsSelectors, filterAndProcessLessons } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Id, Iso } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import type { BadgeRule, UserBadge } from '@/core/model/records/organisation';
import type { Tip } from '@/core/model/records/tips';
import type { AppState } from '@/core/store/state/AppState';
import type { ProfilePart } from '@/core/store/state/users';
import { memo } from '@/helpers/memo';
import dayjs from '@/i18n/dates';
import { getLanguage } from '@/i18n/translator';
import { getCategoryProgressionList } from '../category/categoryProgression';
import type {
  CategoryProgress,
  CategoryProgression,
  ProfileData,
  ProfileRanking,
  ProfileSkill,
  ProfileStats,
  SkillWithLevel,
} from '../records/profiles';
import { isBadgeActive, isCertificationBadge, sortBadgeRulesByActive } from './badgeRules';

type MaybeId = Id | undefined;

const ME = 'me';
/**
 * One shared object, so that missing statistics give the same reference at each call.
 */
const NO_STATS: ProfileStats = {};

// Whose profile

export const getOwnUserId = (state: AppState): MaybeId =>
  (state.profiles.profiles.get(ME)?.get('data') as ProfileData | undefined)?._id;

/**
 * The user's own id comes from the stored data part. Until that is loaded, "me" is recognised but
 * the real id is treated as somebody else's.
 */
export const isOwnUserProfile = (state: AppState, profileId: MaybeId): boolean =>
  profileId === ME || profileId === getOwnUserId(state);

/** Under what a profile is asked for and kept: "me", or somebody else's id. */
export const getRightProfileId = (state: AppState, profileId: MaybeId): string =>
  profileId === undefined || isOwnUserProfile(state, profileId) ? ME : profileId;

// Its parts

const part =
  <Part>(name: ProfilePart) =>
  (state: AppState, profileId: MaybeId): Part | undefined =>
    state.profiles.profiles.get(getRightProfileId(state, profileId))?.get(name) as Part | undefined;

/**
 * The stored values are untyped and the type given here is a cast that nothing checks at run time,
 * so it has to agree with what the reducer stores under that name. Undefined means that the
 * profile or the part isn't stored.
 */
export const getProfileData = part<ProfileData>('data');
export const getProfileBadges = part<readonly UserBadge[]>('badges');
export const getProfileRanking = part<ProfileRanking>('ranking');
export const getProfileTips = part<readonly Tip[]>('tips');
const getLessons = part<readonly Lesson[]>('lessons');
const getSkills = part<readonly ProfileSkill[]>('skills');
const getCategoryProgression = part<readonly CategoryProgress[]>('categoryProgression');
const getContentStats = part<ProfileStats>('contentStats');
const getProgressStats = part<ProfileStats>('progressStats');

export const getProfileContentStats = (state: AppState, profileId: MaybeId): ProfileStats =>
  getContentStats(state, profileId) ?? NO_STATS;
export const getProfileProgressStats = (state: AppState, profileId: MaybeId): ProfileStats =>
  getProgressStats(state, profileId) ?? NO_STATS;

/** Parts that were stored before show at once, however old. */
export const hasProfilePart = (state: AppState, profileId: MaybeId, name: ProfilePart): boolean =>
  Boolean(state.profiles.profiles.get(getRightProfileId(state, profileId))?.has(name));

/**
 * All of these must be marked as fetched before hasFetchAllUserContents is true. It looks them up
 * by the storage key itself, so an own id has to go through getRightProfileId first.
 */
const CONTENT_PARTS: readonly ProfilePart[] = ['data', 'lessons', 'tips', 'contentStats'];

/** An empty list means nothing before it was asked for. */
export const hasFetchAllUserContents = (state: AppState, profileKey: string): boolean =>
  CONTENT_PARTS.every((name) => state.profiles.hasFetch.get(profileKey)?.get(name));

// Badges and certificates

const pickBadges = memo(
  (badges: readonly UserBadge[] | undefined, areCertificates: boolean): readonly UserBadge[] =>
    (badges ?? []).filter((badge) => isCertificationBadge(badge) === areCertificates),
);

/**
 * Certificates and other badges lie in one stored list, and the flag picks one side of it. A list
 * that isn't stored gives an empty result.
 */
export const getProfileCertificates = (state: AppState, profileId: MaybeId): readonly UserBadge[] =>
  pickBadges(getProfileBadges(state, profileId), true);
export const getProfileBadgesWithoutCertificates = (
  state: AppState,
  profileId: MaybeId,
): readonly UserBadge[] => pickBadges(getProfileBadges(state, profileId), false);

/**
 * Splits the rules by the same test as pickBadges does the badges, so that the two sides can be
 * compared. The rules keep the order of the store.
 */
const pickRules = memo((rules: Map<Id, BadgeRule>, areCertificates: boolean): readonly BadgeRule[] =>
  [...rules.values()].filter((rule) => isCertificationBadge(rule) === areCertificates),
);
/**
 * A rule counts as won when isBadgeActive finds a badge for it, which needn't have the same id:
 * for some kinds an equal ruleType is enough.
 */
const keepWon = memo((rules: readonly BadgeRule[], badges: readonly UserBadge[]) =>
  rules.filter((rule) => isBadgeActive(badges, rule)),
);

export const getProfileBadgeRulesWithoutCertificates = (
  state: AppState,
  profileId: MaybeId,
  isOnlyWon: boolean,
): readonly BadgeRule[] => {
  const rules = pickRules(state.badgeRules.badgeRules, false);
  const badges = getProfileBadgesWithoutCertificates(state, profileId);
  // keepWon drops the rules that aren't won, while the sort keeps them behind the won ones. With
  // rules "a" and "b" and a badge for "b" the results are "b" and "b", "a".
  return isOnlyWon ? keepWon(rules, badges) : sortBadgeRulesByActive(rules, badges);
};

/**
 * A rule without data or without a list of lessons gives undefined here and is left out.
 */
const keepRulesOfLesson = memo((rules: readonly BadgeRule[], lessonId: Id) =>
  rules.filter(({ data }) => data?._lessonIds?.includes(lessonId)),
);

/** The certificates that a lesson leads to. */
export const getCertificatesBadgeRulesByLessonId = (state: AppState, lessonId: Id): readonly BadgeRule[] =>
  keepRulesOfLesson(pickRules(state.badgeRules.badgeRules, true), lessonId);

/**
 * Rules and badges are both narrowed to certificates first, so an ordinary badge can't make a
 * certificate look won.
 */
export const getWonCertificateRules = (state: AppState, profileId: MaybeId): readonly BadgeRule[] =>
  keepWon(pickRules(state.badgeRules.badgeRules, true), getProfileCertificates(state, profileId));

// Skills and categories

const joinSkills = memo(
  (
    catalogue: AppState['skills']['skills'],
    levels: readonly ProfileSkill[] | undefined,
  ): readonly SkillWithLevel[] =>
    [...catalogue.values()].flatMap((skill) => {
      // The test is for the entry and not for its level, so a skill at level 0 stays. If an id
      // occurs twice, the first entry counts.
      const own = levels?.find(({ id }) => id === skill._id);
      return own ? [{ ...skill, level: own.level }] : [];
    }),
);

/** In the catalogue's order; what it doesn't hold any more is left out. */
export const getProfileSkills = (state: AppState, profileId: MaybeId): readonly SkillWithLevel[] =>
  joinSkills(state.skills.skills, getSkills(state, profileId));

/**
 * Only the progress depends on the profile; the categories are the same for everybody.
 */
export const getProfileCategoryProgressionList = (
  state: AppState,
  profileId: MaybeId,
): readonly CategoryProgression[] =>
  getCategoryProgressionList(getCategoryProgression(state, profileId), selectAllCategories(state));

// What somebody created

/** Each with the reader's own progress on it. */
export const getAvailableProfileLessons: (state: AppState, profileId: MaybeId) => readonly DecoratedLesson[] =
  createSelector(
    [getLessons, ...commonGetLessonsSelectors],
    (lessons, lessonsActive, liveLessonsActive, chapters, progressByCid, integrationType) => [
      ...filterAndProcessLessons({
        lessons: OrderedMap((lessons ?? []).map((lesson) => [lesson._id, lesson as DecoratedLesson])),
        lessonsActive,
        liveLessonsActive,
        chapters,
        progressByCid,
        integrationType,
      }).values(),
    ],
  );

// Texts

export const formatProfileDate = (date: Iso | undefined): string | undefined =>
  date ? dayjs(date).locale(getLanguage()).format('LL') : undefined;

/**
 * Missing pieces leave no stray separator: group "Team" and department "Logistics" without an
 * entity give "Team • Logistics", and no pieces give an empty string.
 */
export const getProfileEntityGroupAndDepartment = (profile: ProfileData | undefined): string => {
  const { entity, group, dept } = profile?.dataForMember ?? {};
  return [entity, group, dept].filter(Boolean).join(' • ');
};
