import { useId, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Mask, Path, Rect } from '@/design-system/icons/vector';

interface ScratchLayerProps {
  readonly color: string;
  /** Enough is free to read the rest. */
  readonly onOpen: () => void;
}

interface Point {
  readonly x: number;
  readonly y: number;
  /** A finger was laid down here. */
  readonly isStart: boolean;
}

const COIN = 44;
const ENOUGH = 0.5;

const getPath = (points: readonly Point[]): string =>
  points
    // A line to its own beginning is a dot.
    .map(({ x, y, isStart }) => (isStart ? `M${x} ${y}L${x} ${y}` : `L${x} ${y}`))
    .join('');

/** The share of the layer that is gone, counted in squares as wide as the coin. */
const getFreeShare = (points: readonly Point[], width: number, height: number): number => {
  const squares = new Set(points.map(({ x, y }) => `${Math.floor(x / COIN)}/${Math.floor(y / COIN)}`));
  return squares.size / (Math.ceil(width / COIN) * Math.ceil(height / COIN));
};

/** What lies over an answer. A finger, or the mouse, rubs it away. */
export const ScratchLayer = ({ color, onOpen }: ScratchLayerProps) => {
  const maskId = useId();
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const [points, setPoints] = useState<readonly Point[]>([]);

  const scratch = ({ nativeEvent }: GestureResponderEvent, isStart: boolean): void => {
    const point = { x: Math.round(nativeEvent.locationX), y: Math.round(nativeEvent.locationY), isStart };
    const all = [...points, point];
    setPoints(all);
    if (width && getFreeShare(all, width, height) >= ENOUGH) onOpen();
  };
  return (
    <View
      aria-hidden
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => scratch(event, true)}
      onResponderMove={(event) => scratch(event, false)}
      style={[StyleSheet.absoluteFill, styles.layer]}
    >
      <View style={styles.drawing}>
        <Svg viewBox={`0 0 ${width || 1} ${height || 1}`} width={width} height={height}>
          <Mask id={maskId}>
            <Rect width={width} height={height} fill="white" />
            <Path
              d={getPath(points)}
              stroke="black"
              strokeWidth={COIN}
              strokeLinecap="round"
              strokeLinejoin="round"
              fill="none"
            />
          </Mask>
          <Rect width={width} height={height} fill={color} mask={`url(#${maskId})`} />
        </Svg>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  // Browsers would scroll the page instead.
  layer: { touchAction: 'none', cursor: 'pointer' } as ViewStyle,
  drawing: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
