import { Map } from 'immutable';
import type { UserRecord } from '@/core/model/records/people';
import {
  ACCEPT_TOS_VERSION,
  ADD_POINTS_FOR_CORRECT_ANSWER,
  ADD_POINTS_SUCCESS_ADAPTIVE_LESSON,
  ADD_POINTS_SUCCESS_LESSON,
  CHANGE_PROFILE_USER_STATS_FILTERS,
  CREATE_USER,
  FETCH_PROFILE_USER_TIME_SPENT_STATS,
  FETCH_USER_PROFILE,
  FINISH_REVISION_SESSION,
  INIT_USER_FROM_TOKEN,
  LOGIN,
  UPDATE_EMAIL,
  UPDATE_PROFILE_ONBOARDING_USER_EXT_DATA_FOR_CURRENT_USER,
} from '@/core/store/actions/generalActionTypes';
import { UPDATE_MERGE_ACCOUNT_SEEN_DATA, UPDATE_USER_PROFILE } from '@/core/store/actions/memberActionTypes';
import { ProfilesActionTypes } from '@/core/store/actions/profilesActionTypes';
import { TimelineActionsActionTypes } from '@/core/store/actions/timelineActionsActionTypes';
import { RESTORE_PENDING } from '@/core/store/persistence/restorePending';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { UserProfileState } from '@/core/store/state/users';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { asksForSecondFactor } from './sliceHelpers';
import { changeSettings, confirmSettings, keepUnsaved, refuseSettings, showUnsaved } from './unsavedSettings';

const initialState: UserProfileState = {
  loading: false,
  status: null,
  unsaved: Map(),
  acceptedTosVersionsLocal: [],
  timeSpentStats: {},
  timeSpentFilters: {},
  timeSpentStatsLoadingStatus: null,
};

const { UPDATE_MOST_RECENT_FEED_ITEM_VIEWED } = TimelineActionsActionTypes;

type MemberData = NonNullable<UserRecord['dataForMember']>[number];

const changeMemberData = (
  state: UserProfileState,
  ownerId: string | undefined,
  change: (data: MemberData) => MemberData,
): UserProfileState => {
  if (!ownerId || !state.dataForMember?.some(({ _ownerId }) => _ownerId === ownerId)) return state;
  return {
    ...state,
    dataForMember: state.dataForMember.map((data) => (data._ownerId === ownerId ? change(data) : data)),
  };
};

const receiveUser = (state: UserProfileState, payload: AppAction['payload']): UserProfileState =>
  payload && !asksForSecondFactor(payload)
    ? keepUnsaved({ ...state, ...payload, loading: false }, payload)
    : { ...state, loading: false };

const changeProfile = (state: UserProfileState, { payload }: AppAction): UserProfileState => {
  if (!payload) return state;
  const isPictureRemoved = payload.fields?.thumbnail_url === null;
  return {
    ...changeSettings(state, payload),
    ...(isPictureRemoved && { img: undefined, userImg: undefined }),
  };
};

type Acceptance = UserProfileState['acceptedTosVersionsLocal'][number];

const isOther =
  (acceptance: Acceptance) =>
  ({ version, _ownerMemberId }: Acceptance): boolean =>
    version !== acceptance.version || _ownerMemberId !== acceptance._ownerMemberId;

const addPoints = (state: UserProfileState, points: number | undefined): UserProfileState =>
  points ? { ...state, points: (state.points ?? 0) + points } : state;

const markFeedItemSeen = (state: UserProfileState, { originalData }: AppAction): UserProfileState => {
  const { feedId, actionId, ownerId } = originalData ?? {};
  if (!feedId || !actionId) return state;
  return changeMemberData(state, ownerId, (data) => ({
    ...data,
    feedData: [
      ...(data.feedData ?? []).filter((entry) => entry.feedId !== feedId),
      { feedId, _lastSeenActionId: actionId },
    ],
  }));
};

const markMergeSeen = (state: UserProfileState, seen: boolean, ownerMemberId: string): UserProfileState =>
  state.accountsMerge?.some(({ _ownerId }) => _ownerId === ownerMemberId)
    ? {
        ...state,
        accountsMerge: state.accountsMerge.map((merge) =>
          merge._ownerId === ownerMemberId ? { ...merge, seen } : merge,
        ),
      }
    : // Nothing was begun here: the user is asked again when the service tells of the other account again.
      { ...state, duplicates: [] };

