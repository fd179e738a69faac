/*
 * Decides who may post which type of tip and where, and who may use feeds, comments, reactions and
 * sharing. Rules stand at three levels: those of the organisation, those of the main feed and
 * those of each community. To post in a feed, the user needs the consent of the organisation and
 * of that feed; canUserPostTipsType picks the level from its arguments. Membership is read from
 * the groups in the store, so a group that is not there counts as one to which the user does not
 * belong.
 */
import { isStandaloneEnvironment } from '@/core/context/appParamsSelectors';
import type { Id } from '@/core/model/records/common';
import type { MemberConfig, TipTypeConfig, UserGroup } from '@/core/model/records/organisation';
import type { TipType } from '@/core/model/records/tips';
import type { AppState } from '@/core/store/state/AppState';
import { matchIdListInIndexedObject } from '@/helpers/collectionHelpers';
import { memo } from '@/helpers/memo';
import { type GroupsById, getFluxUserGroups, getUserGroups, hasFeedCommunities } from './groups';
import { canUseTipsVideo, getFeedConfig, getSocialLearningConfig } from './memberConfig';

export { getSocialLearningConfig };

// Who may post what, and where?

type UgcConfig = NonNullable<NonNullable<MemberConfig['socialLearningConfig']>['ugcConfig']>;

/**
 * A missing section becomes an empty object, so a switch read from it is undefined and counts as
 * off.
 */
const getUgcConfig = (state: AppState): UgcConfig => getSocialLearningConfig(state).ugcConfig ?? {};

/**
 * Callers deal with a missing or empty list before they come here, since that means no restriction
 * and not membership in nothing.
 */
const isInOneOf = (groups: GroupsById, ids: readonly Id[] | undefined): boolean =>
  matchIdListInIndexedObject({ indexedObject: groups, idList: ids });

/** One switch for lessons and tips. A course that runs on its own has nobody to share with. */
export const canShareCapsule = (state: AppState): boolean =>
  !isStandaloneEnvironment(state) && Boolean(getSocialLearningConfig(state).contentSharingConfig?.enabled);
export { canShareCapsule as canShareTips };

/**
 * The first match in the order of the groups, not in the order of the ids.
 */
const findGroup = memo((groups: GroupsById, ids: readonly Id[]): UserGroup | undefined =>
  groups.find(({ _id }) => ids.includes(_id)),
);

/**
 * Gives the group itself and not a boolean; undefined means that the user is in none of them.
 */
export const isUserInAnyGroupsOf = (state: AppState, groupIds: readonly Id[]): UserGroup | undefined =>
  findGroup(getUserGroups(state), groupIds);

// Everywhere

const isForUser = (groups: GroupsById, { _restrictedUserGroupIds }: TipTypeConfig): boolean =>
  !_restrictedUserGroupIds?.length || isInOneOf(groups, _restrictedUserGroupIds);

/** The first rule about the type that addresses the user. */
const findGlobalRule = (state: AppState, tipType: TipType): TipTypeConfig | undefined =>
  getUgcConfig(state).tipsTypeConfig?.find(
    (rule) => rule.tipType === tipType && isForUser(getUserGroups(state), rule),
  );

export const canUserPostAnyTipsGlobally = (state: AppState): boolean => {
  // Needs the general switch and one enabled rule that addresses the user. All rules are tried, so
  // their order does not matter here, unlike in the check of a single type.
  const { ugcEnabled, tipsTypeConfig = [] } = getUgcConfig(state);
  return (
    Boolean(ugcEnabled) &&
    tipsTypeConfig.some((rule) => rule.isTipTypeEnabled && isForUser(getUserGroups(state), rule))
  );
};
/**
 * The first rule that fits decides, even when it is switched off: a later one that would allow the
 * type is not reached. Without a fitting rule the answer is no.
 */
export const canUserPostTipsTypeGlobally = (state: AppState, tipType: TipType): boolean =>
  Boolean(findGlobalRule(state, tipType)?.isTipTypeEnabled);
/**
 * Uses the same rule that decides on permission, so the two answers cannot come from different
 * rules.
 */
export const tipsRequireValidation = (state: AppState, tipType: TipType): boolean =>
  Boolean(findGlobalRule(state, tipType)?.requireValidation);

export const areUserReactionsAllowed = (state: AppState): boolean =>
  Boolean(getUgcConfig(state).interactionsConfig?.enableReactions);
export const hasSeeReactionsEnabled = (state: AppState): boolean =>
  Boolean(getUgcConfig(state).interactionsConfig?.enableSeeReactions);
/** A course that runs on its own has no service that would keep them. */
export const areCommentsAllowed = (state: AppState): boolean =>
  !isStandaloneEnvironment(state) && Boolean(getUgcConfig(state).interactionsConfig?.enableComment);

// In feeds

const isFeedOpenTo = (groups: GroupsById, restrictedTo: readonly Id[] | undefined): boolean =>
  !restrictedTo?.length || isInOneOf(groups, restrictedTo);

export const isMasterFeedEnabled = (state: AppState): boolean => {
  // The feed must be switched on in any case. Without named groups it is then open to everybody,
  // otherwise only to members of one of them.
  const { mainFeedEnabled, _restrictedAccessUserGroupIds } = getFeedConfig(state);
  return Boolean(mainFeedEnabled) && isFeedOpenTo(getUserGroups(state), _restrictedAccessUserGroupIds);
};

