/*
 * Collects touches as strokes, draws them as SVG paths and reports the sheet as a PNG. Touches
 * reach the outer view, which adds points to the state, and each change renders the paths again.
 * The image is made when a finger is lifted or the typed name changes, not for each point.
 * Emptying is left to the owner, who mounts a new pad.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import Svg, { Path, Text } from 'react-native-svg';
import {
  fitStrokes,
  getNameSize,
  INK,
  NAME_FONT,
  PEN,
  type Point,
  type SignaturePadProps,
  toPath,
} from './strokes';

/** A sheet to sign on. It is emptied by drawing a new one. */
export const SignaturePad = ({ height, name, onChange, onDrawing, label }: SignaturePadProps) => {
  // The rendered SVG, needed to turn what is on the sheet into an image.
  const sheet = useRef<Svg>(null);
  const [strokes, setStrokes] = useState<readonly (readonly Point[])[]>([]);

  // The location is relative to the element that was touched. The SVG takes no touches
  // (`pointerEvents="none"`), so this is the outer view and its top left corner is 0, 0.
  const getPoint = ({ nativeEvent }: GestureResponderEvent): Point => [
    Math.round(nativeEvent.locationX),
    Math.round(nativeEvent.locationY),
  ];
  const begin = (event: GestureResponderEvent): void => {
    const point = getPoint(event);
    onDrawing(true);
    setStrokes((known) => [...known, [point]]);
  };
  // Replaces the last stroke by a longer copy, since React needs new arrays to see a change: [[a],
  // [b]] and a point c become [[a], [b, c]].
  const go = (event: GestureResponderEvent): void => {
    const point = getPoint(event);
    setStrokes((known) => [...known.slice(0, -1), [...(known.at(-1) ?? []), point]]);
  };
  // The image arrives later, in a callback, as bare base64. The prefix makes it a data URL, the
  // same form that the web's canvas gives.
  const handOver = (): void =>
    sheet.current?.toDataURL((image) => onChange(`data:image/png;base64,${image}`));
  const end = (): void => {
    onDrawing(false);
    handOver();
  };
  // An effect event sees the latest strokes without being a reason to run again. When the name is
  // deleted, a drawing that remains is still handed over, and an empty sheet reports nothing.
  const write = useEffectEvent(() => {
    if (name || strokes.length) handOver();
    else onChange(undefined);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each letter changes the signature.
  useEffect(() => write(), [name]);
  return (
    <View
      accessible
      accessibilityLabel={label}
      onLayout={({ nativeEvent: { layout } }) =>
        setStrokes((known) => fitStrokes(known, layout.width, layout.height))
      }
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
        {name ? (
          <Text
            x="50%"
            y={height * 0.6}
            textAnchor="middle"
            fill={INK}
            fontFamily={NAME_FONT}
            fontStyle="italic"
            fontSize={getNameSize(name)}
          >
            {name}
          </Text>
        ) : null}
      </Svg>
    </View>
  );
};
