/*
 * Reads the user's own record and the parts of a profile, which may be the user's or somebody
 * else's. The parts come from one factory: it fixes the action type and the end of the path, and
 * the function it returns takes the profile's id.
 */
import type { Id } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import type { UserBadge } from '@/core/model/records/organisation';
import type { UserRecord } from '@/core/model/records/people';
import type { ProfileData, ProfileRanking, ProfileSkill, ProfileStats } from '@/core/model/records/profiles';
import type { Tip } from '@/core/model/records/tips';
import { FETCH_USER_PROFILE } from '@/core/store/actions/generalActionTypes';
import { ProfilesActionTypes } from '@/core/store/actions/profilesActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get } from '@/core/store/request/urlBuilder';

export interface ProfileKey {
  /** "me" or a user's id. */
  readonly profileId: string;
}

/**
 * Goes through memberSegment, where the profile parts use segment. The settings code calls this
 * before it sends, to learn what the service holds.
 */
export const fetchUser = (): RequestThunk<UserRecord> =>
  requestAction(
    get(({ memberSegment }) => [memberSegment, 'users', 'me']),
    FETCH_USER_PROFILE,
  );

/**
 * The id goes into the path and also along with the action, which tells whose profile an answer
 * belongs to. For "me" with the pieces "stats" and "content", the path ends in
 * profile/me/stats/content.
 */
const profilePart =
  <Answer>(type: string, ...path: readonly string[]) =>
  ({ profileId }: ProfileKey): RequestThunk<Answer> =>
    requestAction(
      get(({ segment }) => [segment, 'profile', profileId, ...path]),
      type,
      { profileId },
    );

const TYPES = ProfilesActionTypes;

/**
 * Without further pieces the path stops at the id, which is the profile itself.
 */
export const fetchUserProfileData = profilePart<ProfileData>(TYPES.FETCH_DATA);
export const fetchUserProfileBadges = profilePart<readonly UserBadge[]>(TYPES.FETCH_BADGES, 'badges');
export const fetchUserProfileSkills = profilePart<readonly ProfileSkill[]>(TYPES.FETCH_SKILLS, 'skills');
export const fetchUserProfileCategoryProgression = profilePart<
  readonly { readonly _categoryId: Id; readonly nbrOfBadges: number }[]
>(TYPES.FETCH_CATEGORY_PROGRESSION, 'category-progression');
export const fetchUserProfileLessons = profilePart<readonly Lesson[]>(TYPES.FETCH_LESSONS, 'lessons');
export const fetchUserProfileTips = profilePart<readonly Tip[]>(TYPES.FETCH_TIPS, 'tips');
export const fetchUserProfileRanking = profilePart<ProfileRanking>(TYPES.FETCH_RANKING, 'ranking');
export const fetchUserProfileContentStats = profilePart<ProfileStats>(
  TYPES.FETCH_CONTENT_STATS,
  'stats',
  'content',
);
export const fetchUserProfileProgressStats = profilePart<ProfileStats>(
  TYPES.FETCH_PROGRESS_STATS,
  'stats',
  'progress',
);
