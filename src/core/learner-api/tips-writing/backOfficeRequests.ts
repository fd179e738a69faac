/*
 * Publishes, unpublishes, deletes and restores tips for the back office, and looks up who may
 * write them. Each request takes its address from `memberUrl` and reports to the store under its
 * own action type. Only the refresh of the editable tips differs: it puts a throttle in front of a
 * fetch borrowed from the learner's side.
 */
import type { Observable } from 'rxjs';
import { memberUrl } from '@/core/back-office/requests/memberUrl';
import { fetchEditTips } from '@/core/learner-api/tips-writing/requests';
import type { Id } from '@/core/model/records/common';
import type { Person } from '@/core/model/records/people';
import type { Tip } from '@/core/model/records/tips';
import {
  DELETE_TIP,
  FETCH_DELETED_TIPS,
  FETCH_USERS_THAT_CAN_CREATE_TIPS,
  PUBLISH_TIP,
  RESTORE_DELETED_TIPS,
  UNPUBLISH_TIP,
} from '@/core/store/actions/generalActionTypes';
import { RefreshCreator } from '@/core/store/request/refreshThrottles';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import type { Thunk } from '@/core/store/types';

// For the back office, which shares this store.

export const publishTip = (tip: Tip): RequestThunk<unknown> =>
  requestAction(memberUrl('PUT', ['tips', 'publish', tip.cid], { body: {} }), PUBLISH_TIP, tip);

/**
 * The path names the tip by its `cid`, not its `_id`, and the body is empty; the whole tip goes
 * along with the action.
 */
export const unpublishTip = (tip: Tip): RequestThunk<unknown> =>
  requestAction(memberUrl('PUT', ['tips', 'unpublish', tip.cid], { body: {} }), UNPUBLISH_TIP, tip);

/**
 * Hands the tip to the action, so a reducer can find what to remove without relying on the answer.
 */
export const deleteTip = (tip: Tip): RequestThunk<unknown> =>
  requestAction(memberUrl('DELETE', ['tips', 'delete', tip.cid]), DELETE_TIP, tip);

export const fetchDeletedTips = (): RequestThunk<readonly Tip[]> =>
  requestAction(memberUrl('GET', ['deleted-tips']), FETCH_DELETED_TIPS);

/**
 * Restores many tips with one request: the ids go into the body, and the answer brings the tips
 * themselves.
 */
export const massRestoreDeletedTips = (tipsIds: readonly Id[]): RequestThunk<readonly Tip[]> =>
  requestAction(
    memberUrl('PUT', ['tips', 'mass-update', 'restore-tips'], { body: { tipsIds } }),
    RESTORE_DELETED_TIPS,
  );

/** The service decodes the search text once more than other texts. */
export const fetchUsersThatCanCreateTips = (search = ''): RequestThunk<readonly Person[]> =>
  requestAction(
    memberUrl('GET', ['tips', 'fetch', 'tips-creators'], {
      query: { search: encodeURIComponent(search) },
    }),
    FETCH_USERS_THAT_CAN_CREATE_TIPS,
  );

/**
 * Kept at module level, because a throttle created on each call would never hold anything back.
 */
const throttleEditTips = RefreshCreator({ timeInSeconds: 180 });

export const refreshEditTips = (): Thunk<Observable<unknown>> => (dispatch) =>
  throttleEditTips({ func: () => dispatch(fetchEditTips()) });
