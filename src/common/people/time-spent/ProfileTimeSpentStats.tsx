import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import dayjs from '@/i18n/dates';
import type { RequestFailure } from '@/platform/network/types';
import { TimeSpentStatsCard } from './TimeSpentStatsCard';
import { changeProfileUserStatsFilters, fetchProfileUserTimeSpentStats } from './timeSpentRequests';

const DAYS_SHOWN_AT_FIRST = 7;

const getLastDays = () => {
  const now = dayjs();
  return {
    startDate: now.subtract(DAYS_SHOWN_AT_FIRST, 'day').toISOString(),
    endDate: now.toISOString(),
  };
};

/** The signed-in user's own time. */
export const ProfileTimeSpentStats = () => {
  const dispatch = useAppDispatch();
  const [lastDays] = useState(getLastDays);
  const [attempt, setAttempt] = useState(1);
  const [isOffline, setIsOffline] = useState(false);
  const chosen = useAppSelector(({ userProfile }) => userProfile.timeSpentFilters);
  const stats = useAppSelector(({ userProfile }) => userProfile.timeSpentStats);
  const status = useAppSelector(({ userProfile }) => userProfile.timeSpentStatsLoadingStatus);
  const startDate = chosen?.startDate ?? lastDays.startDate;
  const endDate = chosen?.endDate ?? lastDays.endDate;

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks again
  useEffect(() => {
    const subscription = dispatch(fetchProfileUserTimeSpentStats({ startDate, endDate })).subscribe({
      error: ({ isNetworkError }: RequestFailure) => setIsOffline(isNetworkError),
    });
    // The answer for a period that was left must not come after the one for the next.
    return () => subscription.unsubscribe();
  }, [dispatch, startDate, endDate, attempt]);
  return (
    <TimeSpentStatsCard
      stats={stats}
      status={status}
      startDate={startDate}
      endDate={endDate}
      isOffline={isOffline}
      onRetry={() => setAttempt(attempt + 1)}
      onPeriodChange={(period) => dispatch(changeProfileUserStatsFilters(period))}
    />
  );
};
