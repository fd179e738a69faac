/*
 * Picks the control for a form field from the type in its definition and hands it all props
 * unchanged, so the controls share one contract and the form needs no knowledge of them.
 */
import type { ComponentType } from 'react';
import type { FieldType as FieldTypeName } from '@/core/model/records/organisation';
import { Checkbox } from '@/design-system/forms/Checkbox';
import { type FieldProps, getFieldTexts } from './fieldProps';
import { SimpleFieldDate } from './SimpleFieldDate';
import { SimpleFieldEnum } from './SimpleFieldEnum';
import { SimpleFieldText } from './SimpleFieldText';

/**
 * Only true is a tick: a start value of null shows an empty box, and the first press sends true.
 */
const SimpleFieldBoolean = ({ field, value, error, onChange }: FieldProps) => (
  <Checkbox
    {...getFieldTexts({ field, error })}
    size="large"
    checked={value === true}
    hasError={Boolean(error)}
    isDisabled={field.readonly}
    onPress={() => onChange(value !== true)}
  />
);

const FIELDS: Readonly<Record<FieldTypeName, ComponentType<FieldProps>>> = {
  string: SimpleFieldText,
  email: SimpleFieldText,
  number: SimpleFieldText,
  date: SimpleFieldDate,
  boolean: SimpleFieldBoolean,
  enum: SimpleFieldEnum,
  'enum-multi': SimpleFieldEnum,
};

/** The control for a definition's type. A type that this version doesn't know shows nothing. */
export const SimpleFormField = (props: FieldProps) => {
  // The cast adds undefined because the type is data that may fall outside the table at run time.
  const Field = FIELDS[props.field.type] as ComponentType<FieldProps> | undefined;
  return Field ? <Field {...props} /> : null;
};
