import { DatePickerRange, type DatePickerRangeProps } from './DatePickerRange';
import { DatePickerSingle, type DatePickerSingleProps } from './DatePickerSingle';

type DatePickerProps =
  | (DatePickerSingleProps & { readonly mode?: 'single' })
  | (DatePickerRangeProps & { readonly mode: 'range' });

/** One day, or the first and the last of several. */
export const DatePicker = (props: DatePickerProps) =>
  props.mode === 'range' ? <DatePickerRange {...props} /> : <DatePickerSingle {...props} />;
