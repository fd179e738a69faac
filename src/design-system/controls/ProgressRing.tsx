/*
 * Draws two circles on the same path, a full track and a dashed arc over it, whose first dash is
 * as long as the share to show. The children are centred over them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from '@/design-system/icons/vector';

interface ProgressRingProps {
  readonly size: number;
  readonly thickness: number;
  /** From 0 to 100. */
  readonly percentage: number;
  readonly tintColor?: string;
  readonly trackColor?: string;
  readonly children?: ReactNode;
}

/** A ring that fills clockwise from the top, around whatever stands in it. */
export const ProgressRing = ({
  size,
  thickness,
  percentage,
  tintColor,
  trackColor = '#e1e1e1',
  children,
}: ProgressRingProps) => {
  // A stroke lies half on each side of its path. For size 100 and thickness 10 the radius is 45,
  // so the outer edge falls exactly on 50.
  const radius = (size - thickness) / 2;
  const length = 2 * Math.PI * radius;
  // With radius 45 the way round is about 282.7, and 25 per cent fills about 70.7 of it. Values
  // outside 0 to 100 are held at the ends.
  const filled = (Math.min(100, Math.max(0, percentage)) / 100) * length;
  const circle = { cx: size / 2, cy: size / 2, r: radius, fill: 'none', strokeWidth: thickness };
  // Circles start at three o'clock, hence the turn by -90 degrees. An empty arc is left out
  // because its round cap could still show as a dot.
  return (
    <View style={[styles.box, { width: size, height: size }]}>
      <View style={styles.ring}>
        <Svg viewBox={`0 0 ${size} ${size}`} width={size} height={size}>
          <Circle {...circle} stroke={trackColor} />
          {filled > 0 && (
            <Circle
              {...circle}
              stroke={tintColor}
              strokeLinecap="round"
              strokeDasharray={`${filled} ${length}`}
              transform={`rotate(-90 ${size / 2} ${size / 2})`}
            />
          )}
        </Svg>
      </View>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', top: 0, left: 0 },
});
