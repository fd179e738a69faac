/*
 * Wraps each profile request in a throttled refresh and gathers them all in one list. A caller
 * passes the profile key and dispatches the resulting thunk, which leaves it to the throttle
 * whether a request goes out. `useProfileOpening` runs the whole list for the profile being
 * opened.
 */
import type { Observable } from 'rxjs';
import * as requests from '@/core/learner-api/profile/requests';
import { RefreshCreator } from '@/core/store/request/refreshThrottles';
import type { RequestThunk } from '@/core/store/request/requestAction';
import type { Thunk } from '@/core/store/types';

type ProfileThunk = (profile: requests.ProfileKey) => Thunk<Observable<unknown>>;

/** Asks for a part of a profile once in five minutes at most, or when the service has confirmed own work. */
const refreshes = (fetch: (profile: requests.ProfileKey) => RequestThunk<unknown>): ProfileThunk => {
  // Created once for each wrapped request, outside the returned thunk, so all callers share its
  // memory. Moved inside, each call would start with a fresh throttle and nothing would be held
  // back.
  const refresh = RefreshCreator({ timeInSeconds: 300 });
  return (profile) => (dispatch) =>
    refresh({
      // Passed as a function so that the request is only dispatched when the throttle decides to
      // run it. The profile serves as cache key, which keeps one person's refresh from holding
      // back another's.
      func: () => dispatch(fetch(profile)),
      cacheKey: profile,
      after: profile.profileId === 'me' ? 'learning' : undefined,
    });
};

export const refreshUserProfileData = refreshes(requests.fetchUserProfileData);
export const refreshUserProfileBadges = refreshes(requests.fetchUserProfileBadges);
export const refreshUserProfileSkills = refreshes(requests.fetchUserProfileSkills);
export const refreshUserProfileCategoriesProgression = refreshes(
  requests.fetchUserProfileCategoryProgression,
);
export const refreshUserProfileLessons = refreshes(requests.fetchUserProfileLessons);
export const refreshUserProfileTips = refreshes(requests.fetchUserProfileTips);
export const refreshUserProfileRankings = refreshes(requests.fetchUserProfileRanking);
export const refreshUserProfileContentStats = refreshes(requests.fetchUserProfileContentStats);
export const refreshUserProfileProgressStats = refreshes(requests.fetchUserProfileProgressStats);

/**
 * Opening a profile asks for everything listed here; a new part has to be added to be loaded with
 * the others.
 */
export const PROFILE_REFRESHES: readonly ProfileThunk[] = [
  refreshUserProfileData,
  refreshUserProfileTips,
  refreshUserProfileBadges,
  refreshUserProfileSkills,
  refreshUserProfileCategoriesProgression,
  refreshUserProfileLessons,
  refreshUserProfileRankings,
  refreshUserProfileProgressStats,
  refreshUserProfileContentStats,
];
