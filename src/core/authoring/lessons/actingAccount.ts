/*
 * Works out for whom the current member acts and what that permits. The application context names
 * the account or authorisation in use, which is looked up among the accounts that the member's
 * profile lists. The rights and the creator group found this way are what canAccessForumOnLesson
 * expects as arguments, so it needs no state of its own.
 */
import type { Id } from '@/core/model/records/common';
import type { CreatorGroup } from '@/core/model/user/creatorGroups';
import type { AppState } from '@/core/store/state/AppState';
import { getMemberUserProfile, type MemberUserProfileState } from '../editing/editorState';
import type { AuthoredLesson } from '../records';

// A member may act for another account, with the rights that it grants.

type ForumScope = 'all' | 'ownCapsules' | 'none';

export interface AnimationRights {
  readonly enabled?: boolean;
  readonly forum?: { readonly view?: ForumScope; readonly edit?: ForumScope };
}

export interface AccessingAccount {
  readonly _id?: Id;
  readonly authorisation?: { readonly _id?: Id; readonly animationRights?: AnimationRights };
  readonly creatorGroup?: CreatorGroup;
}

interface MemberAccounts extends MemberUserProfileState {
  readonly accessingAccounts?: readonly AccessingAccount[];
}

/** What a member may do who acts for nobody else. */
const FULL_RIGHTS: AnimationRights = { enabled: true, forum: { view: 'all', edit: 'all' } };

/** One account may grant several authorisations: the authorisation tells them apart. */
const getActingAccount = (state: AppState): AccessingAccount | undefined => {
  const { actingUserId, actingAuthorisationId } = state.appContext;
  const { accessingAccounts }: MemberAccounts = getMemberUserProfile(state);
  // An authorisation identifier takes precedence, and the user identifier is then ignored. Without
  // either, the Boolean test keeps an undefined actingUserId from matching an account that has no
  // _id.
  return accessingAccounts?.find(({ _id, authorisation }) =>
    actingAuthorisationId
      ? authorisation?._id === actingAuthorisationId
      : Boolean(actingUserId) && _id === actingUserId,
  );
};

export const getAnimationRights = (state: AppState): AnimationRights =>
  getActingAccount(state)?.authorisation?.animationRights ?? FULL_RIGHTS;

export const creatorGroup = (state: AppState): CreatorGroup | undefined =>
  getActingAccount(state)?.creatorGroup;

/**
 * Viewing and editing scopes count alike: one of them is enough to open the forum. With view
 * 'none' and edit 'ownCapsules', a lesson created by the user or by the acting group is accessible
 * and another is not. Missing or disabled rights end the check first.
 */
export const canAccessForumOnLesson = (
  rights: AnimationRights | null | undefined,
  actingGroup: CreatorGroup | null | undefined,
  userId: Id | undefined,
  { _creatorId, _creatorGroupId }: AuthoredLesson,
): boolean => {
  if (!rights?.enabled) return false;
  const scopes = [rights.forum?.view, rights.forum?.edit];
  if (scopes.includes('all')) return true;
  // The user identifier is tested for presence so that an unknown user does not own a lesson
  // without a creator.
  const isOwn =
    Boolean(userId && _creatorId === userId) || Boolean(actingGroup && _creatorGroupId === actingGroup._id);
  return isOwn && scopes.includes('ownCapsules');
};
