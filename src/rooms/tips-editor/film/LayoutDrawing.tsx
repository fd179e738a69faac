import { StyleSheet, View } from 'react-native';
import type { TipOverlay } from '@/core/model/records/tips';
import { OverlayLayoutRenderer } from '@/rooms/tips/film/OverlayLayoutRenderer';

interface LayoutDrawingProps {
  readonly overlay: TipOverlay;
  readonly side: number;
}

/** The looks are made for a film of about the width of a phone. */
const FILM_SIDE = 240;

/** A text as it lies over the film, drawn small. */
export const LayoutDrawing = ({ overlay, side }: LayoutDrawingProps) => (
  <View aria-hidden style={[styles.frame, { width: side, height: side }]}>
    <View style={[styles.film, { transform: [{ scale: side / FILM_SIDE }] }]}>
      <OverlayLayoutRenderer overlay={overlay} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', pointerEvents: 'none' },
  film: { width: FILM_SIDE, height: FILM_SIDE, flexShrink: 0 },
});
