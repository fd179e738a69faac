import { useRoute } from '@react-navigation/native';
import type { Observable } from 'rxjs';
import type { ParamsOf } from '@/common/navigation/screenParams';
import { type Refreshing, useRefreshes } from '@/common/page/useRefreshes';
import { startIntrospectionActivity } from '@/core/activity/activityActions';
import { useScreenActivity } from '@/core/activity/useActivity';
import type { ProfileKey } from '@/core/learner-api/profile/requests';
import { getRightProfileId } from '@/core/model/user/profileSelectors';
import { useAppSelector } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';

interface ProfileList {
  /** "me" or a user's id. */
  readonly profileId: string;
  readonly isOwn: boolean;
  readonly refreshing: Refreshing;
}

/** One list of a profile as a page: what is stored shows at once, while fresh data is on its way. */
export const useProfileList = (refresh: (profile: ProfileKey) => Thunk<Observable<unknown>>): ProfileList => {
  const { profileId: askedId } = (useRoute().params ?? {}) as ParamsOf<'UserProfileLessons'>;
  const profileId = useAppSelector((state) => getRightProfileId(state, askedId));
  const isOwn = profileId === 'me';
  useScreenActivity(startIntrospectionActivity, !isOwn);
  const refreshing = useRefreshes('profile', profileId, () => [refresh({ profileId })]);
  return { profileId, isOwn, refreshing };
};
