import type { IdentityField } from '@/core/context/build/types';
import { DateInput } from '@/design-system/inputs/DateInput';
import { LabelledTextInput } from '@/design-system/selects/inline/LabelledTextInput';
import { getNextYearsDate } from '@/i18n/clockDurations';
import { useTranslate } from '@/i18n/useTranslate';
import { fieldStyles, getFieldLook } from '@/rooms/auth/fieldStyles';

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