const storeOnboardingGroup = (state: UserProfileState, { originalData }: AppAction): UserProfileState => {
  const onboardingSelectedGroupId = originalData?.updatedUserExtData?.onboardingSelectedGroupId;
  if (!onboardingSelectedGroupId) return state;
  return changeMemberData(state, originalData.config?._memberId, (data) => ({
    ...data,
    onboardingSelectedGroupId,
  }));
};

/** The signed-in user. Changes of the user's own show at once, and stay when the line fails. */
export const userProfile = (state = initialState, action: AppAction): UserProfileState => {
  switch (action.type) {
    case LOGIN:
    case CREATE_USER:
      return { ...state, loading: true, error: undefined };
    case FETCH_USER_PROFILE:
      return { ...state, loading: true };
    case resolve(LOGIN):
    case resolve(CREATE_USER):
    case resolve(FETCH_USER_PROFILE):
      return receiveUser(state, action.payload);
    case resolve(ProfilesActionTypes.FETCH_DATA): {
      // The own profile is the same person: home and the menu say the same number.
      const { points } = action.payload ?? {};
      return action.originalData?.profileId === 'me' && points !== undefined ? { ...state, points } : state;
    }
    case reject(LOGIN):
    case reject(CREATE_USER):
      return { ...state, loading: false, error: action.payload };
    case reject(FETCH_USER_PROFILE):
      return { ...state, loading: false, status: 'loading-error' };
    case INIT_USER_FROM_TOKEN:
      return { ...state, token: action.token };
    case UPDATE_EMAIL:
      return { ...state, email: action.email, error: undefined };
    case UPDATE_USER_PROFILE:
      return changeProfile(state, action);
    case resolve(UPDATE_USER_PROFILE):
      return confirmSettings(state, action.originalData ?? {});
    case reject(UPDATE_USER_PROFILE):
      return action.payload?.isNetworkError ? state : refuseSettings(state, action.originalData ?? {});
    case ACCEPT_TOS_VERSION: {
      const others = state.acceptedTosVersionsLocal.filter(isOther(action.payload));
      return { ...state, acceptedTosVersionsLocal: [...others, action.payload] };
    }
    case resolve(ACCEPT_TOS_VERSION):
      return { ...state, acceptedTosVersions: [...(state.acceptedTosVersions ?? []), action.originalData] };
    case reject(ACCEPT_TOS_VERSION):
      // It waits for the line. Refused, it never was one.
      return action.payload?.isNetworkError
        ? state
        : {
            ...state,
            acceptedTosVersionsLocal: state.acceptedTosVersionsLocal.filter(isOther(action.originalData)),
          };
    case ADD_POINTS_FOR_CORRECT_ANSWER:
    case ADD_POINTS_SUCCESS_LESSON:
    case ADD_POINTS_SUCCESS_ADAPTIVE_LESSON:
      return addPoints(state, action.points);
    case FINISH_REVISION_SESSION:
      return addPoints(state, action.pointsWon);
    case UPDATE_MERGE_ACCOUNT_SEEN_DATA:
      return markMergeSeen(state, action.payload.seen, action.payload.ownerMemberId);
    case resolve(UPDATE_PROFILE_ONBOARDING_USER_EXT_DATA_FOR_CURRENT_USER):
      return storeOnboardingGroup(state, action);
    case UPDATE_MOST_RECENT_FEED_ITEM_VIEWED:
      return markFeedItemSeen(state, action);
    case FETCH_PROFILE_USER_TIME_SPENT_STATS:
      return { ...state, timeSpentStatsLoadingStatus: 'loading' };
    case resolve(FETCH_PROFILE_USER_TIME_SPENT_STATS): {
      const { startDate, endDate } = action.originalData;
      return {
        ...state,
        timeSpentStats: { ...action.payload, startDate, endDate },
        timeSpentStatsLoadingStatus: 'loading-success',
      };
    }
    case reject(FETCH_PROFILE_USER_TIME_SPENT_STATS):
      return { ...state, timeSpentStatsLoadingStatus: 'loading-error' };
    case CHANGE_PROFILE_USER_STATS_FILTERS:
      return { ...state, timeSpentFilters: action.filters };
    case RESTORE_PENDING:
      return showUnsaved(state);
    case REHYDRATE: {
      const restored = restoreSlice('userProfile', initialState, action);
      return restored ? { ...restored, loading: false } : state;
    }
    default:
      return state;
  }
};
