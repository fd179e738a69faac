import { useState } from 'react';
import { useRefreshes } from '@/common/page/useRefreshes';
import { TimeSpentStatsCard } from '@/common/people/time-spent/TimeSpentStatsCard';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import dayjs from '@/i18n/dates';
import { changeUserStatsFilters, fetchManagedUserTimeSpentStats } from '../requests/learnerRequests';

/** The same one all day: the figures of the last visit are known at once, also without a line. */
const getLastMonth = () => {
  const today = dayjs().endOf('day');
  return { startDate: today.subtract(1, 'month').toISOString(), endDate: today.toISOString() };
};

/** How long a learner learned in a period that the manager chooses. */
export const LearnerTimeSpent = ({ userId }: { readonly userId: Id }) => {
  const dispatch = useAppDispatch();
  const [lastMonth] = useState(getLastMonth);
  const chosen = useAppSelector(({ manager }) => manager.userTimeSpentFilters.get(userId));
  const stats = useAppSelector(({ manager }) => manager.userTimeSpentStats.get(userId));
  const startDate = chosen?.startDate ?? lastMonth.startDate;
  const endDate = chosen?.endDate ?? lastMonth.endDate;
  const refreshing = useRefreshes('reports', `${userId} ${startDate} ${endDate}`, () => [
    fetchManagedUserTimeSpentStats({ userId, startDate, endDate }),
  ]);
  return (
    <TimeSpentStatsCard
      stats={stats}
      startDate={startDate}
      endDate={endDate}
      refreshing={refreshing}
      onPeriodChange={(period) => dispatch(changeUserStatsFilters({ userId, ...period }))}
    />
  );
};
