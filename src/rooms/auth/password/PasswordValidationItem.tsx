/*
 * Draws one rule as an icon and a label, both chosen by isValid. It judges nothing itself: the
 * caller passes the verdict in.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';

interface PasswordValidationItemProps {
  readonly isValid: boolean;
  readonly label: string;
  readonly color?: string;
  readonly textStyle?: StyleProp<TextStyle>;
}

/**
 * Taken out once when the module loads, so the default of color below can use it.
 */
const { text, icon } = Tokens.color;

/** One rule of the policy: fulfilled or not yet. */
export const PasswordValidationItem = ({
  isValid,
  label,
  color = text.success.secondary,
  textStyle,
}: PasswordValidationItemProps) => {
  const Icon = isValid ? CheckIcon : XIcon;
  // To assistive technology the row is a checkbox that cannot be changed, so the state is not told
  // by icon and colour alone. The color prop counts only once the rule is fulfilled; textStyle
  // comes last and wins in both states.
  return (
    <View role="checkbox" aria-checked={isValid} aria-readonly aria-label={label} style={styles.row}>
      <Icon size={Tokens.size.icon.xs} color={isValid ? color : icon.neutral.primary} />
      <Body type="regular-2" style={[styles.label, isValid && [styles.valid, { color }], textStyle]}>
        {label}
      </Body>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: Tokens.spacing.sm },
  label: { flex: 1, ...Look.type.hint, color: text.neutral.primary },
  valid: { fontWeight: 'bold' },
});
