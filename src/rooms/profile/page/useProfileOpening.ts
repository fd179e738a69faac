import { useState } from 'react';
import { type Refreshing, useRefreshes } from '@/common/page/useRefreshes';
import { PROFILE_REFRESHES } from '../profileRefreshes';

interface Opening extends Refreshing {
  /** There is nobody like this any more. */
  readonly isGone: boolean;
}

/** Brings all parts of a profile at once, and keeps them fresh. */
export const useProfileOpening = (profileKey: string): Opening => {
  const [status, setStatus] = useState<number>();
  const refreshing = useRefreshes(
    'profile',
    profileKey,
    () => PROFILE_REFRESHES.map((refresh) => refresh({ profileId: profileKey })),
    (failure) => setStatus(failure.status),
  );
  const isGone = refreshing.isRefused && status === 404;
  return { ...refreshing, isGone, isRefused: refreshing.isRefused && !isGone };
};
