import type { ReactNode } from 'react';
import { type GestureResponderEvent, Pressable, View } from 'react-native';
import type { Ms } from '@/core/model/records/common';
import { toTime } from './strip';

interface StripPressProps {
  readonly onPress: (time: Ms) => void;
  readonly children: ReactNode;
}

/** Browsers measure a press from the edge of what was pressed under another name. */
const getPlace = ({ nativeEvent }: GestureResponderEvent): number =>
  (nativeEvent as unknown as { readonly offsetX?: number }).offsetX ?? nativeEvent.locationX;

/** A part of the strip that tells which moment was pressed. The markers are there for keys and screen readers. */
export const StripPress = ({ onPress, children }: StripPressProps) => (
  <Pressable accessible={false} tabIndex={-1} onPress={(event) => onPress(toTime(getPlace(event)))}>
    <View style={{ pointerEvents: 'none' }}>{children}</View>
  </Pressable>
);
