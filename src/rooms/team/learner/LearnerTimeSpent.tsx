import { useEffect, useState } from 'react';
import { TimeSpentStatsCard } from '@/common/people/time-spent/TimeSpentStatsCard';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import dayjs from '@/i18n/dates';
import type { RequestFailure } from '@/platform/network/types';
import { changeUserStatsFilters, fetchManagedUserTimeSpentStats } from '../requests/learnerRequests';

const getLastMonth = () => ({
  startDate: dayjs().subtract(1, 'month').toISOString(),
  endDate: dayjs().toISOString(),
});

/** How long a learner learned in a period that the manager chooses. */
export const LearnerTimeSpent = ({ userId }: { readonly userId: Id }) => {
  const dispatch = useAppDispatch();
  const [lastMonth] = useState(getLastMonth);
  const [attempt, setAttempt] = useState(1);
  const [isOffline, setIsOffline] = useState(false);
  const chosen = useAppSelector(({ manager }) => manager.userTimeSpentFilters.get(userId));
  const stats = useAppSelector(({ manager }) => manager.userTimeSpentStats.get(userId));
  const status = useAppSelector(({ manager }) => manager.userTimeSpentStatsLoadingStatus);
  const startDate = chosen?.startDate ?? lastMonth.startDate;
  const endDate = chosen?.endDate ?? lastMonth.endDate;
  const isCurrent = stats?.startDate === startDate && stats.endDate === endDate;

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks again
  useEffect(() => {
    if (isCurrent) return undefined;
    const request = fetchManagedUserTimeSpentStats({ userId, startDate, endDate });
    const subscription = dispatch(request).subscribe({
      error: ({ isNetworkError }: RequestFailure) => setIsOffline(isNetworkError),
    });
    // The answer for a period that was left must not come after the one for the next.
    return () => subscription.unsubscribe();
  }, [dispatch, userId, startDate, endDate, isCurrent, attempt]);
  return (
    <TimeSpentStatsCard
      stats={stats}
      status={isCurrent ? null : status}
      startDate={startDate}
      endDate={endDate}
      isOffline={isOffline}
      onRetry={() => setAttempt(attempt + 1)}
      onPeriodChange={(period) => dispatch(changeUserStatsFilters({ userId, ...period }))}
    />
  );
};
