/*
 * Builds the request for the score of one user group, with the group id as part of the path and
 * the action type for its result.
 */
import type { Id } from '@/model/records/common';
import { FETCH_GROUP_SCORE } from '@/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/store/request/requestAction';
import { get } from '@/store/request/urlBuilder';
import type { GroupScore } from '@/store/state/activity';

export const fetchScoresForGroup = (groupId: Id): RequestThunk<GroupScore> =>
  requestAction(
    get(() => ['user', 'user-groups', groupId, 'score']),
    FETCH_GROUP_SCORE,
  );
