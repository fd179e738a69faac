/*
 * Draws the two pages from which a month or a year is picked, each as a grid of Choice cells
 * inside CalendarFrame. The month page keeps no state: its arrows hand a shifted date to
 * onCurrentDateChange, and the page follows once currentDate comes back changed. The year page
 * keeps its own paging position, so its arrows tell the owner nothing. A press reports a bare
 * month index or year number, from which the owner has to build a date.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Tokens } from '@/design-system/tokens/tokens';
import dayjs from '@/i18n/dates';
import { CalendarCell } from './CalendarCell';
import { CalendarFrame } from './CalendarFrame';
import type { CalendarProps } from './calendarTypes';
import { capitalizeFirstLetter, getMonthName } from './monthGrid';

const MONTHS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11] as const;
const YEARS_PER_PAGE = 12;

interface ChoiceProps {
  readonly label: string;
  readonly isActive: boolean;
  readonly onPress: () => void;
}

/**
 * The styles constant stands at the end of the module; that works because it is read when Choice
 * renders, not when it is defined.
 */
const Choice = ({ isActive, ...cellProps }: ChoiceProps) => (
  <CalendarCell {...cellProps} type="bold-3" status={isActive ? 'active' : 'idle'} style={styles.choice} />
);

/** The twelve months of a year. */
export const CalendarMonth = ({
  currentDate,
  minDate,
  maxDate,
  calendarFormatLocale: locale,
  onCurrentDateChange,
  onCalendarMonthPress,
  onHeaderLabelPress,
}: CalendarProps) => {
  const shown = dayjs(currentDate);
  // Day.js keeps the month and shortens the day where needed: 29 February 2024 moved by one year
  // becomes 28 February 2025.
  const move = (years: number) => () => onCurrentDateChange(shown.add(years, 'year').toDate());
  // Each label is made from the first of its month, since a day such as the 31st would roll over
  // into the next month.
  return (
    <CalendarFrame
      monthName={getMonthName(currentDate, locale)}
      year={shown.year()}
      canGoBack={!shown.isBefore(dayjs(minDate))}
      canGoOn={!shown.isAfter(dayjs(maxDate))}
      onBack={move(-1)}
      onNext={move(1)}
      onHeaderLabelPress={onHeaderLabelPress}
    >
      <View style={styles.choices}>
        {MONTHS.map((month) => (
          <Choice
            key={month}
            label={capitalizeFirstLetter(getMonthName(new Date(shown.year(), month, 1), locale))}
            isActive={month === shown.month()}
            onPress={() => onCalendarMonthPress(month)}
          />
        ))}
      </View>
    </CalendarFrame>
  );
};

/**
 * Both end years are included: 2024 to 2035 gives twelve. The list is empty when a bound is
 * missing or the maximum lies in an earlier year than the minimum.
 */
const getYears = (minDate: Date | undefined, maxDate: Date | undefined): readonly number[] => {
  if (!minDate || !maxDate) return [];
  const first = minDate.getFullYear();
  return Array.from({ length: Math.max(0, maxDate.getFullYear() - first + 1) }, (_, index) => first + index);
};

/** The years between the bounds, twelve at a time. */
export const CalendarYear = ({
  currentDate,
  minDate,
  maxDate,
  calendarFormatLocale,
  onCalendarYearPress,
  onHeaderLabelPress,
}: CalendarProps) => {
  const years = getYears(minDate, maxDate);
  // The last page is kept full, so it may overlap the one before: 20 years give 8, and the pages
  // from 0 and from 8 share four years. Up to twelve years give 0, which turns both arrows off.
  const lastStart = Math.max(0, years.length - YEARS_PER_PAGE);
  // The year that is shown stands in the middle of the first page.
  const shownYear = years.indexOf(currentDate.getFullYear());
  // With 20 years and the shown one at index 10, the page starts at 4. A year outside the list has
  // index -1 and starts at 0. The value is used on the first render only; afterwards just the
  // arrows move the page.
  const [start, setStart] = useState(Math.min(lastStart, Math.max(0, shownYear - YEARS_PER_PAGE / 2)));
  return (
    <CalendarFrame
      monthName={getMonthName(currentDate, calendarFormatLocale)}
      year={currentDate.getFullYear()}
      canGoBack={start > 0}
      canGoOn={start < lastStart}
      onBack={() => setStart(Math.max(0, start - YEARS_PER_PAGE))}
      onNext={() => setStart(Math.min(lastStart, start + YEARS_PER_PAGE))}
      onHeaderLabelPress={onHeaderLabelPress}
    >
      <View style={styles.choices}>
        {years.slice(start, start + YEARS_PER_PAGE).map((year) => (
          <Choice
            key={year}
            label={`${year}`}
            isActive={year === currentDate.getFullYear()}
            onPress={() => onCalendarYearPress(year)}
          />
        ))}
      </View>
    </CalendarFrame>
  );
};

const styles = StyleSheet.create({
  choices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: Tokens.spacing.xs,
    marginVertical: 40,
  },
  choice: { width: 88, height: 38, padding: Tokens.spacing.sm, borderRadius: Tokens.radius.sm },
});
