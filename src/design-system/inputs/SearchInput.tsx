import { MagnifyingGlassIcon } from '@/design-system/icons/general/MagnifyingGlassIcon';
import { TextInput, type TextInputProps } from './TextInput';

/** A text input that looks for something. Names of people and products are not for the phone to correct. */
export const SearchInput = (inputProps: TextInputProps) => (
  <TextInput {...inputProps} LeadingIcon={MagnifyingGlassIcon} keyboardType="default" autoCorrect={false} />
);
