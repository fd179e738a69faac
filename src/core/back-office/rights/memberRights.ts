/*
 * Turns the checks on rights records into questions about the whole back-office state. `right`
 * finds the acting authorisation and lets it decide, or asks a fallback when there is none; `of`
 * and `withId` adapt it to checks on one group of rights and to checks that need an id. The
 * exports plug checks from the neighbouring modules into these builders. Filters at the end apply
 * the same answers to lists.
 */
import type { Id } from '@/core/model/records/common';
import { memo } from '@/helpers/memo';
import type { Authorisation, BackOfficeState } from '../backOfficeState';
import { isCatalogActive } from '../configuration/appearance';
import {
  currentActingAccount,
  currentAuthorisation,
  getMemberLoggedId,
  hasOptionHierarchy,
  isEnterprise,
  optionTipsActivated,
} from './actingAccount';
import * as animation from './animationChecks';
import { buildAnimationRights } from './authorisationProfiles';
import type { AnimationRights, DiffusionRights, EditionRights } from './authorisationRecords';
import * as content from './contentRights';
import * as diffusion from './diffusionChecks';
import * as editing from './editionChecks';
import * as statistics from './statisticsChecks';

// What the member may do now. An acting authorisation decides alone; without one, the organisation's own account may
// do what its "enterprise" option opens.

type OfMain = (state: BackOfficeState) => boolean;

/**
 * The usual fallback. `always` and `never` replace it where the answer without an authorisation
 * doesn't depend on the member's profile.
 */
const enterprise: OfMain = ({ memberUserProfile }) => isEnterprise(memberUserProfile);
const always: OfMain = () => true;
const never: OfMain = () => false;

/**
 * Builds a question in two exclusive branches: an authorisation that refuses isn't followed by
 * `ofMain`, so an enterprise profile can't win back what its acting authorisation withholds.
 * Checks may return any value, since the result is made a boolean here.
 */
const right =
  <Rest extends readonly unknown[] = readonly []>(
    check: (authorisation: Authorisation, state: BackOfficeState, ...rest: Rest) => unknown,
    ofMain: OfMain = enterprise,
  ) =>
  (state: BackOfficeState, ...rest: Rest): boolean => {
    const authorisation = currentAuthorisation(state);
    return authorisation ? Boolean(check(authorisation, state, ...rest)) : ofMain(state);
  };

/** A check of one of the four groups of rights. */
const of =
  <Group extends keyof Authorisation>(group: Group) =>
  (check: (rights: Authorisation[Group]) => unknown, ofMain?: OfMain) =>
    right((authorisation) => check(authorisation[group]), ofMain);

/**
 * Leaving out the fallback passes undefined on to `right`, whose default parameter then supplies
 * `enterprise`.
 */
const edition = of('editionRights');
const animationRight = of('animationRights');
const statisticsRight = of('statisticsRights');
const diffusionRight = of('diffusionRights');

/**
 * The id matters only to an authorisation. Without one, the enterprise fallback gives the same
 * answer for every id, including undefined.
 */
const withId = (check: (authorisation: Authorisation, id: Id | undefined) => boolean) =>
  right<readonly [id: Id | undefined]>((authorisation, _state, id) => check(authorisation, id));

// Editing

export const hasEditionRights = edition((rights) => rights?.enabled);
/**
 * Without an authorisation a loaded member profile is enough; the enterprise option isn't asked.
 */
export const hasUserCreationConfigEnabled = edition(editing.hasUserCreationConfigAccess, (state) =>
  Boolean(state.memberUserProfile),
);
export const canAccessCategories = edition(editing.hasCategoryAccess);
export const canEditCategories = edition(editing.hasCategoryEditionAccess);
export const canCreateCategory = edition(editing.hasCategoryCreationAccess);
export const canAccessSkills = edition(editing.hasSkillAccess);
export const canEditSkills = edition(editing.hasSkillEditionAccess);
export const canCreateSkill = edition(editing.hasSkillCreationAccess);

export const canCreateLesson = edition((editionRights) => content.hasLessonCreationRights({ editionRights }));

/**
 * Fills in who is asking from the state, so callers pass only the lesson. An undefined lesson can
 * still be allowed, by a right to all lessons or by the enterprise fallback; ownership of it is
 * refused.
 */
const lessonRight = (check: typeof content.hasLessonEditionRights) =>
  right<readonly [lesson: content.OwnedLesson | undefined]>(({ editionRights }, state, lesson) =>
    check({
      editionRights,
      lesson,
      memberId: getMemberLoggedId(state),
      accessingAccount: currentActingAccount(state),
    }),
  );

