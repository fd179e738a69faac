/*
 * Decides which groups of users belong to a department. One filter compares the owner with the
 * department alone, the others search the department and everything below it. Without a department
 * they return all groups.
 */
import { type Collection, listOf } from '@/core/model/collections';
import type { Id } from '@/core/model/records/common';
import type { UserGroup } from '@/core/model/records/organisation';
import { memo } from '@/helpers/memo';
import type { CreatorGroup } from '../backOfficeState';

// An organisation's departments form a tree; content and groups of users belong to one of them.

/** Stands for whatever belongs to no department. */
export const NO_CREATOR_GROUP = 'none';

/**
 * Checks the department itself, then goes down through its children and stops at the first match:
 * in a tree a, b, c, looking for c from a takes three steps. A missing id matches only a
 * department that carries NO_CREATOR_GROUP.
 */
export const isCreatorGroupIdInCreatorGroupOrChildren = (
  creatorGroupId: Id | undefined,
  creatorGroup: Pick<CreatorGroup, '_id' | 'children'> | null | undefined,
): boolean =>
  Boolean(creatorGroup) &&
  (creatorGroup?._id === creatorGroupId ||
    (creatorGroup?._id === NO_CREATOR_GROUP && !creatorGroupId) ||
    listOf(creatorGroup?.children).some((child) =>
      isCreatorGroupIdInCreatorGroupOrChildren(creatorGroupId, child),
    ));

type OwnedGroup = UserGroup & {
  readonly _creatorGroupId?: Id;
  readonly creatorGroup?: { readonly _id: Id };
};
type Groups = Collection<OwnedGroup> | undefined;

/**
 * Compares the nested creatorGroup record and ignores children, so a group owned by a department
 * further down is left out.
 */
export const filterUserGroupsByCreatorGroup = memo(
  (groups: Groups, creatorGroupId: Id | undefined): readonly UserGroup[] =>
    creatorGroupId
      ? listOf(groups).filter(({ creatorGroup }) => creatorGroup?._id === creatorGroupId)
      : listOf(groups),
);

/**
 * Reads _creatorGroupId, not the nested record that filterUserGroupsByCreatorGroup uses, so a
 * group needs that field to be found.
 */
export const getGroupsInCreatorGroup = (
  groups: Groups,
  creatorGroup: Pick<CreatorGroup, '_id' | 'children'> | undefined,
): readonly UserGroup[] =>
  creatorGroup
    ? listOf(groups).filter(({ _creatorGroupId }) =>
        isCreatorGroupIdInCreatorGroupOrChildren(_creatorGroupId, creatorGroup),
      )
    : listOf(groups);

export const filterUserGroupsByCreatorGroupOrChildren = memo(getGroupsInCreatorGroup);
