/*
 * Draws a tinted box with an icon in a square beside a title and a description. MessageBox is
 * memoised, so it is skipped while its props are shallowly equal; a style object or title function
 * made anew on each render undoes that. ErrorBox is the same box with red defaults and a coloured
 * edge at its start.
 */
import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { LockKeyIcon } from '@/design-system/icons/general/LockKeyIcon';
import type { IconComponent, IconProps } from '@/design-system/icons/types';
import { Tokens } from '@/design-system/tokens/tokens';

interface MessageBoxProps {
  readonly title?: string;
  /**
   * Gets the basic title style without titleStyle, and is called even when there is no title. If
   * it returns null or undefined, the usual title is drawn in its place.
   */
  readonly renderCustomTitle?: (title: string | undefined, titleStyle: TextStyle) => ReactNode;
  readonly titleStyle?: StyleProp<TextStyle>;
  readonly description?: string;
  readonly descriptionStyle?: StyleProp<TextStyle>;
  /** Null: no icon. */
  readonly Icon?: IconComponent | null;
  readonly bgColor?: string;
  readonly iconColor?: string;
  readonly iconBgColor?: string;
  readonly iconWeight?: IconProps['weight'];
  readonly style?: StyleProp<ViewStyle>;
  readonly headerWrapperStyle?: StyleProp<ViewStyle>;
  readonly iconWrapperStyle?: StyleProp<ViewStyle>;
  readonly iconStyle?: StyleProp<ViewStyle>;
}

/** Says why something can't be done, and what to do first. */
export const MessageBox = memo(
  ({
    title,
    renderCustomTitle,
    titleStyle,
    description,
    descriptionStyle,
    Icon = LockKeyIcon,
    bgColor = palette.tavolenYellow100,
    iconColor = palette.tavolenYellow500,
    iconBgColor = palette.altTavolenYellow,
    iconWeight,
    style,
    headerWrapperStyle,
    iconWrapperStyle,
    iconStyle,
  }: MessageBoxProps) => (
    <View style={[styles.box, { backgroundColor: bgColor }, style]}>
      <View style={[styles.header, headerWrapperStyle]}>
        {Icon && (
          <View style={[styles.iconBox, { backgroundColor: iconBgColor }, iconWrapperStyle]}>
            <Icon color={iconColor} weight={iconWeight} style={iconStyle} />
          </View>
        )}
        <View style={styles.texts}>
          {renderCustomTitle?.(title, styles.title) ??
            (title ? <Text style={[styles.title, titleStyle]}>{title}</Text> : null)}
          {description ? <Text style={[styles.description, descriptionStyle]}>{description}</Text> : null}
        </View>
      </View>
    </View>
  ),
);

const ERROR = '#C21A4C';
const ERROR_TINT = '#F9E8ED';

/**
 * The order of the props sets who wins. Both tints stand before the spread, so a caller may
 * replace them; iconColor stands after it and is fixed, which is why the type leaves it out. A
 * bgColor passed as undefined also replaces the tint, and MessageBox then falls back to its
 * yellow.
 */
export const ErrorBox = ({ style, ...boxProps }: Omit<MessageBoxProps, 'iconColor'>) => (
  <MessageBox
    bgColor={ERROR_TINT}
    iconBgColor={ERROR_TINT}
    {...boxProps}
    iconColor={ERROR}
    style={[styles.errorEdge, style]}
  />
);

/**
 * The box has flex 1 and so fills its parent along the main axis; a caller that wants it as high
 * as its text overrides this through style.
 */
const styles = StyleSheet.create({
  box: { flex: 1, padding: 12, borderRadius: 5, overflow: 'hidden' },
  header: { flexDirection: 'row', alignItems: 'center' },
  iconBox: {
    width: 38,
    height: 38,
    marginEnd: 8,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flexShrink: 1 },
  title: {
    flexShrink: 1,
    fontFamily: Tokens.font.family.inter,
    fontSize: 14,
    lineHeight: 19,
    fontWeight: '700',
    color: palette.darkGrey500,
  },
  description: { marginTop: 8, fontFamily: Tokens.font.family.inter, fontSize: 13.5 },
  errorEdge: { borderStartWidth: 5, borderStartColor: ERROR },
});
