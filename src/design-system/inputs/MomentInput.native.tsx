import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import dayjs from '@/i18n/dates';
import { useLanguage } from '@/i18n/useLanguage';
import { MOMENT_INPUT_HEIGHT, type MomentInputProps, toDay, toTimeOfDay } from './dateInputTypes';
import { MomentWheel } from './MomentWheel';

const MINUTE_STEP = 15;

/** Noon, so that no time zone makes it the day before. Any day will do for a time. */
const toDate = (value: string): Date =>
  new Date(value.includes(':') ? `${toDay(new Date())}T${value}:00` : `${value}T12:00:00`);

/** As the wheel shows it: it stands still at every step alone. */
const toStep = (date: Date): Date => {
  const step = new Date(date);
  step.setMinutes(Math.floor(date.getMinutes() / MINUTE_STEP) * MINUTE_STEP, 0, 0);
  return step;
};

/** Out of bounds the picker shows the nearest moment that can be chosen, which is then what people confirm. */
const keepWithin = (date: Date, minDate = date, maxDate = date): Date => {
  if (date > maxDate) return maxDate;
  return date < minDate ? minDate : date;
};

/** A day or a time, with the device's own picker in a dialog. */
export const MomentInput = ({
  mode = 'date',
  accessibilityLabel,
  value,
  onChange,
  onBlur,
  startDate,
  minDate,
  maxDate,
  format = mode === 'date' ? 'L' : 'LT',
  placeholder = mode === 'date' ? 'xx/xx/xxxx' : 'xx:xx',
  isDisabled,
  borderColor,
  mainColor,
  height = MOMENT_INPUT_HEIGHT,
}: MomentInputProps) => {
  const language = useLanguage();
  /** Where the picker began, while it is open: what goes on beneath must not turn it back. */
  const [start, setStart] = useState<Date>();
  const text = value && dayjs(toDate(value)).locale(language).format(format);

  const open = (): void => {
    const date = value ? toDate(value) : (startDate ?? new Date());
    setStart(mode === 'time' ? toStep(date) : keepWithin(date, minDate, maxDate));
  };
  const close = (): void => {
    setStart(undefined);
    onBlur?.();
  };
  const choose = (date: Date): void => {
    onChange(mode === 'date' ? toDay(date) : toTimeOfDay(date));
    close();
  };
  const pickerProps = {
    mode,
    minDate,
    maxDate,
    mainColor,
    minuteInterval: mode === 'time' ? MINUTE_STEP : undefined,
  } as const;

  return (
    <View>
      <Pressable
        role="button"
        aria-label={accessibilityLabel}
        aria-expanded={Boolean(start)}
        accessibilityValue={{ text }}
        disabled={isDisabled}
        onPress={open}
        style={[styles.field, { borderColor, minHeight: height }, isDisabled && styles.disabled]}
      >
        <Body type="regular-1" style={[styles.text, !value && styles.placeholder]}>
          {text || placeholder}
        </Body>
      </Pressable>
      {start && Platform.OS === 'ios' && (
        <MomentWheel
          {...pickerProps}
          accessibilityLabel={accessibilityLabel}
          start={start}
          onChoose={choose}
          onClose={close}
        />
      )}
      {start && Platform.OS === 'android' && (
        <DateTimePicker
          mode={mode}
          minuteInterval={pickerProps.minuteInterval}
          display="spinner"
          value={start}
          minimumDate={minDate}
          maximumDate={maxDate}
          onValueChange={(_event, date) => choose(date)}
          onDismiss={close}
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
  placeholder: { color: Tokens.color.text.placeholder },
});
