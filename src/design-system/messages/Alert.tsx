/*
 * Draws a bordered row of full width: a filled icon, a gap, then the label. Two lookups decide its
 * looks and nothing is kept between renders: the type picks icon and colours from typeLooks, the
 * size picks padding, corners, icon size and lettering from SIZES.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Spacer } from '@/design-system/layout/Spacer';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { typeLooks } from './typeLooks';

interface AlertProps {
  readonly type: keyof typeof typeLooks;
  readonly size: 'small' | 'medium';
  /**
   * A string is set in the lettering and colour of the notice and takes the width that is left.
   * Anything else is drawn as it is, so it has to bring its own style.
   */
  readonly label: ReactNode;
  readonly containerStyle?: StyleProp<ViewStyle>;
}

const SIZES = {
  small: {
    padding: Tokens.spacing.md,
    borderRadius: Tokens.radius.sm,
    icon: Tokens.size.icon.md,
    text: 'medium-3',
  },
  medium: {
    padding: Tokens.spacing.lg,
    borderRadius: Tokens.radius.md,
    icon: Tokens.size.icon.lg,
    text: 'medium-2',
  },
} as const;

/** A notice that stays on the page. */
export const Alert = ({ type, size, label, containerStyle }: AlertProps) => {
  const { Icon, iconColor, textColor, backgroundColor, borderColor } = typeLooks[type];
  const { padding, borderRadius, icon, text } = SIZES[size];
  // The caller's style comes last and so wins over the looked-up padding and colours.
  return (
    <View style={[styles.alert, { padding, borderRadius, backgroundColor, borderColor }, containerStyle]}>
      <Icon size={icon} weight="fill" color={iconColor} />
      <Spacer size="md" horizontal />
      {typeof label === 'string' ? (
        <Body type={text} color={textColor} style={styles.label}>
          {label}
        </Body>
      ) : (
        label
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  alert: { width: '100%', flexDirection: 'row', alignItems: 'center', borderWidth: 1 },
  label: { flex: 1 },
});
