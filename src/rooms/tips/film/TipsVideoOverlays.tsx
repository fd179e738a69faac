/*
 * Puts the overlays on one layer and tells each whether the given time falls within its own. The
 * start counts and the end does not: from 1000 to 3000, a text is there at 1000 and gone at 3000.
 * Those out of their time stay rendered, so that they can animate.
 */
import { StyleSheet, View } from 'react-native';
import type { Ms } from '@/core/model/records/common';
import type { TipOverlay } from '@/core/model/records/tips';
import { OverlayLayoutRenderer } from './OverlayLayoutRenderer';

interface TipsVideoOverlaysProps {
  readonly overlays: readonly TipOverlay[];
  readonly time: Ms;
}

/** The texts over a film, each in its time. */
export const TipsVideoOverlays = ({ overlays, time }: TipsVideoOverlaysProps) => (
  <View style={styles.layer}>
    {overlays.map((overlay) => (
      <OverlayLayoutRenderer
        key={overlay.cid}
        overlay={overlay}
        isVisible={time >= (overlay.startPos ?? 0) && time < (overlay.endPos ?? 0)}
      />
    ))}
  </View>
);

/**
 * Presses go through to what lies beneath, and what slides in is cut off at the edge.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
});
