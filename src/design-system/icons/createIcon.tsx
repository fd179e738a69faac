import { type ComponentProps, memo } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import type { IconComponent, IconProps } from './types';

/** An icon keeps its size where room runs short. */
export const getIconStyle = (style: IconProps['style']): ComponentProps<typeof Svg>['style'] =>
  ({ ...StyleSheet.flatten(style), flexShrink: 0 }) as ComponentProps<typeof Svg>['style'];

/** From two outlines on a grid of 256. */
export const createIcon = (drawings: Readonly<Record<'regular' | 'fill', string>>): IconComponent =>
  memo(({ weight = 'regular', color = '#000', size = 24, style }: IconProps) => (
    <Svg viewBox="0 0 256 256" width={size} height={size} style={getIconStyle(style)} aria-hidden>
      <Path d={drawings[weight]} fill={color} />
    </Svg>
  ));
