/*
 * Puts a line of advice on choosing a password above the rules and strength bar of the
 * organisation's policy.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HelperText } from '@/design-system/forms/HelperText';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import OrganisationPasswordStrength from './PasswordStrengthAndPolicy';

interface PasswordStrengthMobileProps {
  readonly password: string;
  readonly style?: StyleProp<ViewStyle>;
}

export const PasswordStrengthMobile = ({ password, style }: PasswordStrengthMobileProps) => {
  const t = useTranslate();
  // The caller's style comes last and can override the gap of the column.
  return (
    <View style={[styles.column, style]}>
      <HelperText label={t('global-user:login.passwordChooseInfo')} />
      <OrganisationPasswordStrength password={password} />
    </View>
  );
};

const styles = StyleSheet.create({
  column: { gap: Tokens.spacing.md },
});
