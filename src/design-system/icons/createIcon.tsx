import { type ComponentProps, memo, useId } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type LibrarySvg from 'react-native-svg';
import type { IconComponent, IconProps } from './types';
import Svg, { Mask, Path, Rect } from './vector';

/** One drawing on a grid of 256 for both weights: the outline, and the solid form with its details cut out. */
interface Drawing {
  /** Closed shapes: outlined, or filled. */
  readonly body?: string;
  /** Strokes, all of one width: cut out of the solid form. */
  readonly lines?: string;
  /** Strokes beside the body. */
  readonly outside?: string;
  /** Small shapes that are always solid. */
  readonly dots?: string;
}

const STROKE_WIDTH = 16;

const stroke = {
  fill: 'none',
  strokeWidth: STROKE_WIDTH,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

const Outline = ({ body, lines, outside, dots, color }: Drawing & { readonly color: string }) => (
  <>
    <Path d={[body, lines, outside].join('')} stroke={color} {...stroke} />
    {dots ? <Path d={dots} fill={color} /> : null}
  </>
);

const Solid = ({ body, lines, outside, dots, color }: Drawing & { readonly color: string }) => {
  const maskId = `cut${useId().replace(/\W/g, '')}`;
  const hasDetails = Boolean(lines || dots);
  return (
    <>
      {hasDetails ? (
        <Mask id={maskId} maskUnits="userSpaceOnUse" x={0} y={0} width={256} height={256}>
          <Rect width={256} height={256} fill="#fff" />
          {lines ? <Path d={lines} stroke="#000" {...stroke} /> : null}
          {dots ? <Path d={dots} fill="#000" /> : null}
        </Mask>
      ) : null}
      {outside ? <Path d={outside} stroke={color} {...stroke} /> : null}
      <Path
        d={body}
        fill={color}
        stroke={color}
        strokeWidth={STROKE_WIDTH}
        strokeLinejoin="round"
        mask={hasDetails ? `url(#${maskId})` : undefined}
      />
    </>
  );
};

/** Suits our own drawings and those that take the phones' library as it is. */
type DrawingStyle = ViewStyle & ComponentProps<typeof LibrarySvg>['style'];

/** An icon keeps its size where room runs short. */
export const getIconStyle = (style: StyleProp<ViewStyle>): DrawingStyle =>
  ({ ...StyleSheet.flatten(style), flexShrink: 0 }) as DrawingStyle;

/** A drawing without a body looks the same in both weights. */
export const createIcon = ({
  hasOneForm = false,
  ...drawing
}: Drawing & { readonly hasOneForm?: boolean }): IconComponent =>
  memo(({ weight = 'regular', color = '#000', size = 24, style }: IconProps) => {
    const isSolid = weight === 'fill' && drawing.body && !hasOneForm;
    return (
      <Svg viewBox="0 0 256 256" width={size} height={size} style={getIconStyle(style)} aria-hidden>
        {isSolid ? <Solid {...drawing} color={color} /> : <Outline {...drawing} color={color} />}
      </Svg>
    );
  });
