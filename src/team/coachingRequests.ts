/*
 * Asks the service for all coaching groups, below the path segment that the URL builder supplies,
 * and ties the request to FETCH_ALL_COACHING_GROUPS.
 */
import type { CoachingGroups } from '@/model/records/coaching';
import { FETCH_ALL_COACHING_GROUPS } from '@/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/store/request/requestAction';
import { get } from '@/store/request/urlBuilder';

export const fetchAllCoachingGroups = (): RequestThunk<CoachingGroups> =>
  requestAction(
    get(({ segment }) => [segment, 'coaching', 'coaching-groups']),
    FETCH_ALL_COACHING_GROUPS,
  );