export const canEditLesson = lessonRight(content.hasLessonEditionRights);
export const canTranslateLesson = lessonRight(content.hasLessonTranslationRights);
/**
 * Reviewing must be granted by an authorisation, so even an enterprise account without one gets
 * no.
 */
export const canReviewCapsule = edition(
  (editionRights) => content.hasLessonReviewRights({ editionRights }),
  never,
);
export const canFeaturedDate = edition(editing.hasFeaturedDateAccess);
export const isLessonAdmin = edition(editing.hasLessonAdminAccess);
/**
 * These three are the same function as `isLessonAdmin`; a change to that check changes them too.
 */
export const canAccessMediaLibrary = isLessonAdmin;
export const canAccessSuggestedQuizz = isLessonAdmin;
export const canAccessExternalContentSources = isLessonAdmin;

/**
 * One shared object, so repeated calls of `getEditionRights` without an authorisation return the
 * same reference.
 */
const ALL_LESSONS: EditionRights = { lessons: { all: true } };

export const getEditionRights = (state: BackOfficeState): EditionRights | undefined => {
  const authorisation = currentAuthorisation(state);
  // Tests the authorisation and not its rights: one that holds no edition rights yields undefined,
  // not the record for all lessons.
  return authorisation ? authorisation.editionRights : ALL_LESSONS;
};

export const canEditDesign = edition(editing.hasEditDesignRights);
export const canAccessFullUserData = edition(editing.hasUserFullDataRights);
/**
 * The fallback needs two things, the enterprise option and the hierarchy option; with an
 * authorisation neither is asked, only its `creatorGroups` setting.
 */
export const canEditCreatorGroups = edition(
  editing.hasCreatorGroupsEditionAccess,
  (state) => enterprise(state) && Boolean(hasOptionHierarchy(state)),
);
export const canEditAuthorisations = edition(editing.hasAuthorisationEditionRights);
export const canEditTips = edition(editing.hasTipsEditionRights);

// Among the learners

export const hasAnimationRights = animationRight((rights) => rights?.enabled);
export const canAccessForum = animationRight(animation.canAccessForum);
export const canAccessRecommendedTracks = animationRight(animation.canAccessRecommendedTracks);
export const canAccessSuggestions = animationRight(animation.canAccessSuggestions);
export const hasAccessToLivePage = animationRight(animation.canAccessLive);
export const canAccessNotifications = animationRight(animation.hasNotificationAccess);

/**
 * Built once when the module loads, because the builder makes a new record on each call.
 * `getAnimationRights` can then return a stable reference to callers that compare by identity,
 * such as memoised functions.
 */
const DEPUTY_ANIMATION = {
  withTips: buildAnimationRights('deputy', true),
  withoutTips: buildAnimationRights('deputy', false),
};

export const getAnimationRights = (state: BackOfficeState): AnimationRights =>
  currentAuthorisation(state)?.animationRights ??
  DEPUTY_ANIMATION[optionTipsActivated(state) ? 'withTips' : 'withoutTips'];

/**
 * The group must be in force and at least one of four areas open. Recommended tracks aren't among
 * the areas, so `{ enabled: true, recommendedTracks: { enabled: true } }` alone gives false.
 */
export const hasAnyActiveAnimationAccess = (state: BackOfficeState): boolean =>
  hasAnimationRights(state) &&
  [canAccessForum, canAccessSuggestions, hasAccessToLivePage, canAccessNotifications].some((check) =>
    check(state),
  );

// Figures

export const hasStatisticsRights = statisticsRight((rights) => rights?.enabled);
export const canAccessCapsulesStats = statisticsRight(statistics.hasCapsulesStatsAccess);
export const canAccessTipsStats = statisticsRight(statistics.hasTipsStatsAccess);
export const canAccessCoachingStats = statisticsRight(statistics.hasCoachingStatsAccess);
export const canAccessUsersStats = statisticsRight(statistics.hasUsersStatsAccess);
export const canAccessGlobalStats = statisticsRight(statistics.canViewGlobalStats);
export const canAccessTracksStats = statisticsRight(statistics.hasTracksStatsAccess);
/**
 * Needs `withId` because the answer can differ from track to track; `canAccessTracksStats` above
 * asks without naming one.
 */
export const canAccessTrackStats = withId(({ statisticsRights }, trackId) =>
  statistics.hasTrackStatsAccess(statisticsRights, trackId),
);

/**
 * Stops at the first area that is open. Tips and coaching figures aren't in the list, so access to
 * those alone doesn't make this true.
 */
