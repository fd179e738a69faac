/*
 * Keeps which contents are distributed, as one flat list of lesson ids and as lists by group and
 * by user. A resolved fetch replaces all lists, while the resolved distribute and remove requests
 * patch them with the ids in originalData. The lists don't change before the service has answered,
 * so a rejected request has nothing to undo.
 */
import { Map } from 'immutable';
import type { Id } from '@/model/records/common';
import * as types from '@/store/actions/actionTypes';
import { findAndRemoveItemFromList } from '@/store/helpers/collectionHelpers';
import { reject, resolve } from '@/store/request/suffixes';
import type { DistributedContentsState } from '@/store/state/team';
import type { AppAction } from '@/store/types';

const initialState: DistributedContentsState = {
  distributedContentIds: [],
  distributedContentIdsByGroup: Map(),
  status: null,
};

/**
 * An absent record gives an empty Map. Object.entries yields string keys, so a later lookup has to
 * use the id as a string.
 */
const toLists = (lists: Readonly<Record<Id, readonly Id[]>> | undefined): Map<Id, readonly Id[]> =>
  Map(Object.entries(lists ?? {}));

/**
 * Gives back the same array when the id is there already. A lesson that goes to a second group is
 * thus listed once: ['a'] and 'a' stay ['a'].
 */
const addOnce = (ids: readonly Id[], id: Id): readonly Id[] => (ids.includes(id) ? ids : [...ids, id]);

/**
 * The lists may be undefined, as those by user are at the start, and a key without a list begins
 * with an empty one. With no lists at all, the key 'u1' and the id 'a' give a Map from 'u1' to
 * ['a'].
 */
const append = (lists: Map<Id, readonly Id[]> | undefined, key: Id, id: Id): Map<Id, readonly Id[]> =>
  (lists ?? Map()).update(key, [], (ids) => [...ids, id]);

export const distributedContents = (state = initialState, action: AppAction): DistributedContentsState => {
  const { payload, originalData } = action;
  switch (action.type) {
    case types.FETCH_DISTRIBUTED_CONTENTS:
    case types.DISTRIBUTE_CONTENT_TO_USER:
    case types.DISTRIBUTE_CONTENT_TO_USER_GROUP:
    case types.REMOVE_DISTRIBUTED_CONTENT_FROM_USER:
    case types.REMOVE_DISTRIBUTED_CONTENT_FROM_USER_GROUP:
      return { ...state, status: 'loading' };
    // The old state isn't spread here: what the answer lacks becomes empty instead of keeping its
    // former value.
    case resolve(types.FETCH_DISTRIBUTED_CONTENTS):
      return {
        distributedContentIds: payload?.distributedContentIds ?? [],
        distributedContentIdsByGroup: toLists(payload?.distributedContentIdsByGroup),
        distributedContentIdsByUser: toLists(payload?.distributedContentIdsByUser),
        status: 'loading-success',
      };
    case resolve(types.DISTRIBUTE_CONTENT_TO_USER_GROUP): {
      const { lessonId, userGroupId } = originalData;
      return {
        ...state,
        distributedContentIds: addOnce(state.distributedContentIds, lessonId),
        distributedContentIdsByGroup: append(state.distributedContentIdsByGroup, userGroupId, lessonId),
      };
    }
    case resolve(types.DISTRIBUTE_CONTENT_TO_USER): {
      const { lessonId, userId } = originalData;
      return {
        ...state,
        distributedContentIds: addOnce(state.distributedContentIds, lessonId),
        distributedContentIdsByUser: append(state.distributedContentIdsByUser, userId, lessonId),
      };
    }
    // The payload is taken as the group's new list and replaces the old one whole. Without a
    // payload the group ends up with an empty list.
    case resolve(types.REMOVE_DISTRIBUTED_CONTENT_FROM_USER_GROUP):
      return {
        ...state,
        distributedContentIds: findAndRemoveItemFromList(state.distributedContentIds, originalData.lessonId),
        distributedContentIdsByGroup: state.distributedContentIdsByGroup.set(
          originalData.userGroupId,
          payload ?? [],
        ),
        status: 'loading-success',
      };
    case resolve(types.REMOVE_DISTRIBUTED_CONTENT_FROM_USER): {
      const { lessonId, userId } = originalData;
      // A user without a list has nothing to take the lesson from, so the Map stays as it is, also
      // when it is undefined. An empty list is truthy and goes through the removal.
      const ofUser = state.distributedContentIdsByUser?.get(userId);
      return {
        ...state,
        distributedContentIds: findAndRemoveItemFromList(state.distributedContentIds, lessonId),
        distributedContentIdsByUser: ofUser
          ? state.distributedContentIdsByUser?.set(userId, findAndRemoveItemFromList(ofUser, lessonId))
          : state.distributedContentIdsByUser,
        status: 'loading-success',
      };
    }
    // The lists from before the request stay readable after an error.
    case reject(types.FETCH_DISTRIBUTED_CONTENTS):
    case reject(types.DISTRIBUTE_CONTENT_TO_USER_GROUP):
    case reject(types.REMOVE_DISTRIBUTED_CONTENT_FROM_USER):
    case reject(types.REMOVE_DISTRIBUTED_CONTENT_FROM_USER_GROUP):
      return { ...state, status: 'loading-error' };
    // Lists of one member must not be shown to the next. The initial state has no lists by user at
    // all, which is why that field is read with a question mark.
    case types.LOGOUT:
    case types.CHANGE_OWNER_MEMBER_ID:
      return initialState;
    default:
      return state;
  }
};
