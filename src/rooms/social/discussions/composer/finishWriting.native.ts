import type { TextInputInstance } from 'react-native';

/** Closes the keyboard: what was sent stands behind it. */
export const finishWriting = (field: TextInputInstance | null): void => field?.blur();
