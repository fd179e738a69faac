/*
 * Builds what the statistics start from: a default dashboard with a fixed row of widgets, and a
 * filter completed with an id and dates. Both builders draw new ids when they run, and the filter
 * also reads the clock, so running a body twice with the same arguments gives different values.
 */
import type { Id, Iso } from '@/core/model/records/common';
import { memo } from '@/helpers/memo';
import dayjs from '@/i18n/dates';
import { PeriodOptions } from '@/i18n/periods';
import { translate } from '@/i18n/translator';
import { createObjectId } from '@/platform/identifiers/identifiers';

// What the statistics of an organisation begin with.

export interface Dashboard {
  readonly _id: Id;
  readonly name: string;
  readonly isDefault: boolean;
  readonly label: string;
  readonly widgets: readonly { readonly _id: Id; readonly name: string }[];
}

/**
 * The dashboard shows its widgets in this order.
 */
const WIDGETS = [
  'USERS_CONNECTED_NUMBER',
  'USERS_AVERAGE_TIME_SPENT',
  'LESSONS_CREATED',
  'USERS_TOP_LEARNING_DAYS',
  'TRACKS_BEST_SCORE',
  'TIPS_CREATED_STATS',
  'TRACKS_MOST_TIME_SPENT',
  'TIPS_MOST_VIEWED',
  'LESSONS_UNIQUE_VIEWS',
];

export const getDefaultDashboard = memo(
  (): Dashboard => ({
    _id: createObjectId(),
    name: 'default',
    isDefault: true,
    label: translate('global-user:team.lesson.statistics.title'),
    widgets: WIDGETS.map((name) => ({ _id: createObjectId(), name })),
  }),
);

export interface StatisticsFilter {
  readonly _id?: Id;
  readonly isDefault?: boolean;
  readonly period?: (typeof PeriodOptions)[keyof typeof PeriodOptions];
  readonly startDate?: Iso;
  readonly endDate?: Iso;
}

/**
 * A period outside this table has no number of days, so the filter gets no dates from it.
 */
const DAYS: Readonly<Record<string, number>> = {
  [PeriodOptions.LAST7DAYS]: 7,
  [PeriodOptions.LAST30DAYS]: 30,
  [PeriodOptions.LAST90DAYS]: 90,
  [PeriodOptions.LAST360DAYS]: 360,
};

/** Gives a filter an id, and dates if its period tells them. */
export const getDefaultFilter = memo(
  (filter?: StatisticsFilter, shouldKeepDates?: boolean): StatisticsFilter => {
    const days = DAYS[filter?.period ?? ''];
    // Only a full pair counts as dated. With LAST7DAYS and a startDate alone, both dates are
    // replaced by seven days ago and now, unless shouldKeepDates is set.
    const isDated = Boolean(filter?.startDate && filter.endDate);
    // The spread comes first so that the fields below override it. A filter given without
    // isDefault keeps it undefined; only a missing filter becomes the default one.
    return {
      ...filter,
      isDefault: filter ? filter.isDefault : true,
      _id: filter?._id ?? createObjectId(),
      ...(days &&
        !shouldKeepDates &&
        !isDated && {
          startDate: dayjs().subtract(days, 'day').toISOString(),
          endDate: dayjs().toISOString(),
        }),
    };
  },
  { length: 2 },
);