export const hasAnyFeedEnabled = (state: AppState): boolean =>
  isMasterFeedEnabled(state) || hasFeedCommunities(state);

/** In a feed, a rule for named groups lets their members post, whether it is switched on or not. */
const doesSomeRuleAllow = (
  groups: GroupsById,
  rules: readonly TipTypeConfig[] | undefined,
  tipType?: TipType,
): boolean =>
  (rules ?? []).some(
    (rule) =>
      (!tipType || rule.tipType === tipType) &&
      (rule._restrictedUserGroupIds?.length
        ? isInOneOf(groups, rule._restrictedUserGroupIds)
        : rule.isTipTypeEnabled),
  );

export const canUserPostAnyTipsInMasterFeed = (state: AppState): boolean => {
  const { mainFeedEnabled, tipsTypeConfig } = getFeedConfig(state);
  // The organisation must allow posts, the feed must be on, and one of its rules must let the user
  // in. A feed without rules takes no posts.
  return (
    canUserPostAnyTipsGlobally(state) &&
    Boolean(mainFeedEnabled) &&
    doesSomeRuleAllow(getUserGroups(state), tipsTypeConfig)
  );
};

/**
 * Both levels must agree on the type. A feed rule that names group 'a' lets its members post tips
 * only while a general rule allows tips as well.
 */
export const canUserPostParticularTipsInMasterFeed = (state: AppState, tipType: TipType): boolean =>
  canUserPostTipsTypeGlobally(state, tipType) &&
  isMasterFeedEnabled(state) &&
  doesSomeRuleAllow(getUserGroups(state), getFeedConfig(state).tipsTypeConfig, tipType);

const doesCommunityAllow = (
  groups: GroupsById,
  community: UserGroup | undefined,
  tipType?: TipType,
): boolean => {
  // An unknown community has no configuration, so its switch is undefined and the answer is no.
  // When no type is given, a rule about any type will do.
  const { ugcEnabled, tipsTypeConfig } = community?.fluxCommunityConfig ?? {};
  return Boolean(ugcEnabled) && doesSomeRuleAllow(groups, tipsTypeConfig, tipType);
};
const doesFeedAllow = (state: AppState, communityId: Id, tipType?: TipType): boolean => {
  // The community is looked up among the user's own groups. Somebody outside it finds nothing
  // there and may not post, whatever its rules say.
  const groups = getUserGroups(state);
  return doesCommunityAllow(groups, groups.get(communityId), tipType);
};

export const canUserPostAnyTipsInParticularFeed = (state: AppState, communityId: Id): boolean =>
  canUserPostAnyTipsGlobally(state) && doesFeedAllow(state, communityId);
export const canUserPostTipsTypeInParticularFeed = (
  state: AppState,
  communityId: Id,
  tipType: TipType,
): boolean => canUserPostTipsTypeGlobally(state, tipType) && doesFeedAllow(state, communityId, tipType);

/**
 * Without an id, or with an empty one, the question is about the main feed.
 */
export const canUserPostTipsInSomeFeed = (state: AppState, communityId?: Id): boolean =>
  communityId
    ? canUserPostAnyTipsInParticularFeed(state, communityId)
    : canUserPostAnyTipsInMasterFeed(state);

/**
 * The two maps have different parts: the first holds the communities to choose from, the second
 * tells whether a rule addresses the user.
 */
const filterCommunities = memo(
  (communities: GroupsById, groups: GroupsById, tipType: TipType | undefined): GroupsById =>
    communities.filter((community) => doesCommunityAllow(groups, community, tipType)),
);

/**
 * Goes by the communities' own rules; whether the organisation allows the type is answered by
 * canUserPostTipsTypeGlobally.
 */
export const getFeedUserGroupsWhereUserCanPostParticularTips = (
  state: AppState,
  tipType: TipType,
): GroupsById => filterCommunities(getFluxUserGroups(state), getUserGroups(state), tipType);
/**
 * No type is given, so a community is kept as soon as one of its rules lets the user post
 * something.
 */
export const getFeedUserGroupsWhereUserCanPost = (state: AppState): GroupsById =>
  filterCommunities(getFluxUserGroups(state), getUserGroups(state), undefined);

export const canUserPostTipsType = ({
  state,
  tipsType,
  onlyFeed,
  communityId,
}: {
  readonly state: AppState;
  readonly tipsType: TipType;
  /**
   * When this is not set, only the general rules are asked and communityId has no effect.
   */
  readonly onlyFeed?: boolean;
  readonly communityId?: Id;
}): boolean => {
  // The type 'tips' also needs an option of the organisation. It is checked first because it holds
  // for all three places; other types do not depend on it.
  if (tipsType === 'tips' && !canUseTipsVideo(state)) return false;
  if (!onlyFeed) return canUserPostTipsTypeGlobally(state, tipsType);
  return communityId
    ? canUserPostTipsTypeInParticularFeed(state, communityId, tipsType)
    : canUserPostParticularTipsInMasterFeed(state, tipsType);
};
