/*
 * Gives the web plain SVG elements under the same names that `vector.native.ts` exports, so that a
 * drawing can be written once for both. The shapes hand their props on unchanged. `Svg` does more,
 * since the browser wants CSS: it flattens the React Native style, renames some keys and writes a
 * transform list as a string.
 */
import type { CSSProperties, ReactNode, SVGProps } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

// The browser draws vectors itself. Taken from here instead of the phones' library, they cost the page nothing.

interface SvgProps {
  readonly viewBox: string;
  readonly width?: number | string;
  readonly height?: number | string;
  readonly style?: StyleProp<ViewStyle>;
  readonly 'aria-hidden'?: boolean;
  readonly 'aria-label'?: string;
  readonly children?: ReactNode;
}

/** Style names that the browser has under another name. Its own follow the direction of the text. */
const CSS_NAMES: Readonly<Record<string, string>> = {
  marginStart: 'marginInlineStart',
  marginEnd: 'marginInlineEnd',
  marginHorizontal: 'marginInline',
  marginVertical: 'marginBlock',
  start: 'insetInlineStart',
  end: 'insetInlineEnd',
};

/**
 * Keeps the order of the steps, on which the result depends: `[{ translateX: 4 }, { rotate:
 * '45deg' }]` becomes `translateX(4px) rotate(45deg)`. Lengths need a unit in CSS, while a scale
 * has none and an angle brings its own.
 */
const toCssTransform = (steps: readonly object[]): string =>
  steps
    .flatMap((step) => Object.entries(step))
    .map(([name, value]) => `${name}(${value}${name.startsWith('translate') ? 'px' : ''})`)
    .join(' ');

/**
 * Takes any array for a list of transforms, so no other style with an array as its value may come
 * through here.
 */
const toCss = (style: StyleProp<ViewStyle>): CSSProperties =>
  Object.fromEntries(
    Object.entries(StyleSheet.flatten(style) ?? {}).map(([name, value]) => [
      CSS_NAMES[name] ?? name,
      Array.isArray(value) ? toCssTransform(value) : value,
    ]),
  );

/**
 * `display` stands before the caller's style, which can therefore override it.
 */
const Svg = ({ style, ...svgProps }: SvgProps) => (
  <svg
    {...svgProps}
    role={svgProps['aria-label'] ? 'img' : undefined}
    style={{ display: 'block', ...toCss(style) }}
  />
);

export default Svg;

type Shape<Element> = (shapeProps: SVGProps<Element>) => ReactNode;

export const Path: Shape<SVGPathElement> = (shapeProps) => <path {...shapeProps} />;
export const Rect: Shape<SVGRectElement> = (shapeProps) => <rect {...shapeProps} />;
export const Circle: Shape<SVGCircleElement> = (shapeProps) => <circle {...shapeProps} />;
export const Mask: Shape<SVGMaskElement> = (shapeProps) => <mask {...shapeProps} />;
