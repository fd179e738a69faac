/*
 * Draws one identity field as a date input or as a hidden text box, depending on its type. The
 * value stays with the caller: it comes in as a string, and changes go out through `onChange`.
 */
import type { IdentityField } from '@/app/build/types';
import { fieldStyles, getFieldLook } from '@/auth/fieldStyles';
import { DateInput } from '@/design-system/inputs/DateInput';
import { LabelledTextInput } from '@/design-system/selects/inline/LabelledTextInput';
import { useTranslate } from '@/i18n/useTranslate';
import { getNextYearsDate } from '@/player/durations';

interface IdentityFieldInputProps {
  readonly field: IdentityField;
  readonly value?: string;
  readonly onChange: (value: string) => void;
  readonly mainColor: string;
}

/** Where a calendar for birth dates opens. */
const GROWN_UP = -18;

/** Something that only the user and the organisation know: it is hidden like a password. */
export const IdentityFieldInput = ({ field, value = '', onChange, mainColor }: IdentityFieldInputProps) => {
  const t = useTranslate();
  // The name of the field is also its translation key, so a new field needs a text of that name
  // under `global-user`.
  const label = t(`global-user:${field.name}`);
  if (field.fieldType === 'date')
    return (
      <DateInput
        label={label}
        value={value}
        onChange={onChange}
        startDate={getNextYearsDate(GROWN_UP)}
        mainColor={mainColor}
      />
    );
  // Every type other than `date` ends here, including one that is added later.
  return (
    <LabelledTextInput
      {...getFieldLook(mainColor)}
      label={label}
      labelStyle={fieldStyles.label}
      placeholder={label}
      secureTextEntry
      autoComplete="off"
      value={value}
      onChange={onChange}
    />
  );
};
