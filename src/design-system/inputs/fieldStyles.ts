import { Platform, StyleSheet, type TextStyle } from 'react-native';
import { type ControlSize, Tokens } from '@/design-system/tokens/tokens';

const { background, border, text } = Tokens.color;
const { size: fontSize, family, weight, getLineHeight } = Tokens.font;

interface FieldSize {
  readonly height: number;
  /** Height in a large font. */
  readonly largeFontHeight: number;
  readonly fontSize: number;
  readonly icon: number;
  readonly clearButton: number;
}

export const FIELD_SIZES: Readonly<Record<ControlSize, FieldSize>> = {
  large: {
    height: 44,
    largeFontHeight: 72,
    fontSize: fontSize[300],
    icon: Tokens.size.icon.lg,
    clearButton: 36,
  },
  medium: {
    height: 38,
    largeFontHeight: 65,
    fontSize: fontSize[200],
    icon: Tokens.size.icon.md,
    clearButton: 32,
  },
  small: {
    height: 32,
    largeFontHeight: 55,
    fontSize: fontSize[100],
    icon: Tokens.size.icon.sm,
    clearButton: 24,
  },
};

/** The browsers of iPhones enlarge the page, and leave it so, where somebody writes in smaller letters. */
const SMALLEST_TYPE = globalThis.CSS?.supports?.('-webkit-touch-callout', 'none') ? fontSize[300] : 0;

/** Type of the text that a user writes, in a size of the table. */
export const getFieldTextStyle = (size: ControlSize) => {
  const type = Math.max(FIELD_SIZES[size].fontSize, SMALLEST_TYPE);
  return { fontSize: type, lineHeight: getLineHeight(type).label };
};

/** For text fields whose frame shows the focus by itself. */
export const withoutOutline: TextStyle =
  Platform.OS === 'web' ? ({ outlineStyle: 'none' } as unknown as TextStyle) : {};

/** The looks that every field shares, in the order in which they win over each other. */
export const fieldStyles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    borderWidth: 1,
    borderColor: border.field,
    borderRadius: Tokens.radius.sm,
    backgroundColor: background.white,
  },
  focused: { borderColor: border.neutral.secondary },
  success: { borderColor: border.success.secondary },
  error: { borderColor: border.danger.secondary },
  disabled: { backgroundColor: background.disabled },
  ring: {
    position: 'absolute',
    top: -4,
    right: -4,
    bottom: -4,
    left: -4,
    borderWidth: 2,
    borderColor: border.neutral.tertiary,
    borderRadius: 11,
    pointerEvents: 'none',
  },
  text: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    margin: 0,
    color: text.neutral.primary,
    fontFamily: family.inter,
    fontWeight: weight.regular,
    ...withoutOutline,
  },
});
