/*
 * Turns the stored tree of departments into the shapes that the back office needs: a sorted tree
 * with its expanded state, flat lists, indexes by id and counts. The flat forms rest on
 * getCreatorGroupAllChildren, which puts a group before what lies below it. That order matters for
 * the indexes, because a later entry replaces an earlier one with the same id. Some lookups see
 * only the top level and others the whole tree, so the choice of selector decides whether a nested
 * department is found.
 */
import { Map, OrderedMap } from 'immutable';
import { createSelector } from 'reselect';
import { type Collection, listOf } from '@/core/model/collections';
import type { Id } from '@/core/model/records/common';
import { memo } from '@/helpers/memo';
import type { BackOfficeState, CreatorGroup } from '../backOfficeState';

// The departments of an organisation: as the tree that its back office shows, and as indexes over all of them.

type Groups = Collection<CreatorGroup> | null | undefined;
type Expanded = Readonly<Record<Id, boolean>> | undefined;

export interface CreatorGroupNode extends Omit<CreatorGroup, 'children'> {
  readonly title?: string;
  readonly expanded?: boolean;
  readonly children?: readonly CreatorGroupNode[];
}

/**
 * Compares by character code, not by the rules of a language, so accented letters come after plain
 * ones.
 */
const compare = (one: string, other: string): number => (one === other ? 0 : one < other ? -1 : 1);

/**
 * Ignores case and sets equal names apart by their id: 'Sales' with id 'b2' sorts as 'SALESB2'.
 */
const placeInTree = ({ name = '', _id }: Pick<CreatorGroup, 'name' | '_id'>): string =>
  `${name}${_id}`.toUpperCase();

/**
 * Each level is sorted by itself. The children are taken out and put back only where they exist,
 * so a group without them gets no empty list. Since map makes a new array, sorting leaves the
 * state alone.
 */
const decorate = (groups: Groups, expanded: Expanded): readonly CreatorGroupNode[] =>
  listOf(groups)
    .map(({ children, ...group }) => ({
      ...group,
      title: group.name,
      expanded: expanded?.[group._id],
      ...(children && { children: decorate(children, expanded) }),
    }))
    .sort((one, other) => compare(placeInTree(one), placeInTree(other)));

const getGroups = (state: BackOfficeState): Groups => state.memberCreatorGroups?.creatorGroups;
const getExpanded = (state: BackOfficeState): Expanded =>
  state.memberCreatorGroups?.treeNodeExpandedStatusByCreatorGroupId;

export const memberCreatorGroups = createSelector([getGroups, getExpanded], decorate);

/**
 * The caller passes the groups to show, and only the expanded flags come from the state.
 */
export const creatorGroupsChildrenForActingCreatorGroup = createSelector(
  [(_state: BackOfficeState, groups: Groups) => groups, getExpanded],
  decorate,
);

/**
 * One shared object, so that repeated misses give selectors the same reference and cause no new
 * computation.
 */
const NO_GROUP: Partial<CreatorGroup> = {};

/** Looks at the groups given, not below them. */
export const creatorGroupById = memo(
  (groups: Groups, id: Id | undefined): Partial<CreatorGroup> =>
    listOf(groups).find(({ _id }) => _id === id) ?? NO_GROUP,
);

/**
 * Finds top-level departments only; a nested id gives the empty record.
 * getAllCreatorGroupsWithChildrensIndexById covers every level.
 */
export const getCreatorGroupById = (state: BackOfficeState, id: Id | undefined): Partial<CreatorGroup> =>
  creatorGroupById(getGroups(state), id);

/** A child, what lies below it, then the next child. */
export const getCreatorGroupAllChildren = memo(
  (group: Pick<CreatorGroup, 'children'>): readonly CreatorGroup[] =>
    listOf(group.children).flatMap((child) => [child, ...getCreatorGroupAllChildren(child)]),
);

/**
 * For A with children A1 and A2, followed by B, the order is A, A1, A2, B.
 */
const withDescendants = (groups: Groups): readonly CreatorGroup[] =>
  listOf(groups).flatMap((group) => [group, ...getCreatorGroupAllChildren(group)]);

/**
 * Map keeps the last group given for an id, so the order of the list decides which duplicate wins.
 */
const indexById = (groups: readonly CreatorGroup[]): Map<Id, CreatorGroup> =>
  Map(groups.map((group) => [group._id, group]));

/** Where an id stands twice, the upper group wins here and the lower one in the index of the whole state. */
export const indexedCreatorGroup = memo(
  (groups: Groups): Map<Id, CreatorGroup> =>
    indexById(listOf(groups).flatMap((group) => [...getCreatorGroupAllChildren(group), group])),
);

export const indexedCreatorGroupsNames = memo(
  (groups: Groups): ReadonlySet<string | undefined> => new Set(listOf(groups).map(({ name }) => name)),
);

export const getAllCreatorGroupsWithChildrensIndexById = createSelector([getGroups], (groups) =>
  indexById(withDescendants(groups)),
);

const NO_IDS: readonly Id[] = [];

/**
 * The id itself comes first even if no such group exists: an unknown 'x' gives a list with just
 * 'x'. Without an id the shared empty list is returned.
 */
export const getAllCreatorGroupIdsFromCreatorGroupId = createSelector(
  [getAllCreatorGroupsWithChildrensIndexById, (_state: BackOfficeState, id: Id | undefined) => id],
  (groups, id): readonly Id[] => {
    if (!id) return NO_IDS;
    const group = groups.get(id);
    return [id, ...(group ? getCreatorGroupAllChildren(group).map(({ _id }) => _id) : [])];
  },
);

/**
 * Case counts here, unlike in the tree: 'Zoo' comes before 'art'. Groups with equal names keep the
 * order they came in.
 */
const orderByName = (groups: readonly CreatorGroup[]): OrderedMap<Id, CreatorGroup> =>
  OrderedMap(groups.map((group) => [group._id, group] as const)).sortBy(({ name = '' }) => name, compare);

export const memberCreatorGroupsAsList = createSelector([getGroups], (groups) =>
  orderByName(withDescendants(groups)),
);
export const parentMemberCreatorGroupsAsList = createSelector([getGroups], (groups) =>
  orderByName(listOf(groups)),
);

/** Counts under this name while nobody acts for a department. */
const MAIN_ACCOUNT = '__MAIN_ACCOUNT__';

/** How many groups lie below each one. */
export const creatorGroupsChildrenNumberByCreatorGroupId = memo(
  (
    groups: Groups,
    actingGroup: Pick<CreatorGroup, '_id'> | null | undefined,
  ): Readonly<Record<Id, number>> => {
    const root = actingGroup?._id ?? MAIN_ACCOUNT;
    // The root starts at 0 so that it has an entry even without groups; other groups with nothing
    // below them get none. Only the given list is walked, not its children. Acting for a, with b
    // under a, and c under a and b, the result is 2 for a and 1 for b.
    const counts: Record<Id, number> = { [root]: 0 };
    // The acting group is itself among the parents: it counts each group once all the same.
    for (const { _parentIds = [] } of listOf(groups))
      for (const id of new Set([root, ..._parentIds])) counts[id] = (counts[id] ?? 0) + 1;
    return counts;
  },
);

/**
 * Gives the bookmarked lesson itself, undefined if it is not among the bookmarks, and false if
 * there are none, so the result is to be tested for truth and not compared with true.
 */
export const hasCreatorGroupBookmarkedCapsule = ({ bookmarkedContent }: CreatorGroup, lessonId: Id) =>
  bookmarkedContent?.lessons?.length ? bookmarkedContent.lessons.find(({ _id }) => _id === lessonId) : false;
