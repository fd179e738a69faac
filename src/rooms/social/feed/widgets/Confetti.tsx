/*
 * Draws a fixed spray of rings, dots, squiggles and stars as one SVG text, built once when the
 * module loads and shared by all uses of the component. `isMirrored` flips the same drawing, so
 * one picture serves both sides. It is decoration and hidden from screen readers.
 */
import { StyleSheet, View } from 'react-native';
import { SvgFromXml } from '@/design-system/media/SvgFromXml';
import { Look } from '@/design-system/tokens/look';

const LIGHT = Look.color.gold;
const DARK = Look.medal.bronze;

/**
 * Four-pointed star around (x, y): the tips lie `size` away, the notches a quarter of that on both
 * axes. `star(58, 98, 8)` starts at (58, 90), steps by (2, 6) to the notch at (60, 96), then by
 * (6, 2) to the tip at (66, 98), and so on round.
 */
const star = (x: number, y: number, size: number): string => {
  const inner = size / 4;
  return `<path fill="${LIGHT}" d="M${x} ${y - size}l${inner} ${size - inner} ${size - inner} ${inner} ${inner - size} ${inner} ${-inner} ${size - inner} ${-inner} ${inner - size} ${inner - size} ${-inner} ${size - inner} ${-inner}z"/>`;
};

const DRAWING = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 137 171" fill="none" stroke-width="5" stroke-linecap="round" stroke-linejoin="round">
<circle cx="34" cy="28" r="8" stroke="${LIGHT}"/><circle cx="106" cy="124" r="7" stroke="${DARK}"/>
<circle cx="78" cy="16" r="4" fill="${LIGHT}"/><circle cx="12" cy="84" r="5" fill="${LIGHT}"/>
<circle cx="118" cy="66" r="4" fill="${LIGHT}"/><circle cx="54" cy="156" r="5" fill="${LIGHT}"/>
<path stroke="${DARK}" d="M28 118c14-12 24 6 12 12s-16-14 4-20 28 8 22 20"/>
<path stroke="${LIGHT}" d="M74 50l10 8-4 12 12 6-4 12 12 6"/>
<path stroke="${DARK}" d="M48 62l8 10"/><path stroke="${LIGHT}" d="M112 20l-8 9"/>
${star(20, 52, 7)}${star(58, 98, 8)}${star(120, 96, 6)}${star(84, 146, 7)}
</svg>`;

/** Thrown up on one side of something to be glad about. */
export const Confetti = ({ isMirrored = false }: { readonly isMirrored?: boolean }) => (
  <View aria-hidden importantForAccessibility="no-hide-descendants" style={isMirrored && styles.mirrored}>
    <SvgFromXml xml={DRAWING} fill="none" style={styles.drawing} />
  </View>
);

/**
 * Width and height repeat the `viewBox`, so one drawing unit is one layout unit and nothing is
 * stretched.
 */
const styles = StyleSheet.create({
  drawing: { width: 137, height: 171 },
  mirrored: { transform: [{ scaleX: -1 }] },
});
