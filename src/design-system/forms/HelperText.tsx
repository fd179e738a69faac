/*
 * Shows a line of quiet help text with an info icon before it, unless the caller turns the icon
 * off.
 */
import { StyleSheet } from 'react-native';
import { InfoIcon } from '@/design-system/icons/general/InfoIcon';
import { HStack } from '@/design-system/layout/HStack';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';

interface HelperTextProps {
  readonly label?: string;
  readonly hasIcon?: boolean;
}

export const HelperText = ({ label, hasIcon = true }: HelperTextProps) => (
  <HStack alignItems="center">
    {hasIcon && <InfoIcon size={13} color={Tokens.color.icon.neutral.secondary} />}
    <Body type="regular-3" color={Tokens.color.text.neutral.secondary} style={styles.text}>
      {label}
    </Body>
  </HStack>
);

/**
 * Shrinking lets a long text wrap within the row. The start margin stays even without the icon.
 */
const styles = StyleSheet.create({ text: { flexShrink: 1, marginStart: Tokens.spacing.xs } });
