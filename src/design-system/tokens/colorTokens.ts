/*
 * Assigns the steps of the colour scales to roles: grounds, borders, icons and texts, each by kind
 * and partly by state. Small builders take a scale and choose the same steps for every kind, with
 * other steps passed in where a kind departs from them. The fixed kinds are worked out once, when
 * the module loads. `client` is a function in each group instead, since its scale depends on a
 * colour known only at run time: call it with that colour to get the roles.
 */
import type { ColorInput } from '@/design-system/design/colorRules';
import { memo } from '@/helpers/memo';
import { type ColorScale, type ColorStep, Colors } from './colors';

const WHITE = '#FFFFFF';
/**
 * Shared by a field's border and the ground of a switch that is off, so a change here shows in
 * both.
 */
const FIELD_EDGE = '#8E8AA2';

const { neutral, brand, blue, green, yellow, red, concept_ai: ai, miscellaneous } = Colors;

/**
 * Steps at rest, hovered and pressed, in this order.
 */
type SolidSteps = readonly [ColorStep, ColorStep, ColorStep];

/**
 * The pale states use steps 100 to 300, and `active` looks the same as `pressed`. Only the solid
 * steps can be chosen: `brand` keeps 700, 800 and 950, while `warning` rests on 900 and goes to
 * 800 when hovered.
 */
const background = (scale: ColorScale, [rest, hover, pressed]: SolidSteps = [700, 800, 950]) => ({
  default: scale[100],
  hover: scale[200],
  pressed: scale[300],
  active: scale[300],
  solid: { default: scale[rest], hover: scale[hover], pressed: scale[pressed] },
});

const borderStates = (scale: ColorScale) => ({
  default: scale[400],
  hover: scale[500],
  pressed: scale[600],
  active: scale[600],
  solid: scale[950],
});

/**
 * The named ranks come on top of the states, and some meet: `tertiary` and `default` are both step
 * 400, `primary` and `solid` both 950.
 */
const border = (scale: ColorScale, secondary: ColorStep = 800) => ({
  primary: scale[950],
  secondary: scale[secondary],
  tertiary: scale[400],
  ...borderStates(scale),
});

/** What is drawn on a surface: texts and icons share their colours. */
const foreground = (scale: ColorScale, secondary: ColorStep = 800) => ({
  primary: scale[950],
  secondary: scale[secondary],
});

/**
 * One function serves both `icon` and `text`, as `foregrounds` is spread into each.
 */
const clientForeground = memo((color: ColorInput) => foreground(Colors.client(color)));

const foregrounds = {
  white: WHITE,
  disabled: neutral[700],
  neutral: foreground(neutral),
  brand: foreground(brand, 700),
  info: foreground(blue),
  success: foreground(green),
  warning: foreground(yellow),
  danger: foreground(red),
  ai: foreground(ai),
  client: clientForeground,
};

export const colorTokens = {
  background: {
    white: WHITE,
    disabled: neutral[100],
    base: {
      primary: miscellaneous[0],
      secondary: miscellaneous[50],
      tertiary: miscellaneous[100],
    },
    misc: { switch: { default_off: FIELD_EDGE, disabled: neutral[500] } },
    neutral: background(neutral, [800, 900, 950]),
    brand: background(brand),
    info: background(blue),
    success: background(green),
    warning: background(yellow, [900, 800, 950]),
    danger: background(red),
    ai: background(ai),
    client: memo((color: ColorInput) => background(Colors.client(color), [800, 900, 950])),
  },
  border: {
    white: WHITE,
    disabled: neutral[400],
    /** Where one types or chooses. Can be seen on white and on a page's ground. */
    field: FIELD_EDGE,
    base: borderStates(neutral),
    neutral: border(neutral, 900),
    brand: border(brand, 700),
    info: border(blue),
    success: border(green),
    warning: border(yellow),
    danger: border(red),
    ai: border(ai),
    client: memo((color: ColorInput) => {
      const scale = Colors.client(color);
      // Only the three ranks: unlike the other kinds, a client's border has no states and no
      // `solid`.
      return { primary: scale[950], secondary: scale[800], tertiary: scale[400] };
    }),
  },
  icon: { ...foregrounds, misc: { switch: { disabled: neutral[400] } } },
  text: { ...foregrounds, placeholder: neutral[600] },
} as const;
