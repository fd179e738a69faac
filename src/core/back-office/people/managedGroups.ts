/*
 * Reads groups of users from the back-office state and answers questions about them: which are
 * enabled, which a lesson reaches, who manages them, whether they have room, and who may write
 * which tips. The selectors start from selectUserGroups and look groups up by identifier, skipping
 * identifiers without a record. The later functions take a group or a list of rules as an argument
 * and don't touch the state. Memoised selectors and shared empty values keep results the same
 * object while their inputs stay the same.
 */
import { Map } from 'immutable';
import { createSelector } from 'reselect';
import { type Collection, listOf } from '@/core/model/collections';
import type { Id } from '@/core/model/records/common';
import type { TipTypeConfig } from '@/core/model/records/organisation';
import { memo } from '@/helpers/memo';
import { alphabeticStringComparator, dateComparator } from '@/i18n/comparators';
import type { BackOfficeState, ManagedGroup, ManagedPerson } from '../backOfficeState';
import { getMemberConfig } from '../configuration/configReaders';
import { DEFAULT_TIPS_TYPE_CONFIG } from '../configuration/socialLearning';
import type { StatisticsScope } from '../rights/authorisationRecords';
import { holds, isSameId } from '../rights/grants';
import { getStatsRestrictedUserGroups } from '../rights/statisticsRestrictions';

// An organisation's groups of users, in the order and for the uses that its back office has for them.

type Groups = Map<Id, ManagedGroup>;
type MaybeGroups = Collection<ManagedGroup> | null | undefined;

/**
 * One shared empty map, so that a missing list doesn't look like a new input to the selectors that
 * fall back on it.
 */
const NO_GROUPS: Groups = Map();

/** By rank where groups have one; else the newest first. */
const compareGroups = (one: ManagedGroup, other: ManagedGroup): number => {
  // A missing rank counts as 0 here, so two groups without ranks are compared by their creation
  // dates.
  if ((one.rank || 0) === (other.rank || 0))
    return one.creationDate || other.creationDate
      ? dateComparator({ date1: one.creationDate, date2: other.creationDate })
      : 0;
  if (one.rank === undefined || other.rank === undefined) return 0;
  return one.rank - other.rank;
};

/**
 * The filter makes a new array, so the sort doesn't reorder the caller's list. Groups with a
 * _cursusId are left out only on request.
 */
export const enabledUserGroups = memo(
  (groups: MaybeGroups, isCursusExcluded?: boolean): readonly ManagedGroup[] =>
    listOf(groups)
      .filter(({ disabled, _cursusId }) => !disabled && !(isCursusExcluded && _cursusId))
      .sort(compareGroups),
  { length: 2 },
);

/**
 * Undefined as long as the slice or its groups are absent; the selectors below supply their own
 * empty value.
 */
export const selectUserGroups = (state: BackOfficeState): Groups | undefined =>
  state.memberUserGroups?.userGroups;
export const getEnabledGroups = createSelector([selectUserGroups], (groups) => enabledUserGroups(groups));

/**
 * The result follows the order of the identifiers. An unknown identifier adds nothing, and one
 * that is given twice brings its group twice.
 */
export const getEnabledGroupsFromIds = createSelector(
  [selectUserGroups, (_state: BackOfficeState, ids: readonly Id[] | undefined) => ids],
  (groups = NO_GROUPS, ids): readonly ManagedGroup[] => (ids ?? []).flatMap((id) => groups.get(id) ?? []),
);

/**
 * A shared object: a new one for each unknown group would make selectUsersByGroupId compute its
 * result again.
 */
const NO_GROUP: Partial<ManagedGroup> = {};
export const getUserGroupById = (state: BackOfficeState, id: Id): Partial<ManagedGroup> =>
  selectUserGroups(state)?.get(id) ?? NO_GROUP;
export const selectNbrOfActiveUsersPerGroups = (state: BackOfficeState) =>
  state.memberUserGroups?.nbrOfActiveUsersPerGroup;

/**
 * Takes the members from the identifiers cached on the group. People who aren't in the loaded user
 * list are left out, so the record can be smaller than the group.
 */
export const selectUsersByGroupId = createSelector(
  [getUserGroupById, (state: BackOfficeState) => state.memberUserlist.userList],
  (group, users): Readonly<Record<Id, ManagedPerson>> =>
    Object.fromEntries(
      (group.cached?.userIds ?? []).flatMap((id) => {
        const user = users?.[id];
        return user ? [[id, user]] : [];
      }),
    ),
);

