/*
 * Presets a Chip as a neutral pill with a cross at its end. The caller's props are spread last, so
 * they win: a `containerStyle` from outside replaces the pill's padding and isn't merged with it.
 */
import { StyleSheet } from 'react-native';
import { XIcon } from '@/design-system/icons/general/XIcon';
import type { IconProps } from '@/design-system/icons/types';
import { Tokens } from '@/design-system/tokens/tokens';
import { Chip, type ChipProps } from './Chip';

/**
 * The colour comes after the spread, so it overrides one that the chip passes.
 */
const RemoveIcon = (iconProps: IconProps) => (
  <XIcon {...iconProps} color={Tokens.color.icon.neutral.primary} />
);

/** Something chosen, with a cross to take it away again. The whole chip takes the press. */
export const InputChip = (chipProps: ChipProps) => (
  <Chip
    variant="neutral"
    IconRight={RemoveIcon}
    iconRightStyle={styles.cross}
    containerStyle={styles.pill}
    {...chipProps}
  />
);

const styles = StyleSheet.create({
  pill: { paddingEnd: 6 },
  cross: {
    marginStart: Tokens.spacing.sm,
    padding: Tokens.spacing.xs,
    borderRadius: Tokens.radius.rounded,
    backgroundColor: Tokens.color.background.neutral.default,
  },
});
