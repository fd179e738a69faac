/*
 * Ends the session and switches the organisation or design in force. Plain creators return an
 * action for the caller to dispatch; the thunks dispatch by themselves, in an order that matters
 * where there are several steps.
 */
import { noop } from 'rxjs';
import { doLogout } from '@/core/learner-api/sign-in/requests';
import type { Avatar, MemberConfig } from '@/core/model/records/organisation';
import type { LogoutConfig } from './actionFields';
import {
  CHANGE_OWNER_MEMBER_ID,
  CLEAR_PARENT_CONFIG,
  DISMISS_AVATAR_EVOLUTION,
  LOGOUT,
  SELECT_DESIGN,
} from './actions/generalActionTypes';
import { SELECT_MEMBER_CONFIG } from './actions/memberActionTypes';
import type { ActionOf, Thunk } from './types';

/** Ends the session. The service is told when it can be reached; nobody waits for it. */
export const logout =
  (logoutConfig?: LogoutConfig, ownerMemberId?: string | null, fcmKey?: string | null): Thunk =>
  (dispatch, getState) => {
    // Read before LOGOUT goes out, so the request carries the token of the session that is ending.
    const { token } = getState().userProfile;
    // Subscribing is what sends the request. The empty error handler keeps a failure from
    // surfacing as an unhandled error. Without a token only LOGOUT is dispatched.
    if (token) dispatch(doLogout({ token, fcmKey, ownerId: ownerMemberId })).subscribe({ error: noop });
    dispatch({ type: LOGOUT, logoutConfig, _ownerMemberId: ownerMemberId });
  };

export const selectDesign = (designId: string): ActionOf<typeof SELECT_DESIGN> => ({
  type: SELECT_DESIGN,
  designId,
});

export const changeOwnerMemberId = (
  ownerMemberId: string | null,
): ActionOf<typeof CHANGE_OWNER_MEMBER_ID> => ({
  type: CHANGE_OWNER_MEMBER_ID,
  _ownerMemberId: ownerMemberId,
});

/**
 * `appContext` forgets the selected id but keeps the list of configs.
 */
export const clearSelectedParentConfig = (): Thunk => (dispatch) => {
  dispatch({ type: CLEAR_PARENT_CONFIG });
};

export const dismissAvatarEvolution = (avatar: Avatar): ActionOf<typeof DISMISS_AVATAR_EVOLUTION> => ({
  type: DISMISS_AVATAR_EVOLUTION,
  avatar,
  points: avatar.points,
});

/** Moves the app to another organisation of the user. */
export const changeParentMember =
  (config: Pick<MemberConfig, '_memberId'> & Partial<MemberConfig>): Thunk =>
  (dispatch) => {
    // The design follows the config, so its id is what `selectedDesign` ends up with; a config
    // without `_id` skips that step.
    dispatch({ type: SELECT_MEMBER_CONFIG, newConfig: config });
    if (config._id) dispatch(selectDesign(config._id));
    dispatch(changeOwnerMemberId(config._memberId));
  };
