/*
 * Keeps which contents have been handed out, as one flat list of ids and as lists by user group
 * and by user. The answer to a fetch replaces all three, while the answer to a single change
 * adjusts the flat list and just the list of the group or user concerned. Such a change takes its
 * ids from originalData, which must therefore hold lessonId with userGroupId or userId. The lists
 * by user are missing from the initial state, so code that reads them has to reckon with
 * undefined.
 */
import { Map } from 'immutable';
import type { Id } from '@/core/model/records/common';
import {
  DISTRIBUTE_CONTENT_TO_USER,
  DISTRIBUTE_CONTENT_TO_USER_GROUP,
} from '@/core/store/actions/generalActionTypes';
import {
  FETCH_DISTRIBUTED_CONTENTS,
  REMOVE_DISTRIBUTED_CONTENT_FROM_USER,
  REMOVE_DISTRIBUTED_CONTENT_FROM_USER_GROUP,
} from '@/core/store/actions/memberActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { DistributedContentsState } from '@/core/store/state/team';
import type { AppAction } from '@/core/store/types';
import { findAndRemoveItemFromList } from '@/helpers/collectionHelpers';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const initialState: DistributedContentsState = {
  distributedContentIds: [],
  distributedContentIdsByGroup: Map(),
  status: null,
};

/**
 * Turns a plain object of id lists into an immutable Map with the same keys. A missing object
 * gives an empty Map.
 */
const toLists = (lists: Readonly<Record<Id, readonly Id[]>> | undefined): Map<Id, readonly Id[]> =>
  Map(Object.entries(lists ?? {}));

/**
 * Gives back the very same array when the id is already in it, otherwise a new one with the id at
 * its end. The stored array is never changed in place.
 */
const addOnce = (ids: readonly Id[], id: Id): readonly Id[] => (ids.includes(id) ? ids : [...ids, id]);

/**
 * A missing Map or key counts as empty: no lists yet, key 'g' and id 'a' give one entry, 'g' with
 * ['a'].
 */
const append = (lists: Map<Id, readonly Id[]> | undefined, key: Id, id: Id): Map<Id, readonly Id[]> =>
  (lists ?? Map()).update(key, [], (ids) => [...ids, id]);

export const distributedContents = (state = initialState, action: AppAction): DistributedContentsState => {
  const { payload, originalData } = action;
  switch (action.type) {
    case FETCH_DISTRIBUTED_CONTENTS:
    case DISTRIBUTE_CONTENT_TO_USER:
    case DISTRIBUTE_CONTENT_TO_USER_GROUP:
    case REMOVE_DISTRIBUTED_CONTENT_FROM_USER:
    case REMOVE_DISTRIBUTED_CONTENT_FROM_USER_GROUP:
      return { ...state, status: 'loading' };
    // The previous state is not spread here, so nothing of the old lists outlives a fetch. A part
    // that the answer lacks becomes empty.
    case resolve(FETCH_DISTRIBUTED_CONTENTS):
      return {
        distributedContentIds: payload?.distributedContentIds ?? [],
        distributedContentIdsByGroup: toLists(payload?.distributedContentIdsByGroup),
        distributedContentIdsByUser: toLists(payload?.distributedContentIdsByUser),
        status: 'loading-success',
      };
    case resolve(DISTRIBUTE_CONTENT_TO_USER_GROUP): {
      const { lessonId, userGroupId } = originalData;
      return {
        ...state,
        distributedContentIds: addOnce(state.distributedContentIds, lessonId),
        distributedContentIdsByGroup: append(state.distributedContentIdsByGroup, userGroupId, lessonId),
      };
    }
    case resolve(DISTRIBUTE_CONTENT_TO_USER): {
      const { lessonId, userId } = originalData;
      return {
        ...state,
        distributedContentIds: addOnce(state.distributedContentIds, lessonId),
        distributedContentIdsByUser: append(state.distributedContentIdsByUser, userId, lessonId),
      };
    }
    // The payload is stored as the group's whole new list, and a missing one empties it. The flat
    // list has no such answer and loses the lesson by its id.
    case resolve(REMOVE_DISTRIBUTED_CONTENT_FROM_USER_GROUP):
      return {
        ...state,
        distributedContentIds: findAndRemoveItemFromList(state.distributedContentIds, originalData.lessonId),
        distributedContentIdsByGroup: state.distributedContentIdsByGroup.set(
          originalData.userGroupId,
          payload ?? [],
        ),
        status: 'loading-success',
      };
    // Unlike for a group, the user's new list is worked out from the stored one and the payload is
    // not read. A user without a stored list gets none.
    case resolve(REMOVE_DISTRIBUTED_CONTENT_FROM_USER): {
      const { lessonId, userId } = originalData;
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
    case reject(FETCH_DISTRIBUTED_CONTENTS):
    case reject(DISTRIBUTE_CONTENT_TO_USER_GROUP):
    case reject(REMOVE_DISTRIBUTED_CONTENT_FROM_USER):
    case reject(REMOVE_DISTRIBUTED_CONTENT_FROM_USER_GROUP):
      return { ...state, status: 'loading-error' };
    case REHYDRATE: {
      const restored = restoreSlice('distributedContents', initialState, action);
      if (!restored) return state;
      // Map() takes a plain object as well as a Map, so either form can come out of storage.
      // Undefined stays undefined.
      const byUser = restored.distributedContentIdsByUser && Map(restored.distributedContentIdsByUser);
      // The status goes back to null, because a request that was running when the state was stored
      // has no answer to come.
      return { ...restored, distributedContentIdsByUser: byUser, status: null };
    }
    default:
      return state;
  }
};
