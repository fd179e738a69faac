/*
 * Builds the thunk that reads the coaching groups, by handing a GET below the segment and its
 * action type to requestAction.
 */
import type { CoachingGroups } from '@/core/model/records/coaching';
import { FETCH_ALL_COACHING_GROUPS } from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get } from '@/core/store/request/urlBuilder';

export const fetchAllCoachingGroups = (): RequestThunk<CoachingGroups> =>
  requestAction(
    get(({ segment }) => [segment, 'coaching', 'coaching-groups']),
    FETCH_ALL_COACHING_GROUPS,
  );
