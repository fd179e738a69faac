/*
 * Fills its parent with a vertical gradient from the main colour to a darker tone of it, and lays
 * three faint white circles over that.
 */
import { StyleSheet, View } from 'react-native';
import { darken } from '@/design-system/design/colorRules';
import { verticalGradient } from '@/design-system/design/verticalGradient';
import { Look } from '@/design-system/tokens/look';

/** What lies behind the sign-in of an organisation without pictures: its colour, with light falling in. */
export const DrawnBackground = ({ mainColor }: { readonly mainColor: string }) => (
  <View style={[StyleSheet.absoluteFill, styles.frame, verticalGradient(mainColor, darken(mainColor))]}>
    <View style={[styles.circle, styles.large]} />
    <View style={[styles.circle, styles.medium]} />
    <View style={[styles.circle, styles.small]} />
  </View>
);

/**
 * Widths are shares of the frame and aspectRatio takes the height from the width, so the circles
 * stay round in every window. Negative offsets push two of them past the edges, where the frame's
 * hidden overflow cuts them off.
 */
const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  circle: { position: 'absolute', aspectRatio: 1, borderRadius: Look.corner.round, backgroundColor: 'white' },
  large: { width: '70%', top: '-35%', end: '-15%', opacity: 0.07 },
  medium: { width: '42%', bottom: '-30%', end: '14%', opacity: 0.06 },
  small: { width: '12%', bottom: '18%', end: '8%', opacity: 0.08 },
});
