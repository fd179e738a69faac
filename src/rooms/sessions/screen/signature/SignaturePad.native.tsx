import { useRef, useState } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { INK, PEN, type Point, type SignaturePadProps, toPath } from './strokes';

/** A sheet to sign on. It is emptied by drawing a new one. */
export const SignaturePad = ({ height, onChange, onDrawing, label }: SignaturePadProps) => {
  const sheet = useRef<Svg>(null);
  const [strokes, setStrokes] = useState<readonly (readonly Point[])[]>([]);

  const getPoint = ({ nativeEvent }: GestureResponderEvent): Point => [
    Math.round(nativeEvent.locationX),
    Math.round(nativeEvent.locationY),
  ];
  const begin = (event: GestureResponderEvent): void => {
    const point = getPoint(event);
    onDrawing(true);
    setStrokes((known) => [...known, [point]]);
  };
  const go = (event: GestureResponderEvent): void => {
    const point = getPoint(event);
    setStrokes((known) => [...known.slice(0, -1), [...(known.at(-1) ?? []), point]]);
  };
  const end = (): void => {
    onDrawing(false);
    sheet.current?.toDataURL((image) => onChange(`data:image/png;base64,${image}`));
  };
  return (
    <View
      accessible
      accessibilityLabel={label}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        begin(event);
        // Else a phone's own list around it takes the finger over.
        return true;
      }}
      onResponderMove={go}
      onResponderRelease={end}
      onResponderTerminate={end}
      style={{ width: '100%', height }}
    >
      <Svg ref={sheet} width="100%" height={height} pointerEvents="none">
        {strokes.map((stroke, index) => (
          <Path
            // biome-ignore lint/suspicious/noArrayIndexKey: strokes are only ever added.
            key={index}
            d={toPath(stroke)}
            fill="none"
            stroke={INK}
            strokeWidth={PEN}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        ))}
      </Svg>
    </View>
  );
};
