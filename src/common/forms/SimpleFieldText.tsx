/*
 * Shows a text, address or number field as one controlled input: the value is turned into a string
 * for display, and what is typed goes back through onChange as text, even for a number. The
 * field's type picks the keyboard and the fallback placeholder.
 */
import type { ComponentProps } from 'react';
import { TextInput } from '@/design-system/inputs/TextInput';
import { useTranslate } from '@/i18n/useTranslate';
import { type FieldProps, getFieldTexts } from './fieldProps';

/**
 * A type without an entry, such as string, adds no props, since spreading undefined does nothing.
 */
const KEYBOARDS: Readonly<Record<string, ComponentProps<typeof TextInput>>> = {
  email: { keyboardType: 'email-address', inputMode: 'email', autoComplete: 'email' },
  number: { keyboardType: 'decimal-pad', inputMode: 'decimal' },
};

/** A line of text, an address or a number. What is typed is kept as it is: the check judges it. */
export const SimpleFieldText = ({ field, value, error, onChange, onBlur, isClearable }: FieldProps) => {
  const t = useTranslate();
  const { type, placeholder, readonly: isReadOnly, hideValidationIndicators } = field;
  // Only null and undefined become empty text, so a stored 0 shows as "0" and counts as filled.
  const text = value === null || value === undefined ? '' : String(value);
  const kind = type in KEYBOARDS ? type : 'text';
  return (
    <TextInput
      {...getFieldTexts({ field, error })}
      {...KEYBOARDS[kind]}
      value={text}
      placeholder={placeholder || t(`global-user:fields.placeholders.${kind}`)}
      isDisabled={isReadOnly}
      hasError={Boolean(error) && !hideValidationIndicators}
      isSuccess={Boolean(text) && !error && !hideValidationIndicators}
      onChange={(typed) => onChange(typed)}
      onBlur={onBlur}
      onClear={isClearable && !isReadOnly ? () => onChange(null, false) : undefined}
    />
  );
};
