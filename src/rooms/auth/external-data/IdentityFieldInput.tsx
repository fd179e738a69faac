/*
 * Draws one configured question and reports its answer as text. The type 'date' gets the birth
 * date field, and anything else falls through to a text input. The answer is kept by the parent;
 * one not given yet shows as empty.
 */
import type { IdentityField } from '@/core/context/build/types';
import { LabelledTextInput } from '@/design-system/selects/inline/LabelledTextInput';
import { useTranslate } from '@/i18n/useTranslate';
import { BirthDateField } from '@/rooms/auth/birth-date/BirthDateField';
import { fieldStyles, getFieldLook } from '@/rooms/auth/fieldStyles';

interface IdentityFieldInputProps {
  readonly field: IdentityField;
  readonly value?: string;
  readonly onChange: (value: string) => void;
  readonly mainColor: string;
}

/** Something that only the user and the organisation know: it is hidden like a password. */
export const IdentityFieldInput = ({ field, value = '', onChange, mainColor }: IdentityFieldInputProps) => {
  const t = useTranslate();
  // The configured name is part of a translation key: 'login.extData.birthdate' looks up
  // 'global-user:login.extData.birthdate'. A new name therefore needs a translation.
  const label = t(`global-user:${field.name}`);
  if (field.fieldType === 'date')
    return <BirthDateField label={label} value={value} onChange={onChange} mainColor={mainColor} />;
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
