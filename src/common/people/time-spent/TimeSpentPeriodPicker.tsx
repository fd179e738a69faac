/*
 * Lets a period be changed through two date inputs, one for each end. Both hand their day to one
 * function, which builds a whole period from it and the other end in the props, then reports it
 * through onChange. No dates are kept here: the new ones show once the parent passes them back.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Iso } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { DateInput } from '@/design-system/inputs/DateInput';
import { toDay } from '@/design-system/inputs/dateInputTypes';
import { Look } from '@/design-system/tokens/look';
import dayjs from '@/i18n/dates';
import { useTranslate } from '@/i18n/useTranslate';

interface Dates {
  readonly startDate: Iso;
  readonly endDate: Iso;
}

interface TimeSpentPeriodPickerProps extends Dates {
  readonly onChange: (period: Dates) => void;
}

/** Side by side where both are readable. */
const DATE_WIDTH = 148;

const capitalise = (word: string): string => word.charAt(0).toUpperCase() + word.slice(1);

export const TimeSpentPeriodPicker = ({ startDate, endDate, onChange }: TimeSpentPeriodPickerProps) => {
  const t = useTranslate();
  const { fontScale } = useWindowDimensions();
  const mainColor = useAppSelector(getMainColor) ?? Look.color.text;

  /** A start after the end moves the end along, and the other way round: a period is never upside down. */
  const change = (day: string, isStart: boolean): void => {
    // An empty day leaves the period as it is.
    if (!day) return;
    const first = dayjs(day).startOf('day');
    const last = dayjs(day).endOf('day');
    // With a period of 1 to 10 March, a start on the 15th gives the 15th alone, from its first to
    // its last millisecond; a start on the 5th leaves the end on the 10th.
    const period = isStart
      ? { startDate: first, endDate: last.isAfter(endDate) ? last : dayjs(endDate).endOf('day') }
      : { startDate: first.isBefore(startDate) ? first : dayjs(startDate), endDate: last };
    onChange({ startDate: period.startDate.toISOString(), endDate: period.endDate.toISOString() });
  };
  // The basis grows with the text size of the device, so with large text the two inputs no longer
  // fit beside each other and wrap.
  const renderInput = (date: Iso, isStart: boolean) => (
    <View style={[styles.date, { flexBasis: DATE_WIDTH * fontScale }]}>
      <DateInput
        label={capitalise(t(`global-user:${isStart ? 'from' : 'to'}`))}
        value={toDay(new Date(date))}
        startDate={new Date(date)}
        mainColor={mainColor}
        onChange={(day) => change(day, isStart)}
      />
    </View>
  );
  return (
    <View style={styles.row}>
      {renderInput(startDate, true)}
      {renderInput(endDate, false)}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  date: { flexGrow: 1, maxWidth: 260 },
});
