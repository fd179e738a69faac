/*
 * Builds the requests for the time a user spent, and the action that changes the filters of these
 * statistics. Unless the caller names a grouping, it follows from the length of the period. The
 * thunk takes the user from the store, or 'me' where no id is there, and passes the period to
 * requestAction as well.
 */
import type { Id, Iso } from '@/core/model/records/common';
import {
  CHANGE_PROFILE_USER_STATS_FILTERS,
  FETCH_PROFILE_USER_TIME_SPENT_STATS,
} from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import type { UrlBuilder } from '@/core/store/request/types';
import { get } from '@/core/store/request/urlBuilder';
import type { Period, TimeSpentStats } from '@/core/store/state/users';
import type { AppAction } from '@/core/store/types';
import dayjs from '@/i18n/dates';

type TimeGrouping = NonNullable<TimeSpentStats['groupBy']>;

const MOST_DAYS = 10;
const MOST_DAYS_IN_WEEKS = 70;

/** As many bars as can be told apart. */
export const getGroupByQueryParams = ({ startDate, endDate }: Period): TimeGrouping => {
  // diff counts whole days only, so one is added for the day begun: from the start of 1 March to
  // the end of 10 March it gives 9, which makes 10 and still 'days'. With a date missing, the
  // period counts as one day.
  const days = startDate && endDate ? dayjs(endDate).diff(startDate, 'day') + 1 : 1;
  if (days > MOST_DAYS_IN_WEEKS) return 'months';
  return days > MOST_DAYS ? 'weeks' : 'days';
};

/**
 * A missing date stays undefined; one that can't be read throws a RangeError.
 */
const toIso = (date: Iso | undefined): Iso | undefined => date && new Date(date).toISOString();

interface TimeSpentQuery extends Period {
  readonly userId: Id;
  readonly groupBy?: TimeGrouping;
}

export const fetchUserTimeSpentStatsUrl = ({
  userId,
  startDate,
  endDate,
  groupBy = getGroupByQueryParams({ startDate, endDate }),
}: TimeSpentQuery): UrlBuilder<TimeSpentStats> =>
  get(({ segment }) => [segment, 'user-stats', 'time-spent', userId], {
    query: { groupBy, startDate: toIso(startDate), endDate: toIso(endDate) },
  });

export const fetchProfileUserTimeSpentStats =
  (period: Period): RequestThunk<TimeSpentStats> =>
  (dispatch, getState) =>
    dispatch(
      requestAction(
        fetchUserTimeSpentStatsUrl({ userId: getState().userProfile._id ?? 'me', ...period }),
        FETCH_PROFILE_USER_TIME_SPENT_STATS,
        period,
      ),
    );

export const changeProfileUserStatsFilters = (filters: Period): AppAction => ({
  type: CHANGE_PROFILE_USER_STATS_FILTERS,
  filters,
});
