/*
 * Looks up user groups in the store and turns collections of groups into ordered, filtered or
 * flattened lists. A single group is found by its id, and its icon can then be read from the
 * result. The list builders don't touch the state: they take the collection as an argument, and a
 * missing one is accepted.
 */
import type { Map } from 'immutable';
import type { AppState } from '@/core/store/state/AppState';
import { memo } from '@/helpers/memo';
import { type Collection, listOf } from '../collections';
import type { Id } from '../records/common';
import type { UserGroup } from '../records/organisation';
import type { Person } from '../records/people';

export const selectUserGroups = (state: AppState): Map<Id, UserGroup> => state.userGroups.userGroups;
export const getGroupById = (state: AppState, groupId: Id | undefined): UserGroup | undefined =>
  groupId ? selectUserGroups(state)?.get(groupId) : undefined;

/**
 * False stands for a missing group, a group without icons and a type that has no icon, so callers
 * have one case to test.
 */
export const getPreviewIcon = (group: UserGroup | undefined, type = 'mobile'): string | false =>
  group?.icons?.find((icon) => icon.type === type)?.url ?? false;
export const getPreviewIconById = (state: AppState, groupId: Id | undefined): string | false =>
  getPreviewIcon(getGroupById(state, groupId));

type Groups = Collection<StoredGroup> | undefined;
type StoredGroup = UserGroup & { readonly _externalId?: string; readonly _cursusId?: Id };

/**
 * Lower ranks come first and a missing rank counts as 0. Equal ranks give 0, which lets the dates
 * decide: the older group leads, and one without a date stands before both.
 */
const compareGroups = (one: UserGroup, other: UserGroup): number =>
  (one.rank ?? 0) - (other.rank ?? 0) ||
  (one.creationDate ?? '').localeCompare(other.creationDate ?? '', 'en');

/** The organisation's own groups, without those that another system brought in. */
export const enabledUserGroups = memo((groups: Groups, isWithoutCursus?: boolean): readonly UserGroup[] =>
  listOf(groups)
    .filter((group) => !('_externalId' in group) && !group.disabled && !(isWithoutCursus && group._cursusId))
    .sort(compareGroups),
);

/**
 * Disabled groups go last whatever their rank: enabled against disabled gives 0 - 1 = -1. The copy
 * matters because sort reorders an array in place.
 */
export const userGroups = memo((groups: Groups): readonly UserGroup[] =>
  [...listOf(groups)].sort(
    (one, other) =>
      Number(Boolean(one.disabled)) - Number(Boolean(other.disabled)) || compareGroups(one, other),
  ),
);

/**
 * An empty array in flatMap adds nothing, so groups without an id are dropped.
 */
export const getGroupsIds = (groups: Groups): readonly Id[] => listOf(groups).flatMap(({ _id }) => _id || []);
export const filterGroupsFromCampaign = memo(
  (groups: Groups, groupIds: readonly Id[]): readonly UserGroup[] =>
    listOf(groups).filter(({ _id }) => groupIds.includes(_id)),
);
export const getAllUserInGroups = memo(
  (users: Collection<Person> | undefined, groups: Groups): readonly Person[] => {
    // No groups at all means no restriction, whereas an empty collection goes on and leaves
    // nobody.
    if (!groups) return listOf(users);
    const members = new Set(listOf(groups).flatMap(({ cached }) => cached?.userIds ?? []));
    return listOf(users).filter(({ _id }) => members.has(_id));
  },
);
