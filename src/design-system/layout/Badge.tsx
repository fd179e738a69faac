/*
 * Lays a small rounded label over the top end corner of whatever it is given as children. Numbers
 * are capped so that the badge stays narrow; strings are shown as they are.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Tokens } from '@/design-system/tokens/tokens';
import { Label } from '@/design-system/typography/Label';
import { ZStack } from './ZStack';

interface BadgeProps {
  /**
   * Zero is shown like any other number, so an owner that wants no badge for it has to leave the
   * badge out.
   */
  readonly content: number | string;
  readonly color?: string;
  readonly textColor?: string;
  /** What the badge sits on. */
  readonly children?: ReactNode;
}

/**
 * The last number written in full: 99 stays "99", 100 becomes "99+". The string "100" is not
 * capped.
 */
const HIGHEST_COUNT = 99;

export const Badge = ({
  content,
  color = Tokens.color.background.neutral.solid.default,
  textColor = Tokens.color.text.white,
  children,
}: BadgeProps) => (
  <ZStack>
    {children}
    <View style={[styles.badge, { backgroundColor: color }]}>
      <Label type="regular-3" color={textColor} style={styles.text}>
        {typeof content === 'number' && content > HIGHEST_COUNT ? `${HIGHEST_COUNT}+` : content}
      </Label>
    </View>
  </ZStack>
);

const styles = StyleSheet.create({
  badge: {
    top: -10,
    end: -10,
    minWidth: 20,
    padding: Tokens.spacing.xs,
    borderRadius: Tokens.radius.rounded,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { lineHeight: Tokens.font.size[100] },
});
