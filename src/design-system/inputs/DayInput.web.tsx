import { type CSSProperties, useState } from 'react';
import { palette } from '@/design-system/earlier/palette';
import { Tokens } from '@/design-system/tokens/tokens';
import { DAY_INPUT_HEIGHT, type DayInputProps, toDay } from './dateInputTypes';

/** A year is half typed until it has reached this one. */
const EARLIEST = '1900-01-01';

/** A day, with the browser's own calendar. It can be typed too. */
export const DayInput = ({
  accessibilityLabel,
  value,
  onChange,
  onBlur,
  minDate,
  maxDate,
  isDisabled,
  borderColor,
  mainColor,
  height = DAY_INPUT_HEIGHT,
}: DayInputProps) => {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <input
      type="date"
      aria-label={accessibilityLabel}
      min={minDate ? toDay(minDate) : EARLIEST}
      max={maxDate && toDay(maxDate)}
      disabled={isDisabled}
      // The browser keeps what is typed: a year that is half there is no date yet.
      defaultValue={value}
      onChange={({ target }) => onChange(target.validity.valid ? target.value : '')}
      onFocus={() => setIsFocused(true)}
      onBlur={() => {
        setIsFocused(false);
        onBlur?.();
      }}
      style={{
        ...field,
        height,
        borderColor,
        boxShadow: isFocused ? `0 0 0 1px ${mainColor}` : 'none',
        ...(isDisabled && { backgroundColor: Tokens.color.background.disabled }),
      }}
    />
  );
};

const field: CSSProperties = {
  boxSizing: 'border-box',
  width: '100%',
  padding: '0 14px',
  border: '1px solid',
  borderRadius: 7,
  outline: 'none',
  fontFamily: `${Tokens.font.family.inter}, system-ui, sans-serif`,
  fontSize: 16,
  color: palette.darkBlue500,
  backgroundColor: 'white',
};
