/*
 * Shows a day in a field that can be pressed and opens the device's own picker from it. The caller
 * holds the day as a string: it becomes a Date at noon for the picker, and `toDay` turns the
 * answer back. `toggle` and `choose` share `isOpen`, which decides whether the picker is mounted
 * at all.
 */
import DateTimePicker, { type DateTimePickerEvent } from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import dayjs from '@/i18n/dates';
import { DAY_INPUT_HEIGHT, type DayInputProps, toDay } from './dateInputTypes';

/** Noon, so that no time zone makes it the day before. */
const toDate = (day: string): Date => new Date(`${day}T12:00:00`);

/** A day, with the device's own calendar: a dialog on Android, under the field on iOS. */
export const DayInput = ({
  accessibilityLabel,
  value,
  onChange,
  onBlur,
  startDate,
  minDate,
  maxDate,
  format,
  placeholder = 'xx/xx/xxxx',
  isDisabled,
  borderColor,
  mainColor,
  height = DAY_INPUT_HEIGHT,
}: DayInputProps) => {
  const [isOpen, setIsOpen] = useState(false);
  // Without a format the string is shown as it is. An empty value stays empty, so that the
  // placeholder takes its place.
  const text = value && format ? dayjs(toDate(value)).format(format) : value;

  const toggle = (): void => {
    // There the wheel has no button to confirm by: the day that it shows is chosen.
    if (Platform.OS === 'ios' && !value) onChange(toDay(startDate));
    // `isOpen` still tells how things stood before this press, so this is the press that closes
    // the picker.
    if (isOpen) onBlur?.();
    setIsOpen(!isOpen);
  };
  const choose = ({ type }: DateTimePickerEvent, date?: Date): void => {
    // Android's dialog is gone after either answer, so its element must go too. iOS reports as the
    // wheel turns, and closing there would end the choice at the first turn.
    if (Platform.OS === 'android') setIsOpen(false);
    // A dismissed dialog reports here as well, with another type, and must leave the day as it
    // was.
    if (type === 'set' && date) onChange(toDay(date));
  };

  return (
    <View>
      <Pressable
        role="button"
        aria-label={accessibilityLabel}
        aria-expanded={isOpen}
        accessibilityValue={{ text }}
        disabled={isDisabled}
        onPress={toggle}
        style={[styles.field, { borderColor, minHeight: height }, isDisabled && styles.disabled]}
      >
        <Body style={[styles.text, !value && styles.placeholder]}>{text || placeholder}</Body>
      </Pressable>
      {isOpen && (
        <DateTimePicker
          mode="date"
          display="spinner"
          value={value ? toDate(value) : startDate}
          minimumDate={minDate}
          maximumDate={maxDate}
          accentColor={mainColor}
          themeVariant="light"
          onChange={choose}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  field: {
    paddingHorizontal: 14,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 7,
    backgroundColor: 'white',
  },
  disabled: { backgroundColor: Tokens.color.background.disabled },
  text: { fontSize: 16, color: palette.darkBlue500 },
  placeholder: { color: Tokens.color.text.neutral.secondary },
});
