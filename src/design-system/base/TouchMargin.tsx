import { View } from 'react-native';

/**
 * Lets a control that looks smaller than a finger answer around itself, as the first thing inside it. Phones have
 * `hitSlop` for that, which the browser doesn't know.
 */
export const TouchMargin = ({ size }: { readonly size: number }) =>
  size > 0 ? (
    <View style={{ position: 'absolute', top: -size, right: -size, bottom: -size, left: -size }} />
  ) : null;
