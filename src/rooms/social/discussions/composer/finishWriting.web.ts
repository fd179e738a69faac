import type { TextInputInstance } from 'react-native';

/** Closes the keyboard of a touch screen. Whoever types on a real one goes on in the field, also after pressing the button. */
export const finishWriting = (field: TextInputInstance | null): void => {
  if (window.matchMedia('(pointer: coarse)').matches) field?.blur();
  else field?.focus();
};
