/*
 * Turns one overlay record into an animated view. Its layout model picks an entry of
 * OVERLAY_LOOKS, which gives animations, frame, box and text style, while the colours of the
 * design come from the store. What that table cannot express is added here by the name of the
 * model: the gradient, the coloured half, the two bars and the word chips.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import * as Animatable from '@/common/page/animatable';
import { getDesign } from '@/core/context/design/designSelectors';
import type { TipOverlay } from '@/core/model/records/tips';
import { useAppSelector } from '@/core/store/hooks';
import { OverlayText } from './OverlayText';
import { OVERLAY_LOOKS } from './overlayLooks';

interface OverlayLayoutRendererProps {
  readonly overlay: TipOverlay;
  readonly isVisible?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly onEditTextChange?: (text: string) => void;
}

const GRADIENT = ['transparent', 'rgba(0, 0, 0, 0.1)', 'rgba(0, 0, 0, 0.4)', 'black'] as const;

/** A text over a film, in one of the nine looks that an author can choose. */
export const OverlayLayoutRenderer = ({
  overlay,
  isVisible = true,
  style,
  onEditTextChange,
}: OverlayLayoutRendererProps) => {
  const colors = useAppSelector(getDesign);
  // An overlay without content has no model and draws nothing. One with a model but no value still
  // draws its frame and box, around an empty text.
  const { layoutModel, value = '' } = overlay.content ?? {};
  // The service may know more looks than this version of the app.
  if (!layoutModel || !Object.hasOwn(OVERLAY_LOOKS, layoutModel)) return null;
  // The check for own keys matters here: a model called 'toString' would otherwise find an
  // inherited function instead of a look.
  const look = OVERLAY_LOOKS[layoutModel];
  // Placed twice below, before and after the box; for other models it is false and draws nothing.
  const bar = layoutModel === 'box-with-bars' && (
    <View style={[styles.bar, { backgroundColor: colors.mainColor }]} />
  );
  // Visibility is passed on instead of returning null, which leaves room for the exit animation.
  // The caller's style comes last and so wins over the frame of the look.
  return (
    <Animatable.View
      animation={look.entry}
      unmountAnimation={look.exit}
      mounted={isVisible}
      duration={250}
      unmountDuration={200}
      style={[styles.frame, look.frame, style]}
    >
      {layoutModel === 'gradient-bottom' && (
        <LinearGradient colors={GRADIENT} style={StyleSheet.absoluteFill} />
      )}
      {layoutModel === 'left-with-box' && (
        <View style={[styles.half, { backgroundColor: colors.mainColor }]} />
      )}
      {bar}
      <View style={look.box?.(colors)}>
        <OverlayText
          look={look}
          colors={colors}
          text={value}
          hasChips={layoutModel === 'surrounded-text'}
          onChange={onEditTextChange}
        />
      </View>
      {bar}
    </Animatable.View>
  );
};

const styles = StyleSheet.create({
  frame: { position: 'absolute' },
  half: { position: 'absolute', top: 0, bottom: 0, start: 0, width: '50%' },
  bar: { width: '28%', height: 7 },
});
