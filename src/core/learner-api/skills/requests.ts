/*
 * Loads the user's skills, either directly or through a throttle that callers share.
 */
import type { Observable } from 'rxjs';
import type { Iso } from '@/core/model/records/common';
import type { Skill } from '@/core/model/records/organisation';
import { FETCH_SKILLS } from '@/core/store/actions/generalActionTypes';
import { RefreshCreator } from '@/core/store/request/refreshThrottles';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get } from '@/core/store/request/urlBuilder';
import type { Thunk } from '@/core/store/types';

/**
 * `since` goes into the query and also into the action's data, so a reducer can tell which request
 * the list answers.
 */
export const fetchUserSkills = (since: Iso | null): RequestThunk<readonly Skill[]> =>
  requestAction(
    get(({ segment }) => [segment, 'skills'], { query: { since } }),
    FETCH_SKILLS,
    { since },
  );

/**
 * Lives outside the thunk so that the 180 seconds hold across calls.
 */
const throttleSkills = RefreshCreator({ timeInSeconds: 180 });

export const refreshUserSkills =
  (since: Iso | null): Thunk<Observable<unknown>> =>
  (dispatch) =>
    throttleSkills({ func: () => dispatch(fetchUserSkills(since)) });
