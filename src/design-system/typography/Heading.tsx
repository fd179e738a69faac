/*
 * Draws a heading in one of two scales of six levels, and tells assistive technology its level.
 * The styles are built once at load and looked up by namespace and level joined, such as "Vedo2".
 */
import type { TextProps, TextStyle } from 'react-native';
import { BaseText } from './BaseText';
import { textStyle } from './textStyles';

type HeadingLevel = 1 | 2 | 3 | 4 | 5 | 6;
type HeadingNamespace = 'Ares' | 'Vedo';

/**
 * `Ares1` has size 42 and `Vedo1` 32. `Ares2` shares that 32 but is bold, not black, so the scales
 * differ in weight too.
 */
const headingStyles: Readonly<Record<`${HeadingNamespace}${HeadingLevel}`, TextStyle>> = {
  Ares1: textStyle('heading', 800, 'extrabold'),
  Ares2: textStyle('heading', 700, 'bold'),
  Ares3: textStyle('heading', 600, 'bold'),
  Ares4: textStyle('heading', 500, 'bold'),
  Ares5: textStyle('heading', 400, 'bold'),
  Ares6: textStyle('heading', 300, 'semibold'),
  Vedo1: textStyle('heading', 700, 'black'),
  Vedo2: textStyle('heading', 600, 'bold'),
  Vedo3: textStyle('heading', 500, 'bold'),
  Vedo4: textStyle('heading', 400, 'bold'),
  Vedo5: textStyle('heading', 300, 'semibold'),
  Vedo6: textStyle('heading', 200, 'semibold'),
};

interface HeadingProps extends TextProps {
  /** "Vedo" is the scale of the screens; "Ares" is one step larger at every level. */
  readonly namespace: HeadingNamespace;
  readonly level: HeadingLevel;
  readonly color?: string;
}

/**
 * The caller's props come after `role` and `aria-level` and can replace them; `style` comes last
 * and wins over `color`.
 */
export const Heading = ({ namespace, level, color, style, ...textProps }: HeadingProps) => (
  <BaseText
    role="heading"
    aria-level={level}
    {...textProps}
    style={[headingStyles[`${namespace}${level}`], color ? { color } : undefined, style]}
  />
);
