import type { ViewStyle } from 'react-native';
import type { Box } from '@/core/model/records/common';
import { GRID_SIZE } from './imageMapAnswer';

const toShare = (length: number): `${number}%` => `${(100 * length) / GRID_SIZE}%`;

/** Over a zone of the picture. */
export const getZoneStyle = ({ left, top, width, height }: Box): ViewStyle => ({
  position: 'absolute',
  left: toShare(left),
  top: toShare(top),
  width: toShare(width),
  height: toShare(height),
});

/** With its middle on a spot, or in the middle of a zone. */
export const getCentredStyle = (place: Partial<Box>, size: number): ViewStyle => ({
  position: 'absolute',
  left: toShare((place.left ?? 0) + (place.width ?? 0) / 2),
  top: toShare((place.top ?? 0) + (place.height ?? 0) / 2),
  width: size,
  height: size,
  marginLeft: -size / 2,
  marginTop: -size / 2,
});
