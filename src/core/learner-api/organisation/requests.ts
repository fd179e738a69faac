/*
 * Builds the requests about the organisation: the member's configuration with its designs, and the
 * groups of users. Each fetch function only describes a request, paired with an action type;
 * nothing leaves until the result is dispatched. The two refresh functions wrap a fetch in a
 * throttle that lives as long as the module, so callers anywhere in the app share its count.
 */
import type { Observable } from 'rxjs';
import type { Results } from '@/core/learner-api/answers';
import type { Id } from '@/core/model/records/common';
import type { MemberConfig, UserGroup } from '@/core/model/records/organisation';
import {
  ADD_USER_TO_DEMO,
  FETCH_ALL_DESIGNS,
  FETCH_DEMO_GROUPS,
  FETCH_MANAGED_USER_GROUPS,
  FETCH_USER_GROUP,
  FETCH_USER_GROUPS,
  FETCH_USER_GROUPS_AUTO_REGISTER,
} from '@/core/store/actions/generalActionTypes';
import { FETCH_USER_CONFIG } from '@/core/store/actions/memberActionTypes';
import { MaxRefresh } from '@/core/store/request/refreshThrottles';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import type { UrlBuilder } from '@/core/store/request/types';
import { get, head, put } from '@/core/store/request/urlBuilder';
import type { Thunk } from '@/core/store/types';
import type { HttpResponse } from '@/platform/network/types';

interface Configurations {
  readonly allConfigs?: readonly MemberConfig[];
  readonly currentConfig?: MemberConfig;
}

/** A preview brings its configuration along: there the call only tells whether the session is good. */
const getConfig = (): UrlBuilder<Configurations> => (apiUrl, context) =>
  (context.integrationType === 'preview' ? head : get)<Configurations>(({ segments }) => [
    segments,
    'me',
    'config',
  ])(apiUrl, context);

/**
 * Asks the same address as fetchConfig. Only the action type differs, and with it what the store
 * does with the answer.
 */
export const fetchAllDesigns = (): RequestThunk<Configurations> =>
  requestAction(getConfig(), FETCH_ALL_DESIGNS);

export const fetchConfig = (): RequestThunk<Configurations> => requestAction(getConfig(), FETCH_USER_CONFIG);

/**
 * Designs and configuration have a throttle each, so refreshing one doesn't hold back the other.
 */
const throttleDesigns = MaxRefresh(30);
const throttleConfig = MaxRefresh(40);

export const refreshAllDesign = (): Thunk<Observable<HttpResponse<Configurations>>> => (dispatch) =>
  throttleDesigns(() => dispatch(fetchAllDesigns()));

export const refreshConfig = (): Thunk<Observable<HttpResponse<Configurations>>> => (dispatch) =>
  throttleConfig(() => dispatch(fetchConfig()));

/**
 * The address gets the date as text, so null goes out as the word "null", while the action carries
 * the real null.
 */
export const fetchUserGroups = (since: string | null): RequestThunk<Results<UserGroup>> =>
  requestAction(
    get(({ segment }) => [segment, 'user-groups', '300', '1'], { query: { since: String(since) } }),
    FETCH_USER_GROUPS,
    { since },
  );

export const fetchUserGroup = (groupId: Id): RequestThunk<UserGroup> =>
  requestAction(
    get(({ segment }) => [segment, 'user-groups', groupId]),
    FETCH_USER_GROUP,
  );

/**
 * Asks for one page: by default the path ends in 300/1. Nothing here goes on to page 2, so a
 * caller that needs it must ask for it.
 */
export const fetchManagedUserGroups = (pageSize = 300, page = 1): RequestThunk<readonly UserGroup[]> =>
  requestAction(
    get(({ segment }) => [segment, 'managed-user-groups', String(pageSize), String(page)]),
    FETCH_MANAGED_USER_GROUPS,
  );

export const fetchUserGroupsAutoRegister = (): RequestThunk<readonly UserGroup[]> =>
  requestAction(
    get(({ segment }) => [segment, 'user-groups', 'auto-register']),
    FETCH_USER_GROUPS_AUTO_REGISTER,
  );

export const fetchDemoGroups = (): RequestThunk<readonly UserGroup[]> =>
  requestAction(
    get(({ segment }) => [segment, 'user-groups', 'demo']),
    FETCH_DEMO_GROUPS,
  );

/**
 * Shares its path with fetchDemoGroups: GET reads the groups, PUT adds the user.
 */
export const addUserToDemoGroup = (): RequestThunk<unknown> =>
  requestAction(
    put(({ segment }) => [segment, 'user-groups', 'demo']),
    ADD_USER_TO_DEMO,
  );
