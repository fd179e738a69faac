/*
 * Draws an empty view as long as the spacing says in one direction and 1 point in the other.
 */
import { View } from 'react-native';
import { type Spacing, toPoints } from './spacing';

interface SpacerProps {
  readonly size?: Spacing;
  readonly horizontal?: boolean;
}

/** An empty gap between two neighbours. */
export const Spacer = ({ size = 'sm', horizontal = false }: SpacerProps) => {
  const length = toPoints(size);
  return <View style={horizontal ? { width: length, height: 1 } : { width: 1, height: length }} />;
};