export const hasAnyStatsAccess = (state: BackOfficeState): boolean =>
  [canAccessCapsulesStats, canAccessUsersStats, canAccessGlobalStats, canAccessTracksStats].some((check) =>
    check(state),
  );

// Distribution

export const hasDiffusionAccess = diffusionRight((rights) => rights?.enabled);
// The outputs count even where distribution is switched off.
export const canExportScorm = diffusionRight((rights) => rights?.outputs?.scorm, always);
/**
 * `always` means that without an authorisation the links are shown whatever the member's profile
 * says. With one, an absent `outputs` record hides them.
 */
export const shouldDisplayWebappLinks = diffusionRight((rights) => rights?.outputs?.web, always);
export const shouldDisplayAppLinks = diffusionRight((rights) => rights?.outputs?.application, always);

export const canCreateGroups = diffusionRight(diffusion.hasGroupCreationAccess);
export const canAccessGroupPage = diffusionRight(
  (rights) => diffusion.hasSomeGroupsAccess(rights) || diffusion.hasGroupCreationAccess(rights),
);
export const canAccessGroup = withId(({ diffusionRights }, groupId) =>
  diffusion.hasGroupAccess(diffusionRights, groupId),
);
export const canModifyGroup = withId(({ diffusionRights }, groupId) =>
  diffusion.hasGroupModificationAccess(diffusionRights, groupId),
);
export const canCreateTrack = diffusionRight(diffusion.hasTrackCreationAccess);
/**
 * Creation rights alone open the page, but `noTracksAccess` closes it whatever else the
 * authorisation grants.
 */
export const canAccessTrackPage = diffusionRight(diffusion.hasAnyTrackDiffusionAccess);
export const canAccessTrack = withId(({ diffusionRights }, trackId) =>
  diffusion.hasTrackDiffusionAccess(diffusionRights, trackId),
);
export const canManageTrack = withId(({ diffusionRights }, trackId) =>
  diffusion.hasTrackManagingAccess(diffusionRights, trackId),
);
export const canModifyTrack = withId(({ diffusionRights }, trackId) =>
  diffusion.hasTrackModificationAccess(diffusionRights, trackId),
);

/**
 * Half of the answer, kept private: the right to publish counts only while the catalogue is
 * active, which `canPublishToCatalog` asks first. The enterprise fallback is bound by that
 * condition too.
 */
const mayPublish = diffusionRight(diffusion.hasPublishToCatalogRights);
export const canPublishToCatalog = (state: BackOfficeState): boolean =>
  isCatalogActive(state) && mayPublish(state);

interface Identified {
  readonly _id: Id;
}

/**
 * The cast gives the memoised function its generic signature, so callers get back their own type
 * of group.
 */
const keepNotifiable = memo(
  <Group extends Identified>(
    rights: DiffusionRights | undefined,
    groups: readonly Group[],
  ): readonly Group[] => {
    // Without rights to narrow the choice, or with `notifyAll`, the very same array is returned
    // and not a copy.
    if (!rights || rights.notifyAll) return groups;
    const allowed = diffusion.accessNotificationGroups(rights);
    // An empty list is truthy and therefore filters: a content creator's rights, with `notifyAll`
    // false and `notifyGroupsIds` empty, leave no group. With `['g2']`, groups g1 and g2 become g2
    // alone, and the order is kept.
    return allowed ? groups.filter(({ _id }) => allowed.includes(_id)) : groups;
  },
) as <Group extends Identified>(
  rights: DiffusionRights | undefined,
  groups: readonly Group[],
) => readonly Group[];

/** The groups that may be sent notifications. */
export const filterNotificationAllowed = <Group extends Identified>(
  state: BackOfficeState,
  groups: readonly Group[],
): readonly Group[] => keepNotifiable(currentAuthorisation(state)?.diffusionRights, groups);

/**
 * Makes a list filter from any question about an id. A null or missing list becomes an empty one,
 * and each item is checked against the same state. Without an authorisation the check gives one
 * answer for all, so an enterprise account keeps the whole list and others get nothing.
 */
const filterBy =
  (check: (state: BackOfficeState, id: Id) => boolean) =>
  <Item extends Identified>(state: BackOfficeState, items?: readonly Item[] | null): readonly Item[] =>
    (items ?? []).filter(({ _id }) => check(state, _id));

export const filterTrackByAccess = filterBy(canAccessTrack);
/**
 * Filters by the right to see figures, which comes from the statistics rights and is separate from
 * the distribution right used just above.
 */
export const filterTracksByStatsAccess = filterBy(canAccessTrackStats);
