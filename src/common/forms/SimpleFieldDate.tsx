/*
 * Draws a form field for a day and translates between the stored value and the day that the input
 * works with. A stored value is parsed into a date and shown as a day; a chosen day goes back as
 * an ISO string for a moment that falls on that day both here and in Greenwich. The clear button
 * reports null and replaces the input with a fresh one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormField } from '@/design-system/forms/FormField';
import { ClearButton } from '@/design-system/inputs/ClearButton';
import { toDay } from '@/design-system/inputs/dateInputTypes';
import { FIELD_SIZES } from '@/design-system/inputs/fieldStyles';
import { MomentInput } from '@/design-system/inputs/MomentInput';
import { Tokens } from '@/design-system/tokens/tokens';
import dayjs from '@/i18n/dates';
import { useTranslate } from '@/i18n/useTranslate';
import { type FieldProps, getFieldTexts } from './fieldProps';

const { border } = Tokens.color;

const toDate = (value: unknown): Date | undefined => {
  const date = dayjs(value as string);
  // The check of the value itself is needed because dayjs(undefined) means now: an empty field
  // would otherwise show today. Text that can't be parsed gives undefined as well.
  return value && date.isValid() ? date.toDate() : undefined;
};

/** Half-way between noon here and noon in Greenwich: it is the same day in both, also where clocks are 13 hours ahead. */
const toPointInTime = (day: string): string | null =>
  day ? new Date((Date.parse(`${day}T12:00:00`) + Date.parse(`${day}T12:00:00Z`)) / 2).toISOString() : null;

export const SimpleFieldDate = (props: FieldProps) => {
  const { field, value, error, onChange, onBlur, isClearable, mainColor } = props;
  const t = useTranslate();
  /** The browser's control keeps its own text: only a new one is empty. */
  const [timesCleared, setTimesCleared] = useState(0);
  const { dateFormat, minDate, maxDate, hideValidationIndicators, readonly: isReadOnly } = field;
  const date = toDate(value);
  const texts = getFieldTexts({ field, error });

  // The order sets the priority: hidden indicators silence both colours, and an error wins over a
  // valid date. An empty field without an error stays neutral.
  const getBorderColor = (): string => {
    if (hideValidationIndicators) return border.field;
    if (error) return border.danger.secondary;
    return date ? border.success.secondary : border.field;
  };
  const clear = (): void => {
    // The counter is the input's key, so a new number makes React mount a new input.
    setTimesCleared(timesCleared + 1);
    onChange(null, false);
  };

  // With clocks 2 hours ahead, noon here is 10:00 in Greenwich. Half-way to noon there is 11:00,
  // which reads as 13:00 here, so the day is kept. An emptied input sends null, with false as the
  // second argument. The clear button needs a valid date and a field that can be edited.
  return (
    <FormField {...texts}>
      <View style={styles.row}>
        <View style={styles.day}>
          <MomentInput
            key={timesCleared}
            accessibilityLabel={texts.label}
            value={date ? toDay(date) : ''}
            onChange={(day) => onChange(toPointInTime(day), Boolean(day))}
            onBlur={onBlur}
            startDate={new Date()}
            minDate={toDate(minDate)}
            maxDate={toDate(maxDate)}
            format={dateFormat}
            placeholder={field.placeholder || t('global-user:fields.placeholders.date')}
            isDisabled={isReadOnly}
            borderColor={getBorderColor()}
            mainColor={mainColor}
            height={FIELD_SIZES.large.height}
          />
        </View>
        {isClearable && !isReadOnly && date && <ClearButton size="large" onPress={clear} />}
      </View>
    </FormField>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: Tokens.spacing.xs },
  day: { flex: 1 },
});
