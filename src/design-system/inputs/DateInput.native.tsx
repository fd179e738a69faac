import DateTimePicker, { type DateTimePickerEvent } from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { type DateInputProps, toDay } from './dateInputTypes';

/** Noon, so that no time zone makes it the day before. */
const toDate = (day: string): Date => new Date(`${day}T12:00:00`);

/** A day up to today, with the device's own calendar: a dialog on Android, under the field on iOS. */
export const DateInput = ({ label, value, onChange, startDate, mainColor }: DateInputProps) => {
  const [isOpen, setIsOpen] = useState(false);

  const toggle = (): void => {
    // There the wheel has no button to confirm by: the day that it shows is chosen.
    if (Platform.OS === 'ios' && !value) onChange(toDay(startDate));
    setIsOpen(!isOpen);
  };
  const choose = ({ type }: DateTimePickerEvent, date?: Date): void => {
    if (Platform.OS === 'android') setIsOpen(false);
    if (type === 'set' && date) onChange(toDay(date));
  };

  return (
    <View style={styles.container}>
      <Body type="regular-2" style={styles.label}>
        {label}
      </Body>
      <Pressable
        role="button"
        aria-label={label}
        aria-expanded={isOpen}
        accessibilityValue={{ text: value }}
        onPress={toggle}
        style={[styles.field, { borderColor: mainColor }]}
      >
        <Body style={[styles.text, !value && styles.placeholder]}>{value || 'xx/xx/xxxx'}</Body>
      </Pressable>
      {isOpen && (
        <DateTimePicker
          mode="date"
          display="spinner"
          value={value ? toDate(value) : startDate}
          maximumDate={new Date()}
          accentColor={mainColor}
          themeVariant="light"
          onChange={choose}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  container: { width: '100%' },
  label: {
    marginBottom: 6,
    fontSize: 12,
    lineHeight: 18,
    fontWeight: 'bold',
    color: palette.darkBlue500,
  },
  field: {
    minHeight: 48,
    paddingHorizontal: 14,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 7,
    backgroundColor: 'white',
  },
  text: { fontSize: 16, color: palette.darkBlue500 },
  placeholder: { color: Tokens.color.text.neutral.secondary },
});
