/*
 * Fetches the user's skills with `since` as a query parameter, either directly or through a
 * throttle. The refresh hands the throttle a function, so the request is dispatched only when that
 * function is called.
 */
import type { Observable } from 'rxjs';
import type { Iso } from '@/model/records/common';
import type { Skill } from '@/model/records/organisation';
import { FETCH_SKILLS } from '@/store/actions/generalActionTypes';
import { RefreshCreator } from '@/store/request/refreshThrottles';
import { type RequestThunk, requestAction } from '@/store/request/requestAction';
import { get } from '@/store/request/urlBuilder';
import type { Thunk } from '@/store/types';

export const fetchUserSkills = (since: Iso | null): RequestThunk<readonly Skill[]> =>
  requestAction(
    get(({ segment }) => [segment, 'skills'], { query: { since } }),
    FETCH_SKILLS,
  );

/**
 * Made once for the module and never told `since`, so calls with different values share it.
 */
const throttleSkills = RefreshCreator({ timeInSeconds: 180 });

export const refreshUserSkills =
  (since: Iso | null): Thunk<Observable<unknown>> =>
  (dispatch) =>
    throttleSkills({ func: () => dispatch(fetchUserSkills(since)) });
