import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';

export interface TickerProps {
  /** What passes by. */
  readonly label: string;
  readonly children: ReactNode;
}

/** Milliseconds from one edge to the other. */
export const ROUND_TRIP = 20_000;

export const tickerRow: ViewStyle = {
  flexDirection: 'row',
  alignSelf: 'flex-start',
  alignItems: 'center',
  paddingVertical: 10,
  paddingHorizontal: 12,
};
