/*
 * Lays out one month as a heading of week days over rows of cells. `getMonthGrid` works out the
 * names, the weeks and the state of the days from `currentDate`; `getStatus` then adds the days
 * within a range. Nothing is kept here: arrows and cells report to the owner, who passes new dates
 * back.
 */
import { StyleSheet, View } from 'react-native';
import { Tokens } from '@/design-system/tokens/tokens';
import { Label } from '@/design-system/typography/Label';
import dayjs from '@/i18n/dates';
import { CalendarCell, type CellStatus } from './CalendarCell';
import { CalendarFrame } from './CalendarFrame';
import type { CalendarProps } from './calendarTypes';
import { capitalizeFirstLetter, type GridDay, getMonthGrid, getShortWeekDay, toDateId } from './monthGrid';

/**
 * A row of seven is 7 * 35 + 6 * 5 = 275 wide. The vertical spacing stands above and below each
 * day, so two rows are also 5 apart.
 */
const DAY_ITEM_SIZE = 35;
const DAY_ITEM_VERTICAL_SPACING = 2.5;
const DAY_ITEM_HORIZONTAL_SPACING = 5;

/**
 * The comparison is strict, so the first and last day fall through to the state from the grid. It
 * works on ids, whose order therefore has to be that of the dates. With one end still missing
 * there is no range, and the grid's state stands for every day.
 */
const getStatus = (day: GridDay, { mode, startDate, endDate }: CalendarProps): CellStatus => {
  if (mode === 'range' && startDate && endDate) {
    const [start, end] = [toDateId(startDate), toDateId(endDate)];
    if (day.id > start && day.id < end) return 'in-range';
  }
  return day.state;
};

/** The days of one month. */
export const CalendarDay = (props: CalendarProps) => {
  const { currentDate, minDate, maxDate, onCurrentDateChange, onCalendarDayPress, accessibilityLabel } =
    props;
  const shown = dayjs(currentDate);
  const { monthName, year, weekDaysList, weeksList } = getMonthGrid({
    calendarMonthId: toDateId(currentDate),
    calendarActiveDateRanges: props.calendarActiveDateRanges,
    calendarFirstDayOfWeek: 'monday',
    calendarFormatLocale: props.calendarFormatLocale,
    getCalendarWeekDayFormat: getShortWeekDay,
  });
  // Makes a handler for an arrow. Day.js keeps to the length of the month: one month on from 31
  // January is the last day of February, and going back from there does not return to the 31st.
  const move = (months: number) => () => onCurrentDateChange(shown.add(months, 'month').toDate());

  // The arrows compare whole months: with a `minDate` of 20 May, any day in May stops the way back
  // and 1 June allows it. Days of neighbouring months become empty boxes of the same size, which
  // keeps the others under their week day.
  return (
    <CalendarFrame
      monthName={monthName}
      year={year}
      canGoBack={shown.isAfter(dayjs(minDate), 'month')}
      canGoOn={shown.isBefore(dayjs(maxDate), 'month')}
      onBack={move(-1)}
      onNext={move(1)}
      onHeaderLabelPress={props.onHeaderLabelPress}
    >
      <View style={[styles.week, styles.weekDays]}>
        {weekDaysList.map((name) => (
          <View key={name} style={styles.day}>
            <Label type="medium-1">{capitalizeFirstLetter(name)}</Label>
          </View>
        ))}
      </View>
      {weeksList.map((week) => (
        <View key={week[0]?.id} style={styles.week}>
          {week.map((day) =>
            day.isDifferentMonth ? (
              <View key={day.id} style={styles.day} />
            ) : (
              <CalendarCell
                key={day.id}
                label={day.displayLabel}
                type="regular-1"
                status={getStatus(day, props)}
                onPress={() => onCalendarDayPress(day.id)}
                accessibilityLabel={`${accessibilityLabel} ${day.displayLabel} ${monthName} ${year}`}
                style={styles.day}
              >
                {(ink) => day.isToday && <View style={[styles.today, { backgroundColor: ink }]} />}
              </CalendarCell>
            ),
          )}
        </View>
      ))}
    </CalendarFrame>
  );
};

/**
 * The dot for today is placed absolutely, so it does not push the number out of the middle.
 */
const styles = StyleSheet.create({
  week: { flexDirection: 'row', gap: DAY_ITEM_HORIZONTAL_SPACING },
  weekDays: { marginVertical: Tokens.spacing.xl },
  day: {
    width: DAY_ITEM_SIZE,
    height: DAY_ITEM_SIZE,
    marginVertical: DAY_ITEM_VERTICAL_SPACING,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Tokens.radius.xs,
  },
  today: { position: 'absolute', bottom: 4, width: 4, height: 4, borderRadius: 2 },
});
