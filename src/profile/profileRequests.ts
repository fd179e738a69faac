/*
 * Builds the requests for a user's record and for the parts of a profile. Each function returns a
 * thunk that has to be dispatched. The three profile parts go through one helper, which fixes the
 * shape of the path and sends the profile id along with the action.
 */
import type { Id } from '@/model/records/common';
import type { UserBadge } from '@/model/records/organisation';
import type { UserRecord } from '@/model/records/people';
import { FETCH_USER_PROFILE, ProfilesActionTypes } from '@/store/actions/actionTypes';
import { type RequestThunk, requestAction } from '@/store/request/requestAction';
import { get } from '@/store/request/urlBuilder';

interface Profile {
  /** "me" or a user's id. */
  readonly profileId: string;
}

export const fetchUser = (): RequestThunk<UserRecord> =>
  requestAction(
    get(({ memberSegment }) => [memberSegment, 'users', 'me']),
    FETCH_USER_PROFILE,
  );

/**
 * For profileId me and part badges, the path is segment, profile, me, badges. The id goes along as
 * the last argument so that the action also tells whose profile it concerns.
 */
const profilePart = <Answer>({ profileId }: Profile, part: string, type: string): RequestThunk<Answer> =>
  requestAction(
    get(({ segment }) => [segment, 'profile', profileId, part]),
    type,
    { profileId },
  );

export const fetchUserProfileBadges = (profile: Profile): RequestThunk<readonly UserBadge[]> =>
  profilePart(profile, 'badges', ProfilesActionTypes.FETCH_BADGES);

/**
 * The type argument only describes the answer to the compiler; nothing here checks it at run time.
 */
export const fetchUserProfileSkills = (profile: Profile) =>
  profilePart<readonly { readonly id: Id; readonly level: number }[]>(
    profile,
    'skills',
    ProfilesActionTypes.FETCH_SKILLS,
  );

export const fetchUserProfileCategoryProgression = (profile: Profile) =>
  profilePart<readonly { readonly _categoryId: Id; readonly nbrOfBadges: number }[]>(
    profile,
    'category-progression',
    ProfilesActionTypes.FETCH_CATEGORY_PROGRESSION,
  );
