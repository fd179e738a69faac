import DateTimePicker, { type DateTimePickerEvent } from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import dayjs from '@/i18n/dates';
import { MOMENT_INPUT_HEIGHT, type MomentInputProps, toDay, toTimeOfDay } from './dateInputTypes';

const MINUTE_STEP = 15;

/** Noon, so that no time zone makes it the day before. Any day will do for a time. */
const toDate = (value: string): Date =>
  new Date(value.includes(':') ? `${toDay(new Date())}T${value}:00` : `${value}T12:00:00`);

/** A day or a time, with the device's own picker: a dialog on Android, under the field on iOS. */
export const MomentInput = ({
  mode = 'date',
  accessibilityLabel,
  value,
  onChange,
  onBlur,
  startDate = new Date(),
  minDate,
  maxDate,
  format,
  placeholder = mode === 'date' ? 'xx/xx/xxxx' : 'xx:xx',
  isDisabled,
  borderColor,
  mainColor,
  height = MOMENT_INPUT_HEIGHT,
}: MomentInputProps) => {
  const toText = mode === 'date' ? toDay : toTimeOfDay;
  const [isOpen, setIsOpen] = useState(false);
  const text = value && format ? dayjs(toDate(value)).format(format) : value;

  const toggle = (): void => {
    // There the wheel has no button to confirm by: the day that it shows is chosen.
    if (Platform.OS === 'ios' && !value) onChange(toText(startDate));
    if (isOpen) onBlur?.();
    setIsOpen(!isOpen);
  };
  const choose = ({ type }: DateTimePickerEvent, date?: Date): void => {
    if (Platform.OS === 'android') setIsOpen(false);
    if (type === 'set' && date) onChange(toText(date));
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
        <Body type="regular-1" style={[styles.text, !value && styles.placeholder]}>
          {text || placeholder}
        </Body>
      </Pressable>
      {isOpen && (
        <DateTimePicker
          mode={mode}
          minuteInterval={mode === 'time' ? MINUTE_STEP : undefined}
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
  text: { color: palette.darkBlue500 },
  placeholder: { color: Tokens.color.text.neutral.secondary },
});
