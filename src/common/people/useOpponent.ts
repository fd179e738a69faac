import { useEffect } from 'react';
import { fetchUserProfileData } from '@/core/learner-api/profile/requests';
import { getOtherBattleUser } from '@/core/model/battle/rules';
import type { Id } from '@/core/model/records/common';
import type { Battle } from '@/core/model/records/tracks';
import { getProfileData } from '@/core/model/user/profileSelectors';
import { getUserId } from '@/core/model/user/users';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';

/** Once since the start of the app, however many battles are shown. */
const meetOnce =
  (profileId: Id): Thunk =>
  (dispatch, getState) => {
    const { hasFetch, loading } = getState().profiles;
    if (hasFetch.get(profileId)?.get('data') || loading.get(profileId)?.get('data')) return;
    // Without an answer their avatar shows.
    dispatch(fetchUserProfileData({ profileId })).subscribe({ error: () => {} });
  };

/** Who a battle is against. It knows only their name and points: the picture is in their profile. */
export const useOpponent = (battle: Battle | undefined) => {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(getUserId);
  const opponent = getOtherBattleUser(battle, userId);
  const opponentId = opponent?._userId ?? '';
  const profile = useAppSelector((state) => getProfileData(state, opponentId));
  useEffect(() => {
    if (opponentId) dispatch(meetOnce(opponentId));
  }, [dispatch, opponentId]);
  return opponent && { ...opponent, userImg: profile?.userImg, img: profile?.img };
};
