import { type CSSProperties, useEffect, useRef, useState } from 'react';
import { palette } from '@/design-system/earlier/palette';
import { Tokens } from '@/design-system/tokens/tokens';
import { MOMENT_INPUT_HEIGHT, type MomentInputProps, toDay } from './dateInputTypes';

/** A year is half typed until it has reached this one. */
const EARLIEST = '1900-01-01';

/** A day or a time, with the browser's own picker. It can be typed too. */
export const MomentInput = ({
  mode = 'date',
  accessibilityLabel,
  value,
  onChange,
  onBlur,
  minDate,
  maxDate,
  isDisabled,
  isInvalid = false,
  borderColor,
  mainColor,
  height = MOMENT_INPUT_HEIGHT,
}: MomentInputProps) => {
  const field = useRef<HTMLInputElement>(null);
  const [isFocused, setIsFocused] = useState(false);
  const [isRefused, setIsRefused] = useState(false);
  const isDate = mode === 'date';

  // Another field may have moved this one, or the form was emptied. While somebody types, nothing is only half a value.
  useEffect(() => {
    const input = field.current;
    if (!input || input.value === value || (!value && document.activeElement === input)) return;
    input.value = value;
    setIsRefused(false);
  }, [value]);

  return (
    <input
      ref={field}
      type={mode}
      aria-label={accessibilityLabel}
      min={isDate ? (minDate ? toDay(minDate) : EARLIEST) : undefined}
      max={isDate && maxDate ? toDay(maxDate) : undefined}
      disabled={isDisabled}
      // The browser keeps what is typed: a year that is half there is no date yet.
      defaultValue={value}
      onChange={({ target }) => {
        if (target.validity.valid) setIsRefused(false);
        onChange(target.validity.valid ? target.value : '');
      }}
      aria-invalid={isRefused || isInvalid}
      onFocus={() => setIsFocused(true)}
      onBlur={({ target }) => {
        setIsFocused(false);
        // What is half typed, or out of bounds, still shows, but counts for nothing.
        setIsRefused(!target.validity.valid);
        onBlur?.();
      }}
      style={{
        ...look,
        height,
        borderColor: isRefused ? Tokens.color.border.danger.secondary : borderColor,
        boxShadow: isFocused ? `0 0 0 1px ${mainColor}` : 'none',
        ...(isDisabled && { backgroundColor: Tokens.color.background.disabled }),
      }}
    />
  );
};

const look: CSSProperties = {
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
