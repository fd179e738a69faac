/**
 * Two plain tables of period names; `as const` keeps each value a literal type instead of
 * `string`.
 */
export const PeriodOptions = {
  LAST7DAYS: 'last7Days',
  LAST30DAYS: 'last30Days',
  LAST90DAYS: 'last90Days',
  LAST360DAYS: 'last360Days',
  CUSTOM_PERIOD: 'customPeriod',
} as const;

export const PeriodFilterFromTodayToSemester = {
  TODAY: 'today',
  TOMORROW: 'tomorrow',
  WEEK: 'week',
  MONTH: 'month',
  SEMESTER: 'semester',
} as const;
