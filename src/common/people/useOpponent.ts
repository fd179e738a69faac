import { useEffect } from 'react';
import { fetchUserProfileData } from '@/core/learner-api/profile/requests';
import { getOtherBattleUser } from '@/core/model/battle/rules';
import type { Battle } from '@/core/model/records/tracks';
import { getProfileData } from '@/core/model/user/profileSelectors';
import { getUserId } from '@/core/model/user/users';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { FSARefreshCreator } from '@/core/store/request/refreshThrottles';
import { retryLost } from '@/core/store/request/retryLost';

/** A list asks for many of them: together they must not crowd a weak line. */
const PAUSE = 10_000;

/** Several battles against the same person share one request. */
const shareRequest = FSARefreshCreator({ timeInSeconds: 0 });

/** Who a battle is against. It knows only their name and points: the picture is in their profile. */
export const useOpponent = (battle: Battle | undefined) => {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(getUserId);
  const opponent = getOtherBattleUser(battle, userId);
  const opponentId = opponent?._userId ?? '';
  const profile = useAppSelector((state) => getProfileData(state, opponentId));
  const isKnown = useAppSelector(({ profiles }) => Boolean(profiles.hasFetch.get(opponentId)?.get('data')));
  useEffect(() => {
    if (!opponentId || isKnown) return undefined;
    const fetchProfile = () => dispatch(fetchUserProfileData({ profileId: opponentId }));
    const request = dispatch(shareRequest({ func: fetchProfile, cacheKey: opponentId }))
      .pipe(retryLost({ pause: PAUSE }))
      // Until it comes, their avatar shows.
      .subscribe({ error: () => {} });
    return () => request.unsubscribe();
  }, [dispatch, opponentId, isKnown]);
  return opponent && { ...opponent, userImg: profile?.userImg, img: profile?.img };
};
