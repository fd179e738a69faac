/*
 * Shows the state of a field's check as a glyph and a text in the same colour. The type alone
 * decides both: it looks up the colour and picks a spinner, a warning or a check mark.
 */
import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { WarningIcon } from '@/design-system/icons/general/WarningIcon';
import { HStack } from '@/design-system/layout/HStack';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';

export type ValidationMessageType = 'error' | 'success' | 'loading';

interface ValidationMessageProps {
  readonly type: ValidationMessageType;
  readonly label?: string;
}

/**
 * The Record makes the compiler ask for a colour when a type is added.
 */
const COLORS: Readonly<Record<ValidationMessageType, string>> = {
  error: Tokens.color.text.danger.secondary,
  success: Tokens.color.text.success.secondary,
  loading: Tokens.color.text.neutral.secondary,
};

/**
 * Spinner and icons share it, so the text doesn't shift when 'loading' turns into a result.
 */
const GLYPH_SIZE = 13;

const Glyph = ({ type }: { readonly type: ValidationMessageType }) => {
  const color = COLORS[type];
  if (type === 'loading') {
    return (
      // The text beside it says what is going on.
      <View aria-hidden>
        <ActivityIndicator size={GLYPH_SIZE} color={color} />
      </View>
    );
  }
  // 'loading' has returned above, so what isn't 'error' here is 'success'. A further type would
  // get the check mark too, unless it has its own branch.
  const Icon = type === 'error' ? WarningIcon : CheckCircleIcon;
  return <Icon size={GLYPH_SIZE} color={color} />;
};

/** What checking a field has found. A screen reader says it when it appears. */
export const ValidationMessage = ({ type, label }: ValidationMessageProps) => (
  <HStack alignItems="center">
    <Glyph type={type} />
    <Body type="regular-3" color={COLORS[type]} style={styles.text} aria-live="polite">
      {label}
    </Body>
  </HStack>
);

/**
 * Lets a long message wrap beside the glyph instead of running out of the row.
 */
const styles = StyleSheet.create({ text: { flexShrink: 1, marginStart: Tokens.spacing.xs } });
