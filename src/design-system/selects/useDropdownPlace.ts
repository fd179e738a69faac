/*
 * Turns a field's measured box into an absolute style for its list, or undefined while there is no
 * measurement.
 */
import type { RefObject } from 'react';
import type { ViewInstance, ViewStyle } from 'react-native';
import { useLayerSize } from '@/design-system/layout/layerRoom';
import { useWindowBox } from '@/design-system/layout/useWindowBox';
import { Tokens } from '@/design-system/tokens/tokens';

const GAP = Tokens.spacing.xs;

/** Where a list belongs to its field: below it, or above it where the list fits only there. */
export const useDropdownPlace = (
  field: RefObject<ViewInstance | null>,
  isOpen: boolean,
  listHeight: number,
): ViewStyle | undefined => {
  const box = useWindowBox(field, isOpen);
  const { height: layerHeight } = useLayerSize();
  if (!box) return undefined;

  const below = box.top + box.height + GAP;
  const roomBelow = layerHeight - below;
  const roomAbove = box.top - GAP;
  // With a gap of 4, a layer 600 high and a field 40 high at top 500, 56 is left below and 496
  // above, so a list of 200 goes above with bottom 104. If neither side fits it, the roomier one
  // wins.
  const isAbove = roomBelow < listHeight && roomAbove > roomBelow;
  return {
    position: 'absolute',
    left: box.left,
    width: box.width,
    maxHeight: isAbove ? roomAbove : roomBelow,
    ...(isAbove ? { bottom: layerHeight - roomAbove } : { top: below }),
  };
};
