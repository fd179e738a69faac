import type {
  DisplayCondition,
  FieldDefinition,
  FieldType as FieldTypeName,
} from '@/core/model/records/organisation';
import { isValidEmail } from '@/helpers/isValidEmail';
import { translate } from '@/i18n/translator';

/** What a definition's `type` holds. */
export const FieldType = {
  STRING: 'string',
  NUMBER: 'number',
  DATE: 'date',
  BOOLEAN: 'boolean',
  ENUM: 'enum',
  ENUM_MULTI: 'enum-multi',
  EMAIL: 'email',
} as const satisfies Readonly<Record<string, FieldTypeName>>;

/** By `fieldDefinitionName`. Dates are texts, as the service takes them. */
export type FormValues = Readonly<Record<string, unknown>>;

/** A message for each field that is wrong. */
export type FormErrors = Readonly<Record<string, string>>;

type FieldDefinitions = readonly FieldDefinition[];

const startOf = ({ type, defaultDateOffsetTime: offset, defaultValue }: FieldDefinition): unknown =>
  type === FieldType.DATE && typeof offset === 'number' && Number.isFinite(offset)
    ? new Date(Date.now() + offset).toISOString()
    : defaultValue || null;

export const getInitialValues = (fields: FieldDefinitions): FormValues =>
  Object.fromEntries(fields.map((field) => [field.fieldDefinitionName, startOf(field)]));

/** True when the other fields hold what each condition asks for. */
export const matchDisplayCondition = ({
  displayConditions,
  values,
}: {
  readonly displayConditions: readonly DisplayCondition[];
  readonly values: FormValues;
}): boolean =>
  displayConditions.every(({ targetFieldName, values: wanted = [] }) => {
    const value = values[targetFieldName ?? ''];
    return Array.isArray(value) ? value.some((item) => wanted.includes(item)) : wanted.includes(value);
  });

export const isFieldShown = ({ displayConditions = [] }: FieldDefinition, values: FormValues): boolean =>
  matchDisplayCondition({ displayConditions, values });

const findFault = ({ type, required }: FieldDefinition, value: unknown): string | undefined => {
  // Nobody has to fill an optional field, whatever its kind.
  if (!value || (Array.isArray(value) && !value.length)) return required ? 'required' : undefined;
  if (type === FieldType.EMAIL && !isValidEmail(String(value))) return 'wrongEmailFormat';
  if (type === FieldType.NUMBER && !/^\d+$/.test(String(value))) return 'wrongNumberFormat';
  return undefined;
};

/** Checks what the user can see: a field that is hidden could not be mended. */
export const validateFields = (fields: FieldDefinitions, values: FormValues): FormErrors => {
  const errors: Record<string, string> = {};
  for (const field of fields) {
    const name = field.fieldDefinitionName;
    const fault = isFieldShown(field, values) && findFault(field, values[name]);
    if (fault) errors[name] = translate(`global-user:team.form.${fault}`);
  }
  return errors;
};