/** Who may write which kind of tip. A kind without a restriction is open to everybody. */
export const getUGCEnabledUserGroupsByTipsType = createSelector(
  [
    getEnabledGroups,
    (state: BackOfficeState) => getMemberConfig(state).socialLearningConfig?.ugcConfig?.tipsTypeConfig,
  ],
  (groups, rules): Readonly<Record<string, readonly ManagedGroup[]>> | undefined =>
    rules &&
    Object.fromEntries(
      rules.map(({ tipType, _restrictedUserGroupIds: ids }) => [
        tipType,
        ids?.length ? groups.filter(({ _id }) => ids.includes(_id)) : groups,
      ]),
    ),
);

/**
 * A restriction replaces the enabled groups altogether, and an empty one leaves no group at all.
 * It may contain disabled groups, hence the second filter, which also yields a copy that can be
 * sorted without disturbing the cached list.
 */
export const getStatsUsableUserGroups = createSelector(
  [
    getEnabledGroups,
    (state: BackOfficeState, scope: StatisticsScope) => getStatsRestrictedUserGroups(state, scope),
  ],
  (enabled, restricted): readonly ManagedGroup[] =>
    (restricted ?? enabled)
      .filter(({ disabled }) => !disabled)
      .sort((one, other) => alphabeticStringComparator({ string1: one.title, string2: other.title })),
);

/** The groups that a lesson reaches through its tracks. */
export const getAccessibleUserGroupsFromLesson = createSelector(
  [
    (state: BackOfficeState) => state.memberTracks.tracks,
    selectUserGroups,
    (state: BackOfficeState, lessonId: Id) => state.memberLesson?.lessons?.get(lessonId),
  ],
  (tracks, groups = NO_GROUPS, lesson): Groups => {
    if (!lesson) return NO_GROUPS;
    // Goes from the lesson to the tracks that it names, and from these to their groups. A group
    // can turn up several times here.
    const ids = [...tracks.values()]
      .filter(({ _id }) => holds(lesson._accessingTrackIds, _id))
      .flatMap(({ _userGroupIds = [] }) => _userGroupIds);
    // Building a map by identifier removes the repetitions: two tracks that share a group give one
    // entry.
    return Map(
      ids.flatMap((id) => {
        const group = groups.get(id);
        return group ? [[id, group] as const] : [];
      }),
    );
  },
);

/**
 * A missing map and a missing key both give an empty list.
 */
export const getUserGroups = <Entry>(key: Id, lists: Map<Id, readonly Entry[]> | null | undefined) =>
  lists?.get(key) ?? [];

export const selectCommunityGroups = memo((groups: MaybeGroups): readonly ManagedGroup[] =>
  listOf(groups).filter(({ fluxCommunity }) => fluxCommunity),
);
/**
 * Keeps groups with at least one coach. An empty creatorGroupId accepts any creator group. Because
 * that parameter has a default, the function's own length is 1, while the option states both
 * arguments.
 */
export const filterCoachingGroupsByCreatorGroup = memo(
  (groups: MaybeGroups, creatorGroupId: Id = ''): readonly ManagedGroup[] =>
    listOf(groups).filter(
      ({ coaches, _creatorGroupId }) =>
        coaches?.userIds?.length && (!creatorGroupId || _creatorGroupId === creatorGroupId),
    ),
  { length: 2 },
);
/**
 * A group without a title is shown, and sorted, as a dash.
 */
export const formatGroupsForSelect = memo((groups: MaybeGroups) =>
  listOf(groups)
    .map(({ _id, title }) => ({ id: _id, label: title || '-' }))
    .sort((one, other) => one.label.localeCompare(other.label)),
);

// Room for further users

export const getMaxAllowedUsersInUserGroup = ({ userCreationConfig }: ManagedGroup) =>
  userCreationConfig?.maxNumberUsers;
/**
 * Number.isFinite converts nothing, so an undefined maximum means no limit. A maximum of 0 is a
 * limit, and leaves no room.
 */
const isLimited = (group: ManagedGroup): boolean => Number.isFinite(getMaxAllowedUsersInUserGroup(group));
export const isMaxAllowedUserChecked = (group: ManagedGroup): boolean =>
  Number(getMaxAllowedUsersInUserGroup(group) ?? 0) > 0;
