import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { Observable } from 'rxjs';
import { startIntrospectionActivity } from '@/core/activity/activityActions';
import { useScreenActivity } from '@/core/activity/useActivity';
import type { ProfileKey } from '@/core/learner-api/profile/requests';
import type { Id } from '@/core/model/records/common';
import { getRightProfileId } from '@/core/model/user/profileSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';

interface ProfileList {
  /** "me" or a user's id. */
  readonly profileId: string;
  readonly isOwn: boolean;
  readonly isLoading: boolean;
}

/** One list of a profile as a page: what is stored shows at once, while fresh data is on its way. */
export const useProfileList = (refresh: (profile: ProfileKey) => Thunk<Observable<unknown>>): ProfileList => {
  const dispatch = useAppDispatch();
  const { profileId: askedId } = (useRoute().params ?? {}) as { readonly profileId?: Id };
  const profileId = useAppSelector((state) => getRightProfileId(state, askedId));
  const [isLoading, setIsLoading] = useState(true);
  const isOwn = profileId === 'me';
  useScreenActivity(startIntrospectionActivity, !isOwn);

  useEffect(() => {
    dispatch(refresh({ profileId })).subscribe({
      complete: () => setIsLoading(false),
      error: (failure) => {
        captureException(failure);
        setIsLoading(false);
      },
    });
  }, [dispatch, refresh, profileId]);
  return { profileId, isOwn, isLoading };
};
