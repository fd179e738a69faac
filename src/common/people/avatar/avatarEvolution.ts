import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { userAvatar } from '@/core/model/user/avatars';
import { UPDATE_USER_LAST_AVATAR } from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { post } from '@/core/store/request/urlBuilder';
import type { AppState } from '@/core/store/state/AppState';

/** Points of the last level that the user was told of: on this device, else on another. */
const getToldPoints = (state: AppState): number => {
  const ownerId = getCurrentOwnerMemberId(state);
  const seenElsewhere = state.userProfile.avatars?.find(({ _ownerMemberId }) => _ownerMemberId === ownerId);
  return state.appContext.dismissedAvatar || seenElsewhere?.lastPoints || 0;
};

/** A level was reached that the user has not been told of. The first one, at no points, was never won. */
export const showAvatarEvolution = (state: AppState): boolean => {
  const { points = 0 } = userAvatar(state) ?? {};
  return points > 0 && points > getToldPoints(state);
};

export const updateUserLastAvatar = (points: number): RequestThunk<unknown> =>
  requestAction(
    post(() => ['users', 'last-avatar'], { body: { points } }),
    UPDATE_USER_LAST_AVATAR,
  );
