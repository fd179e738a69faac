import { memo, useId } from 'react';
import Svg, { Mask, Path, Rect } from 'react-native-svg';
import { getIconStyle } from './createIcon';
import type { IconComponent, IconProps } from './types';

/** One drawing on a grid of 256 for both weights: the outline, and the solid form with its details cut out. */
export interface Drawing {
  /** Closed shapes: outlined, or filled. */
  readonly body?: string;
  /** Strokes, all of one width: cut out of the solid form. */
  readonly lines?: string;
  /** Strokes beside the body. */
  readonly outside?: string;
  /** Small shapes that are always solid. */
  readonly dots?: string;
}

const stroke = {
  fill: 'none',
  strokeWidth: 16,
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
  return (
    <>
      <Mask id={maskId} maskUnits="userSpaceOnUse" x={0} y={0} width={256} height={256}>
        <Rect width={256} height={256} fill="#fff" />
        {lines ? <Path d={lines} stroke="#000" {...stroke} /> : null}
        {dots ? <Path d={dots} fill="#000" /> : null}
      </Mask>
      {outside ? <Path d={outside} stroke={color} {...stroke} /> : null}
      <Path
        d={body}
        fill={color}
        stroke={color}
        strokeWidth={16}
        strokeLinejoin="round"
        mask={`url(#${maskId})`}
      />
    </>
  );
};

export const createProductIcon = ({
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
