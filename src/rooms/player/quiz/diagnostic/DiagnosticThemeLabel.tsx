/*
 * Places a pressable box at the tip of a radar axis, with a small pointer touching the axis. The
 * angle gives an orientation, which decides both where the box stands and which side carries the
 * pointer. The name is cut into short lines for the eye, while the accessible label keeps it
 * whole, since wrapName may drop words.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { colors } from '@/design-system/earlier/tokens';
import { Look } from '@/design-system/tokens/look';
import type { Theme } from './diagnosticFigures';
import {
  getLabelPlace,
  getOrientation,
  type Point,
  TOOLTIP_HEIGHT,
  TOOLTIP_WIDTH,
  wrapName,
} from './radarGeometry';

interface DiagnosticThemeLabelProps {
  readonly theme: Theme;
  readonly angle: number;
  /** The end of the theme's axis. */
  readonly tip: Point;
  readonly onPress: (theme: Theme) => void;
}

/** A theme's name at the outer end of its axis. */
export const DiagnosticThemeLabel = ({ theme, angle, tip, onPress }: DiagnosticThemeLabelProps) => {
  // The result is also a key of the styles below, so the names top, bottom, left and right have to
  // match in both places.
  const orientation = getOrientation(angle);
  const { x, y } = getLabelPlace(tip, orientation);
  const name = theme.name ?? '';
  const lines = wrapName(name);
  return (
    <Pressable
      role="button"
      aria-label={name}
      onPress={() => onPress(theme)}
      style={({ pressed }) => [styles.box, { left: x, top: y }, pressed && styles.pressed]}
    >
      <View style={[styles.pointer, styles[orientation]]} />
      <Text allowFontScaling={false} style={[styles.name, lines.length > 2 && styles.longName]}>
        {lines.join('\n')}
      </Text>
    </Pressable>
  );
};

const POINTER = 7;
/**
 * Comes to -4. Absolute offsets count from the inside of the border, so the 7-wide square runs
 * from -4 to 3 and its centre falls in the middle of the 1-wide border.
 */
const HALF_OUT = -POINTER / 2 - 0.5;

/**
 * Each side style sets one offset and leaves the other direction to the centring of the box. Its
 * two borders meet at the corner that points outwards after the turn: for top, the lower right
 * corner ends up pointing down. The other two sides stay without a line, so the white square opens
 * into the box.
 */
const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    width: TOOLTIP_WIDTH,
    height: TOOLTIP_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: Look.corner.chip,
    borderColor: colors.neutral.$30,
    backgroundColor: 'white',
  },
  pressed: { backgroundColor: colors.neutral.$00 },
  name: { textAlign: 'center', ...Look.type.hint, fontWeight: '500', color: colors.neutral.$100 },
  // Three lines of the usual size would stand out of the box.
  longName: Look.type.fact,
  // A turned square of which one corner looks out towards the axis.
  pointer: {
    position: 'absolute',
    width: POINTER,
    height: POINTER,
    borderColor: colors.neutral.$30,
    backgroundColor: 'white',
    transform: [{ rotate: '45deg' }],
  },
  top: { bottom: HALF_OUT, borderRightWidth: 1, borderBottomWidth: 1 },
  bottom: { top: HALF_OUT, borderLeftWidth: 1, borderTopWidth: 1 },
  right: { left: HALF_OUT, borderLeftWidth: 1, borderBottomWidth: 1 },
  left: { right: HALF_OUT, borderRightWidth: 1, borderTopWidth: 1 },
});
