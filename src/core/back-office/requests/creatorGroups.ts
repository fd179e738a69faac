/*
 * Builds the requests for creator groups and edits their tree on the client. A URL builder
 * describes each call, requestAction pairs it with an action type, and the refresh thunks put some
 * of the fetches behind throttles kept at module level. For an edit of the tree, a pure helper
 * makes a changed copy, then changeTree sends that copy to the service and dispatches the local
 * update without waiting for the answer. The tree handed in is not mutated.
 */
import { noop, type Observable } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import {
  CHECK_CREATOR_GROUP_UNIQUE_NAME,
  CREATE_CREATOR_GROUP,
  FETCH_CREATOR_GROUPS,
  FETCH_CREATOR_GROUPS_AUTHORS,
  FETCH_USER_ACCESSIBLE_CREATOR_GROUPS,
  SEND_UPDATE_CREATOR_GROUP_TREE,
  TOGGLE_TREE_NODE_EXPAND_STATUS_FOR_CREATOR_GROUP,
  UPDATE_CREATOR_GROUP_BY_ID,
  UPDATE_CREATOR_GROUP_CONFIG_BY_ID,
  UPDATE_LOCAL_CREATOR_GROUPS,
  UPDATE_USER_MAIN_CREATOR_GROUP,
} from '@/core/store/actions/memberActionTypes';
import { RefreshCreator } from '@/core/store/request/refreshThrottles';
import { requestAction } from '@/core/store/request/requestAction';
import type { UrlBuilder } from '@/core/store/request/types';
import type { AppAction, Thunk } from '@/core/store/types';
import { createObjectId } from '@/platform/identifiers/identifiers';
import type { CreatorGroup } from '../backOfficeState';
import type { CreatorGroupConfig } from '../configuration/configurationFactories';
import { memberUrl } from './memberUrl';

// The departments that make content, and the tree in which the back office edits them.

const GROUPS = 'creator-groups';

type Refresh = Thunk<Observable<unknown>>;

export const getCreatorGroups = (): UrlBuilder => memberUrl('GET', [GROUPS]);
export const fetchCreatorGroups = () => requestAction(getCreatorGroups(), FETCH_CREATOR_GROUPS);
/**
 * One throttle serves the whole module. Created inside refreshCreatorGroups, it would be new at
 * each call and have no earlier fetch to compare with.
 */
const groupRefresh = RefreshCreator({ timeInSeconds: 300 });
export const refreshCreatorGroups = (): Refresh => (dispatch) =>
  groupRefresh({ func: () => dispatch(fetchCreatorGroups()) });

/** Without a group, the authors of the one that the member acts for. */
export const getCreatorGroupsAuthors =
  (groupId?: Id | null): UrlBuilder =>
  (apiUrl, context) =>
    memberUrl('GET', [GROUPS, groupId || context.actingUserGroupId || 'none', 'authors'])(apiUrl, context);
/**
 * The group is settled when the builder runs, not here: a given id wins, then the acting group of
 * the context, then the literal segment 'none'.
 */
export const fetchCreatorGroupsAuthors = (groupId?: Id | null) =>
  requestAction(getCreatorGroupsAuthors(groupId), FETCH_CREATOR_GROUPS_AUTHORS);
const authorsRefresh = RefreshCreator({ timeInSeconds: 300 });
/**
 * The cache key is the argument as given, not the group that the URL falls back to.
 */
export const refreshCreatorGroupsAuthors =
  (groupId?: Id | null): Refresh =>
  (dispatch) =>
    authorsRefresh({ func: () => dispatch(fetchCreatorGroupsAuthors(groupId)), cacheKey: groupId });

type Identified = Pick<CreatorGroup, '_id'>;

/**
 * With a parent the POST goes to that group's 'add' path; with null or undefined it goes to the
 * collection itself.
 */
export const createNewCreatorGroup = (parent: Identified | null | undefined, group: Partial<CreatorGroup>) =>
  requestAction(
    memberUrl('POST', parent ? [GROUPS, parent._id, 'add'] : [GROUPS], { body: group }),
    CREATE_CREATOR_GROUP,
  );
export const updateCreatorGroupById = (group: CreatorGroup) =>
  requestAction(memberUrl('PUT', [GROUPS, group._id], { body: group }), UPDATE_CREATOR_GROUP_BY_ID);
/**
 * The config is the whole body and the id is in the path; both also go to requestAction beside the
 * action type.
 */
export const updateCreatorGroupConfigById = (config: CreatorGroupConfig, groupId: Id) =>
  requestAction(
    memberUrl('PUT', [GROUPS, groupId, 'config'], { body: config }),
    UPDATE_CREATOR_GROUP_CONFIG_BY_ID,
    { _id: groupId, config },
  );
export const checkCreatorGroupUniqueName = ({
  creatorGroup,
  uniqueName,
  name,
}: {
  readonly creatorGroup: Identified;
  readonly uniqueName: string;
  readonly name: string;
}) =>
  requestAction(
    memberUrl('POST', [GROUPS, creatorGroup._id, 'check-unique-name-uniqueness'], {
      body: { uniqueName, name },
    }),
    CHECK_CREATOR_GROUP_UNIQUE_NAME,
  );

