/*
 * Draws the browser's date field under a label and reports each change as `YYYY-MM-DD`, or as an
 * empty string while the entry is incomplete or out of bounds. `value` gives the starting day, and
 * the browser holds the text from then on. Focus is kept in state only to draw the ring.
 */
import { type CSSProperties, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Tokens } from '@/design-system/tokens/tokens';
import { type DateInputProps, toDay } from './dateInputTypes';

/**
 * Typing 1998 passes through the years 1, 19 and 199. They lie before this day, so the caller gets
 * an empty string until the fourth digit.
 */
const EARLIEST = '1900-01-01';

/** A day up to today, with the browser's own calendar. It can be typed too. */
export const DateInput = ({ label, value, onChange, mainColor }: DateInputProps) => {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={styles.container}>
      <Text aria-hidden style={styles.label}>
        {label}
      </Text>
      <input
        type="date"
        aria-label={label}
        min={EARLIEST}
        max={toDay(new Date())}
        // The browser keeps what is typed: a year that is half there is no date yet.
        defaultValue={value}
        onChange={({ target }) => onChange(target.validity.valid ? target.value : '')}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={{
          ...field,
          borderColor: mainColor,
          boxShadow: isFocused ? `0 0 0 1px ${mainColor}` : 'none',
        }}
      />
    </View>
  );
};

const fontFamily = Tokens.font.family.inter;

/**
 * Without the browser's outline, the box shadow set above is what shows the focus. `border-box`
 * keeps padding and border within the full width.
 */
const field: CSSProperties = {
  boxSizing: 'border-box',
  width: '100%',
  height: 48,
  padding: '0 14px',
  border: '1px solid',
  borderRadius: 7,
  outline: 'none',
  fontFamily: `${fontFamily}, system-ui, sans-serif`,
  fontSize: 16,
  color: palette.darkBlue500,
  backgroundColor: 'white',
};

const styles = StyleSheet.create({
  container: { width: '100%' },
  label: {
    marginBottom: 6,
    fontFamily,
    fontSize: 12,
    lineHeight: 18,
    fontWeight: 'bold',
    color: palette.darkBlue500,
  },
});
