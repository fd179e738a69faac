import type { FieldDefinition } from '@/core/model/records/organisation';
import { capitalizeFirstLetter } from '@/design-system/dates/monthGrid';

export interface FieldProps {
  readonly field: FieldDefinition;
  readonly value: unknown;
  readonly error?: string;
  /** A field that is cleared is not checked at once. */
  readonly onChange: (value: unknown, shouldValidate?: boolean) => void;
  readonly onBlur: () => void;
  readonly isClearable: boolean;
  readonly mainColor: string;
}

/** The texts around a field, as every control of the design system takes them. */
export const getFieldTexts = ({ field, error }: Pick<FieldProps, 'field' | 'error'>) => ({
  label: capitalizeFirstLetter(field.label ?? ''),
  helperTextLabel: capitalizeFirstLetter(field.description ?? ''),
  ...(error && { validationMessageLabel: error, validationMessageType: 'error' as const }),
});