export const fetchUserAccessibleCreatorGroups = (userId: Id) =>
  requestAction(
    memberUrl('GET', ['users', userId, 'accessible-creator-groups']),
    FETCH_USER_ACCESSIBLE_CREATOR_GROUPS,
  );
/**
 * The user is named in the body here, not in the path as in fetchUserAccessibleCreatorGroups.
 */
export const updateUserMainCreatorGroup = (userId: Id, mainCreatorGroupId: Id) =>
  requestAction(
    memberUrl('PUT', ['users', 'data-for-member-values', 'main-creator-group'], {
      body: { userId, mainCreatorGroupId },
    }),
    UPDATE_USER_MAIN_CREATOR_GROUP,
  );

// The tree

export interface TreeNode {
  readonly _id: Id;
  readonly name?: string;
  readonly uniqueName?: string;
  readonly externalId?: string;
  readonly title?: string;
  readonly expanded?: boolean;
  /** Made here, and not confirmed by the service. */
  readonly temp?: boolean;
  readonly children?: readonly TreeNode[];
}
type Tree = readonly TreeNode[];

/**
 * Children are a record keyed by id instead of an array, and there is no title.
 */
interface StoredNode extends Omit<TreeNode, 'title' | 'children'> {
  readonly children?: Readonly<Record<Id, StoredNode>>;
}

/**
 * The top level stays an array while each nested level becomes a record: [{ _id: 'a', title: 'A',
 * children: [{ _id: 'b' }] }] gives [{ _id: 'a', children: { b: { _id: 'b' } } }]. A node without
 * children gets no children key, an empty array gives an empty record, and of siblings with the
 * same id the last one wins.
 */
const toStored = (tree: Tree): readonly StoredNode[] =>
  tree.map(({ title, children, ...node }) => ({
    ...node,
    ...(children && { children: Object.fromEntries(toStored(children).map((child) => [child._id, child])) }),
  }));

export const toggleTreeNodeExpandedStatusForCreatorGroup = (payload: unknown): AppAction => ({
  type: TOGGLE_TREE_NODE_EXPAND_STATUS_FOR_CREATOR_GROUP,
  payload,
});
export const updateCreatorGroupTree = (tree: Tree): AppAction => ({
  type: UPDATE_LOCAL_CREATOR_GROUPS,
  data: toStored(tree),
});

/**
 * The tree goes out with its arrays and titles, not in the stored shape. A removed node is named
 * by its own id alone, and a temp one is not named, since the service has not confirmed it.
 */
export const sendUpdateTree = (tree: Tree, removedNode?: TreeNode | null) =>
  requestAction(
    memberUrl('POST', [GROUPS, 'updateTree'], {
      body: { tree, idsToRemove: removedNode && !removedNode.temp ? removedNode._id : undefined },
    }),
    SEND_UPDATE_CREATOR_GROUP_TREE,
  );

/** The first node with the id, and no other, gets the child. */
const addBelow = (tree: Tree, parentId: Id, child: TreeNode): Tree => {
  // Shared by all visits of one call: once it is set, later nodes are returned as they are, so a
  // second match gets no child.
  let isDone = false;
  const visit = (node: TreeNode): TreeNode => {
    if (isDone) return node;
    if (node._id === parentId) {
      isDone = true;
      // The parent is also marked as expanded, and a parent without children starts from an empty
      // list.
      return { ...node, expanded: true, children: [...(node.children ?? []), child] };
    }
    // Children are visited before the flag is read again, so a match further down shows here. Just
    // the ancestors of the match are copied; other branches keep their references.
    const children = node.children?.map(visit);
    return isDone ? { ...node, children } : node;
  };
  return tree.map(visit);
};

/**
 * Unlike addBelow, this acts on each node with the id, at whatever depth, and its subtree goes
 * with it.
 */
const removeNode = (tree: Tree, id: Id): Tree =>
  tree
    .filter(({ _id }) => _id !== id)
    .map((node) => (node.children ? { ...node, children: removeNode(node.children, id) } : node));

/** The tree changes at once; the service hears of it meanwhile. */
const changeTree =
  (tree: Tree, action: AppAction, removedNode?: TreeNode): Thunk<AppAction> =>
  (dispatch) => {
    // The error handler matters: without one, RxJS would report a failed send as an unhandled
    // error.
    dispatch(sendUpdateTree(tree, removedNode)).subscribe({ error: noop });
    return dispatch(action);
  };

export const addSubCreatorGroup = (
  tree: Tree,
  parent: Identified,
  name: string,
  uniqueName: string,
  externalId?: string,
): Thunk<AppAction> => {
  // The id is made here so that the node can be keyed in the stored shape before any answer comes.
  // The temp flag is what sendUpdateTree later reads if the node is removed.
  const child = { name, uniqueName, _id: createObjectId(), externalId, temp: true };
  const grown = addBelow(tree, parent._id, child);
  return changeTree(grown, updateCreatorGroupTree(grown));
};

/**
 * The node itself is passed on, not just its id, because sendUpdateTree needs its temp flag.
 */
export const removeSubCreatorGroup = (tree: Tree, node: TreeNode): Thunk<AppAction> => {
  const pruned = removeNode(tree, node._id);
  return changeTree(pruned, { type: UPDATE_LOCAL_CREATOR_GROUPS, data: pruned }, node);
};