/**
 * A maximum of 10 with 7 active users leaves 3, and with 12 active users leaves 0 rather than -2.
 * A group without a limit also gives 0, so ask canCreateUserInGroup whether there is room.
 */
export const getNumberOfAvailableUserSlotInGroup = (group: ManagedGroup): number =>
  isLimited(group)
    ? Math.max(0, Number(getMaxAllowedUsersInUserGroup(group)) - (group.nbActiveUser ?? 0))
    : 0;
/**
 * The test for a limit must come first, since an unlimited group reports 0 slots.
 */
export const canCreateUserInGroup = (group: ManagedGroup): boolean =>
  !isLimited(group) || getNumberOfAvailableUserSlotInGroup(group) >= 1;

// What a person is in a group

type Person = Pick<ManagedPerson, '_id' | 'email' | 'login' | 'dataForMember'>;

/**
 * Managers are recognised by email or login, whereas coaches are recognised by identifier.
 */
export const isGroupManager = ({ managers }: ManagedGroup, { email, login }: Person): boolean =>
  holds(managers?.emails, email) || holds(managers?.logins, login);
export const isGroupCoach = ({ coaches }: ManagedGroup, { _id }: Person): boolean =>
  holds(coaches?.userIds, _id);

export const getUserRolesInGroup = ({
  group,
  user,
  hasPinItemsOption,
}: {
  readonly group: ManagedGroup;
  readonly user: Person;
  readonly hasPinItemsOption?: boolean;
}): readonly string[] => {
  // Without the option, community roles are not looked at, and the result can hold no more than
  // manager and coach.
  const communities = (hasPinItemsOption && user.dataForMember?.roles?.communities) || [];
  const role = communities.find(({ _userGroupId }) => isSameId(_userGroupId, group._id))?.type;
  // Roles add up in this order. A manager whose community type is `none` gets just `manager`.
  return [
    ...(isGroupManager(group, user) ? ['manager'] : []),
    ...(isGroupCoach(group, user) ? ['coach'] : []),
    ...(role && role !== 'none' ? [role] : []),
  ];
};

// Communities, and who may write which kind of tip

type Rules = readonly TipTypeConfig[] | null | undefined;

export const getFluxCommunityUgcEnabled = ({ fluxCommunityConfig }: ManagedGroup): boolean =>
  fluxCommunityConfig?.ugcEnabled ?? false;
/**
 * An empty list of rules falls back to the defaults in the same way as a missing one.
 */
export const getFluxCommunityTipsTypeConfig = memo(
  ({ fluxCommunityConfig }: ManagedGroup): readonly TipTypeConfig[] =>
    fluxCommunityConfig?.tipsTypeConfig?.length
      ? fluxCommunityConfig.tipsTypeConfig
      : DEFAULT_TIPS_TYPE_CONFIG,
);
export const selectCommunityAllowedCreationGroupIds = ({ fluxCommunityConfig }: ManagedGroup) =>
  fluxCommunityConfig?.tipsPublicationAuthorizedGroups;

/**
 * An empty list of restricted groups means the same as no list: the kind is open.
 */
const isOpen = ({ _restrictedUserGroupIds }: TipTypeConfig): boolean => !_restrictedUserGroupIds?.length;

/**
 * A disabled kind doesn't count, even if it names the group. An open, enabled kind lets any group
 * through, including an undefined one.
 */
export const isUserGroupInAnyUgcTipType = (rules: Rules, groupId: Id | undefined): boolean =>
  (rules ?? []).some(
    (rule) => rule.isTipTypeEnabled && (isOpen(rule) || holds(rule._restrictedUserGroupIds, groupId)),
  );
/**
 * Being enabled matters here just for open kinds. A disabled kind that names the group is kept,
 * although isUserGroupInAnyUgcTipType would refuse it.
 */
export const createGroupTipsTypeConfigByUgcAccess = (rules: Rules, groupId: Id | undefined) =>
  (rules ?? []).filter(
    (rule) => holds(rule._restrictedUserGroupIds, groupId) || (rule.isTipTypeEnabled && isOpen(rule)),
  );
/**
 * Both the group and the type must be known. Without this check an undefined type would match
 * rules that have no tipType. If no rule has the type, the answer is false.
 */
export const groupHasAccessToTipsType = (
  rules: Rules,
  groupId: Id | undefined,
  type: string | undefined,
): boolean =>
  Boolean(groupId && type) &&
  isUserGroupInAnyUgcTipType(
    rules?.filter(({ tipType }) => tipType === type),
    groupId,
  );
