import type { ScrollViewProps } from 'react-native';

/** A browser keeps the field in view by itself. */
export const useFieldInSight = (): ScrollViewProps => ({});
