/*
 * Lays a label with optional icons on either side into RawButton, and covers it with moving dots
 * while loading. The look supplies one content colour for label, icons and dots. isLoading is read
 * without being taken out of the props, so RawButton receives it too and blocks presses. The row
 * is made invisible rather than removed, because its measured width is what holds the button's
 * size.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { LoadingDots } from '@/design-system/buttons/LoadingDots';
import type { IconComponent, IconProps } from '@/design-system/icons/types';
import type { ButtonLook, EarlierSize } from './buttonLooks';
import { type PressProps, RawButton } from './RawButton';
import { Button1, Button2, Button3 } from './typography';

export interface LabelProps extends PressProps {
  readonly children?: ReactNode;
  readonly size?: EarlierSize;
  readonly iconSize?: number;
  readonly IconLeft?: IconComponent;
  readonly IconRight?: IconComponent;
  readonly iconLeftWeight?: IconProps['weight'];
  readonly iconRightWeight?: IconProps['weight'];
  readonly textStyle?: StyleProp<TextStyle>;
}

/**
 * The size picks only the text style here; height and padding come from the caller through
 * buttonStyle.
 */
const LABELS = { big: Button1, medium: Button2, small: Button3 } as const;

/** While it loads, the label keeps its place and the button its size. */
export const TextButton = ({
  children,
  look,
  size = 'big',
  iconSize = 16,
  IconLeft,
  IconRight,
  iconLeftWeight = 'regular',
  iconRightWeight = 'regular',
  textStyle,
  accessibilityLabel = typeof children === 'string' ? children : '',
  ...pressProps
}: LabelProps & { readonly look: ButtonLook }) => {
  // Capitalised because JSX treats a lower-case name as a built-in element.
  const Label = LABELS[size];
  const color = look.contentColor;
  return (
    <RawButton {...pressProps} look={look} accessibilityLabel={accessibilityLabel}>
      <View style={[styles.row, pressProps.isLoading && styles.hidden]}>
        {IconLeft && <IconLeft size={iconSize} color={color} weight={iconLeftWeight} />}
        {children ? (
          <Label numberOfLines={1} selectable={false} color={color} style={[styles.label, textStyle]}>
            {children}
          </Label>
        ) : null}
        {IconRight && <IconRight size={iconSize} color={color} weight={iconRightWeight} />}
      </View>
      {pressProps.isLoading && (
        <View style={[styles.loader, { backgroundColor: look.backgroundColor }]}>
          <LoadingDots size={iconSize * 1.2} color={color} />
        </View>
      )}
    </RawButton>
  );
};

/**
 * The loader is positioned absolutely, so it adds nothing to the layout. It is painted in the
 * look's background, which means a background given through buttonStyle is covered while loading.
 * Its dots are 1.2 times the icon size: 16 gives 19.2.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  hidden: { opacity: 0 },
  label: { flexShrink: 1 },
  loader: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
