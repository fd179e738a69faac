/*
 * Draws a ring whose coloured arc shrinks as share falls, over a full trail ring, with the
 * children centred inside. It keeps no time itself: the caller passes a new share to move it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from '@/design-system/icons/vector';
import { Look } from '@/design-system/tokens/look';

interface CountdownCircleTimerProps {
  readonly size: number;
  readonly strokeWidth: number;
  readonly color: string;
  readonly trailColor?: string;
  /** What is left, from 1 down to 0. */
  readonly share: number;
  readonly children?: ReactNode;
}

/** A ring that empties, around what stands in it. */
export const CountdownCircleTimer = ({
  size,
  strokeWidth,
  color,
  trailColor = Look.color.line,
  share,
  children,
}: CountdownCircleTimerProps) => {
  // Half the stroke lies outside the radius, so it is taken off to keep the ring within the box:
  // size 50 and stroke 4 give 23.
  const radius = (size - strokeWidth) / 2;
  // One dash as long as the ring is shifted back by the part that is gone, so a share of 0.25
  // leaves the first quarter from the top. The path uses two half arcs because an SVG arc that
  // ends where it starts isn't drawn.
  const length = 2 * Math.PI * radius;
  // From the top, clockwise.
  const circle = `M${size / 2} ${strokeWidth / 2}a${radius} ${radius} 0 1 1 0 ${2 * radius}a${radius} ${radius} 0 1 1 0 ${-2 * radius}`;
  // Kept within 0 and 1. At 0 the arc is left out, since its round caps could still show as a dot.
  const left = Math.min(1, Math.max(0, share));
  return (
    <View style={[styles.box, { width: size, height: size }]}>
      <View style={StyleSheet.absoluteFill}>
        <Svg viewBox={`0 0 ${size} ${size}`} width={size} height={size} aria-hidden>
          <Path d={circle} fill="none" stroke={trailColor} strokeWidth={strokeWidth} />
          {left > 0 && (
            <Path
              d={circle}
              fill="none"
              stroke={color}
              strokeWidth={strokeWidth}
              strokeLinecap="round"
              strokeDasharray={`${length} ${length}`}
              strokeDashoffset={length * (1 - left)}
            />
          )}
        </Svg>
      </View>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
