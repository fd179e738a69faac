/*
 * Narrows groups of users to those of a department, either that one alone or with everything below
 * it. The search through the tree is recursive, and the wider filters ask it about each group in
 * turn. Without a department they return all groups.
 */
import { memo } from '@/helpers/memo';
import { type Collection, listOf } from '../collections';
import type { Id } from '../records/common';
import type { UserGroup } from '../records/organisation';

// An organisation's departments form a tree; content and groups of users belong to one of them.

export interface CreatorGroup {
  readonly _id: Id;
  readonly children?: readonly CreatorGroup[];
}

/** Stands for whatever belongs to no department. */
const NO_CREATOR_GROUP = 'none';

/**
 * Checks the department itself, then goes down through its children and stops at the first match.
 * A missing id matches only where the tree has the entry `none`; a missing department gives false.
 */
export const isCreatorGroupIdInCreatorGroupOrChildren = (
  creatorGroupId: Id | undefined,
  creatorGroup: CreatorGroup | null | undefined,
): boolean =>
  Boolean(creatorGroup) &&
  (creatorGroup?._id === creatorGroupId ||
    (creatorGroup?._id === NO_CREATOR_GROUP && !creatorGroupId) ||
    Boolean(
      creatorGroup?.children?.some((child) =>
        isCreatorGroupIdInCreatorGroupOrChildren(creatorGroupId, child),
      ),
    ));

/**
 * The owner can be given as an id or as an object. The filters below don't read the same one: the
 * exact filter uses `creatorGroup`, the one with children `_creatorGroupId`.
 */
type OwnedGroup = UserGroup & {
  readonly _creatorGroupId?: Id;
  readonly creatorGroup?: { readonly _id: Id };
};
type Groups = Collection<OwnedGroup> | undefined;

/**
 * An exact match: for department A, a group of its child B is left out.
 */
export const filterUserGroupsByCreatorGroup = memo(
  (groups: Groups, creatorGroupId: Id | undefined): readonly UserGroup[] =>
    creatorGroupId
      ? listOf(groups).filter(({ creatorGroup }) => creatorGroup?._id === creatorGroupId)
      : listOf(groups),
);

/**
 * Takes the department as a tree, not as an id, since it needs the children: for A with child B,
 * groups of both are kept.
 */
export const getGroupsInCreatorGroup = (
  groups: Groups,
  creatorGroup: CreatorGroup | undefined,
): readonly UserGroup[] =>
  creatorGroup
    ? listOf(groups).filter(({ _creatorGroupId }) =>
        isCreatorGroupIdInCreatorGroupOrChildren(_creatorGroupId, creatorGroup),
      )
    : listOf(groups);

export const filterUserGroupsByCreatorGroupOrChildren = memo(getGroupsInCreatorGroup);
