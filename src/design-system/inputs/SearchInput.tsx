import { MagnifyingGlassIcon } from '@/design-system/icons/general/MagnifyingGlassIcon';
import { TextInput, type TextInputProps } from './TextInput';

/** A text input that looks for something. */
export const SearchInput = (inputProps: TextInputProps) => (
  <TextInput {...inputProps} LeadingIcon={MagnifyingGlassIcon} keyboardType="default" />
);
