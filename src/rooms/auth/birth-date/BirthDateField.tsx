/*
 * Puts a visible label above the birth date input and gives the input the same text as its
 * accessibility label. The visible one is hidden from screen readers, which would otherwise meet
 * it twice.
 */
import { View } from 'react-native';
import { Body } from '@/design-system/typography/Body';
import { fieldStyles } from '@/rooms/auth/fieldStyles';
import { BirthDateInput } from './BirthDateInput';
import type { BirthDateInputProps } from './birthDate';

interface BirthDateFieldProps extends Pick<BirthDateInputProps, 'value' | 'onChange' | 'mainColor'> {
  readonly label: string;
}

/** A birth date under its label, like the other fields of the sign-in. */
export const BirthDateField = ({ label, ...inputProps }: BirthDateFieldProps) => (
  <View>
    <Body type="regular-3" aria-hidden style={fieldStyles.label}>
      {label}
    </Body>
    <BirthDateInput {...inputProps} accessibilityLabel={label} borderColor={inputProps.mainColor} />
  </View>
);
