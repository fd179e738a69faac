/*
 * Shows the signed-in user's time spent for a period, the last seven days until another is chosen.
 * A new period goes from the card to the store, comes back as the chosen filters, and changes both
 * the dates shown and the request.
 */
import { useState } from 'react';
import { useRefreshes } from '@/common/page/useRefreshes';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import dayjs from '@/i18n/dates';
import { TimeSpentStatsCard } from './TimeSpentStatsCard';
import { changeProfileUserStatsFilters, fetchProfileUserTimeSpentStats } from './timeSpentRequests';

const DAYS_SHOWN_AT_FIRST = 7;

/**
 * On a Wednesday this runs from the end of last Wednesday to the end of today, which makes seven
 * whole days.
 */
const getLastDays = () => {
  // What is learned while the page is open belongs to it.
  const now = dayjs().endOf('day');
  return {
    startDate: now.subtract(DAYS_SHOWN_AT_FIRST, 'day').toISOString(),
    endDate: now.toISOString(),
  };
};

/** The signed-in user's own time. */
export const ProfileTimeSpentStats = () => {
  const dispatch = useAppDispatch();
  // Passed as a function, so it runs once per mount. Calculated at each render, the dates would
  // move at midnight and change the refresh key.
  const [lastDays] = useState(getLastDays);
  const chosen = useAppSelector(({ userProfile }) => userProfile.timeSpentFilters);
  const stats = useAppSelector(({ userProfile }) => userProfile.timeSpentStats);
  // Each end falls back separately, so a filter with only one date still gives a full period.
  const startDate = chosen?.startDate ?? lastDays.startDate;
  const endDate = chosen?.endDate ?? lastDays.endDate;
  // Both dates are in the key, so it differs for each period.
  const refreshing = useRefreshes('profile', `${startDate} ${endDate}`, () => [
    fetchProfileUserTimeSpentStats({ startDate, endDate }),
  ]);
  return (
    <TimeSpentStatsCard
      stats={stats}
      startDate={startDate}
      endDate={endDate}
      refreshing={refreshing}
      onPeriodChange={(period) => dispatch(changeProfileUserStatsFilters(period))}
    />
  );
};
