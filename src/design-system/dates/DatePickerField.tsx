/*
 * Draws the text field shared by the pickers and, while useDropdownPlace returns a place, the
 * calendar panel through GlobalPortal. Focus or typing calls onOpen; the typed text itself is not
 * read, because the value shown is the text prop. Day presses go to onDay, while arrows and chosen
 * months or years go to onMove, so the owner can tell choosing from moving. The dates and the open
 * state belong to the owner; only the page on show, days, months or years, is kept here.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';
import { FormField, type FormFieldTexts } from '@/design-system/forms/FormField';
import { CalendarIcon } from '@/design-system/icons/general/CalendarIcon';
import { TextInput } from '@/design-system/inputs/TextInput';
import { useLayerSize } from '@/design-system/layout/layerRoom';
import { Spacer } from '@/design-system/layout/Spacer';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { useDropdownPlace } from '@/design-system/selects/useDropdownPlace';
import type { ControlSize } from '@/design-system/tokens/tokens';
import dayjs from '@/i18n/dates';
import { Calendar } from './Calendar';
import type { CalendarProps, CalendarView } from './calendarTypes';

export interface DatePickerBaseProps extends FormFieldTexts {
  /** Where the calendar starts; later changes are not followed. */
  readonly currentDate?: Date;
  /**
   * CalendarYear lists no years unless both this and maxDate are given.
   */
  readonly minDate?: Date;
  readonly maxDate?: Date;
  /** Language of the calendar's names. */
  readonly locale?: string;
  readonly size?: ControlSize;
  readonly placeholder?: string;
  readonly hasError?: boolean;
  readonly isSuccess?: boolean;
  readonly accessibilityLabel?: string;
}

/**
 * The part of the calendar's props that depends on the kind of picker; DatePickerField fills in
 * the rest.
 */
type PickerCalendar = Pick<
  CalendarProps,
  'mode' | 'startDate' | 'endDate' | 'calendarActiveDateRanges' | 'currentDate'
>;

interface DatePickerFieldProps extends DatePickerBaseProps {
  readonly text: string;
  readonly isOpen: boolean;
  readonly onOpen: () => void;
  readonly calendar: PickerCalendar;
  /**
   * The id is a local day as "YYYY-MM-DD", which fromDateId turns back into a date.
   */
  readonly onDay: (id: string) => void;
  /** The calendar shows another month or year. */
  readonly onMove: (date: Date) => void;
  /** The day that a chosen month or year is laid over. */
  readonly anchor: Date;
}

/** Six weeks under their names. */
const PANEL_HEIGHT = 390;

/**
 * Each press on the header label goes one step along this circle.
 */
const NEXT_VIEW: Readonly<Record<CalendarView, CalendarView>> = { day: 'month', month: 'year', year: 'day' };

/**
 * The text stays English whatever locale the calendar has, as in "10 Mar 2024". No date gives an
 * empty string, which DatePickerRange filters out before joining.
 */
export const formatDay = (date: Date | undefined): string =>
  date ? dayjs(date).locale('en').format('DD MMM YYYY') : '';

/** The field of both pickers, with the calendar that opens under it. */
export const DatePickerField = ({
  text,
  isOpen,
  onOpen,
  calendar,
  onDay,
  onMove,
  anchor,
  minDate,
  maxDate,
  locale = 'fr-FR',
  size,
  placeholder,
  hasError,
  isSuccess,
  accessibilityLabel = 'Date picker',
  ...fieldTexts
}: DatePickerFieldProps) => {
  const field = useRef<ViewInstance>(null);
  const place = useDropdownPlace(field, isOpen, PANEL_HEIGHT);
  const layer = useLayerSize();
  // A calendar doesn't scroll: where neither side of the field has room for it, it lies over the field.
  const isCut = Number(place?.maxHeight) < PANEL_HEIGHT;
  // Keeps the field's left edge and width but sets the panel against the bottom of the layer: a
  // layer 700 high gives a top of 310. A layer lower than the panel gives 0, so the top edge stays
  // in view. A place without maxHeight doesn't come here, because NaN is not less than the height.
  const wholePlace: ViewStyle = {
    position: 'absolute',
    left: place?.left,
    width: place?.width,
    top: Math.max(0, layer.height - PANEL_HEIGHT),
  };
  const [viewType, setViewType] = useState<CalendarView>('day');

  // A chosen year leads straight back to the days, without passing the months.
  const choose = (date: Date) => {
    onMove(date);
    setViewType('day');
  };

  // Day.js shortens the anchor's day to fit the chosen month: 31 January 2025 with February
  // becomes 28 February, not a day in March.
  return (
    <FormField {...fieldTexts}>
      {!!fieldTexts.label && <Spacer />}
      <View ref={field}>
        <TextInput
          size={size}
          value={text}
          placeholder={placeholder}
          isDisabled={fieldTexts.isDisabled}
          hasError={hasError}
          isSuccess={isSuccess}
          accessibilityLabel={accessibilityLabel}
          LeadingIcon={CalendarIcon}
          onFocus={onOpen}
          onChange={onOpen}
        />
      </View>
      {place && (
        <GlobalPortal>
          <View style={[styles.panel, isCut ? wholePlace : place]}>
            <Calendar
              {...calendar}
              viewType={viewType}
              minDate={minDate}
              maxDate={maxDate}
              calendarFormatLocale={locale}
              accessibilityLabel={accessibilityLabel}
              onCalendarDayPress={onDay}
              onCalendarMonthPress={(month) => choose(dayjs(anchor).month(month).toDate())}
              onCalendarYearPress={(year) => choose(dayjs(anchor).year(year).toDate())}
              onCurrentDateChange={onMove}
              onHeaderLabelPress={() => setViewType(NEXT_VIEW[viewType])}
            />
          </View>
        </GlobalPortal>
      )}
    </FormField>
  );
};

const styles = StyleSheet.create({
  panel: { minWidth: 300 },
});
