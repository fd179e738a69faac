/*
 * Builds the request for one group's scores, which goes out only once the returned thunk is
 * dispatched; the ranking page reads the scores from the store.
 */
import type { Id } from '@/core/model/records/common';
import { FETCH_GROUP_SCORE } from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get } from '@/core/store/request/urlBuilder';
import type { GroupScore } from '@/core/store/state/activity';

export const fetchScoresForGroup = (groupId: Id): RequestThunk<GroupScore> =>
  requestAction(
    get(() => ['user', 'user-groups', groupId, 'score']),
    FETCH_GROUP_SCORE,
  );
