/*
 * Draws the texts of a film as bands on a time scale. getOverlayLanes spreads them over rows, and
 * inside a row each band is placed absolutely, with toWidth turning its times into a left edge and
 * a width. The component holds no state: the selection comes from selectedCid, and presses go to
 * the caller with the whole overlay.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import type { TipOverlay } from '@/core/model/records/tips';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { getOverlayLanes } from './overlayLanes';
import { toWidth } from './strip';

interface OverlayLanesProps {
  readonly overlays: readonly TipOverlay[];
  readonly selectedCid?: string;
  /**
   * Without it the bands are disabled, lose their button role and turn to the hint colour, except
   * for a selected one.
   */
  readonly onPress?: (overlay: TipOverlay) => void;
}

/**
 * Taken off at both ends: a band whose time is 50 wide is drawn 48 wide and starts 1 later, so
 * neighbours don't touch.
 */
const GAP = 1;
const LANE_HEIGHT = 32;
export const SELECTED_COLOR = Look.color.gold;

/** The texts of a film as bands, as long as they show. */
export const OverlayLanes = ({ overlays, selectedCid, onPress }: OverlayLanesProps) => {
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  return (
    <View style={styles.lanes}>
      {getOverlayLanes(overlays).map((lane) => (
        <View key={lane[0]?.cid} style={styles.lane}>
          {lane.map((overlay) => {
            // A missing time counts as 0. A band without any length would come to -2 after the
            // gaps, which is why its width is held at 0.
            const { cid, startPos = 0, endPos = 0, content } = overlay;
            const isSelected = cid === selectedCid;
            // Later styles win: the main colour gives way to the hint colour, and that to the
            // selection.
            return (
              <Pressable
                key={cid}
                role={onPress && 'button'}
                aria-label={content?.value}
                disabled={!onPress}
                hitSlop={4}
                onPress={() => onPress?.(overlay)}
                style={({ pressed }) => [
                  styles.band,
                  { left: toWidth(startPos) + GAP, width: Math.max(0, toWidth(endPos - startPos) - 2 * GAP) },
                  { backgroundColor: mainColor },
                  !onPress && styles.other,
                  isSelected && styles.selected,
                  pressed && styles.pressed,
                ]}
              >
                <Text
                  numberOfLines={1}
                  style={[
                    styles.text,
                    { color: isSelected ? Look.color.text : onPress ? mainColorText : 'white' },
                  ]}
                >
                  {content?.value}
                </Text>
              </Pressable>
            );
          })}
        </View>
      ))}
    </View>
  );
};

/**
 * The bands are absolute and give their lane no height, so the lane has to set it itself.
 */
const styles = StyleSheet.create({
  lanes: { gap: 6 },
  lane: { height: LANE_HEIGHT },
  band: {
    position: 'absolute',
    height: LANE_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: LANE_HEIGHT / 2,
    overflow: 'hidden',
  },
  other: { backgroundColor: Look.color.hint },
  selected: { backgroundColor: SELECTED_COLOR },
  pressed: { opacity: 0.6 },
  text: { ...Look.type.hint, fontWeight: '600' },
});
