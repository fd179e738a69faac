/*
 * Holds the measures, timing and styles that the native and web loading dots share.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

export interface LoadingDotsProps {
  readonly size: number;
  readonly color?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * The numbers serve as keys and as places in the round.
 */
export const DOTS = [0, 1, 2];
/** In milliseconds, until the first dot lights up again. */
export const ROUND = 900;
export const DIMMED = 0.35;

/**
 * The radius is half the width: a size of 24 gives 6 and 3.
 */
export const getDotStyle = (size: number, color: string | undefined): ViewStyle => ({
  width: size / 4,
  height: size / 4,
  borderRadius: size / 8,
  backgroundColor: color,
});

export const dotStyles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
