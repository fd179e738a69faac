import type { TextInput } from 'react-native';

/** Closes the keyboard: what was sent stands behind it. */
export const finishWriting = (field: TextInput | null): void => field?.blur();
