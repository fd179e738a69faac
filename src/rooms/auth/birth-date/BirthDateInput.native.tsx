/*
 * Opens the shared date input on getFirstShownDay, with the present day as its latest date.
 */
import { MomentInput } from '@/design-system/inputs/MomentInput';
import { type BirthDateInputProps, getFirstShownDay } from './birthDate';

export const BirthDateInput = (props: BirthDateInputProps) => (
  <MomentInput {...props} startDate={getFirstShownDay()} maxDate={new Date()} />
);
