/*
 * Vector drawings for the battle scene, coloured by the caller. They share a grid of 256 by 256,
 * so the same size makes them fit over each other, and their middle at 128 is the point around
 * which they are turned and scaled.
 */
import Svg, { Path } from '@/design-system/icons/vector';

/** The organisation's colour and two tints of it, one dark and one light. */
export interface SceneColors {
  readonly main: string;
  readonly dark: string;
  readonly light: string;
}

/**
 * The size is the side of the square on screen. Strokes scale with it: a width of 8 is drawn as 4
 * at size 128.
 */
interface DrawingProps {
  readonly size: number;
  readonly colors: SceneColors;
}

/**
 * Spread before a path's own strokeWidth, because the later prop wins: the groove of the sword
 * gets 5 and not 8.
 */
const outline = { strokeWidth: 8, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** Points upwards, and turns around the middle of its square. */
export const Sword = ({ size, colors: { main, dark, light } }: DrawingProps) => (
  <Svg viewBox="0 0 256 256" width={size} height={size} aria-hidden>
    <Path d="M128 10L146 40V172H110V40Z" fill={light} stroke={dark} {...outline} />
    <Path d="M128 48V160" fill="none" stroke={dark} {...outline} strokeWidth={5} />
    <Path d="M84 172H172V190H84Z" fill={main} stroke={dark} {...outline} />
    <Path d="M118 190H138V230H118Z" fill={main} stroke={dark} {...outline} />
    <Path d="M128 226a10 10 0 1 0 0.1 0Z" fill={light} stroke={dark} {...outline} />
  </Svg>
);

/**
 * Two shapes on top of each other: the dark one shows as a rim around the smaller one, which has
 * the main colour and a thin light edge.
 */
export const Shield = ({ size, colors: { main, dark, light } }: DrawingProps) => (
  <Svg viewBox="0 0 256 256" width={size} height={size} aria-hidden>
    <Path
      d="M128 16C160 40 192 48 224 48V124C224 184 180 222 128 242C76 222 32 184 32 124V48C64 48 96 40 128 16Z"
      fill={dark}
      stroke={dark}
      {...outline}
    />
    <Path
      d="M128 42C154 60 178 67 202 69V124C202 170 168 200 128 217C88 200 54 170 54 124V69C78 67 102 60 128 42Z"
      fill={main}
      stroke={light}
      {...outline}
      strokeWidth={5}
    />
  </Svg>
);

/** Lines that fly apart where two swords meet. */
export const Spark = ({ size, colors: { dark } }: DrawingProps) => (
  <Svg viewBox="0 0 256 256" width={size} height={size} aria-hidden>
    <Path
      d="M128 24V72M128 184V232M24 128H72M184 128H232M54 54L88 88M168 168L202 202M202 54L168 88M88 168L54 202"
      fill="none"
      stroke={dark}
      {...outline}
      strokeWidth={12}
    />
  </Svg>
);
