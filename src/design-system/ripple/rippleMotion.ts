import { StyleSheet } from 'react-native';

export interface RippleProps {
  readonly size: number;
  readonly color: string;
}

/** Of one wave, in milliseconds. The second one follows half a wave later. */
export const WAVE = 2400;
/** Where a wave is strongest it shows this much of its colour. */
export const STRONGEST = 0.4;

export const rippleStyles = StyleSheet.create({ disc: { ...StyleSheet.absoluteFill } });
