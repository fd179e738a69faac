/*
 * Shows how a password stands against a policy: a ticked list of two rules, and below it the
 * strength bar. PasswordPolicyRules draws the list alone, PasswordStrengthAndPolicy adds title and
 * bar, and the default export fills in the policy from usePasswordPolicy. Password and policy go
 * to both list and bar, so the two judge by the same least length.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import type { PasswordPolicy } from '@/core/context/configuration/devices';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { PasswordBarStrength } from './PasswordBarStrength';
import { PasswordValidationItem } from './PasswordValidationItem';
import { usePasswordPolicy } from './passwordPolicy';
import { isValidPassword } from './passwordRules';

interface PasswordRulesProps {
  readonly password: string;
  readonly passwordPolicy: PasswordPolicy;
  readonly color?: string;
  readonly textStyle?: StyleProp<TextStyle>;
}

/** The two rules of the policy, ticked as the password is typed. */
export const PasswordPolicyRules = ({ password, passwordPolicy, ...itemProps }: PasswordRulesProps) => {
  const t = useTranslate();
  const { minPasswordLength, minVariationNumber } = passwordPolicy;
  // A password that passes carries no errorTypes, hence the empty list as default.
  const { errorTypes = [] } = isValidPassword(password, passwordPolicy);
  // For a blank password isValidPassword reports 'empty' and nothing else. Without this check
  // neither of the other errors would be found and both rules would look fulfilled.
  const isEmpty = errorTypes.includes('empty');
  return (
    <View style={styles.rules}>
      <PasswordValidationItem
        {...itemProps}
        isValid={!isEmpty && !errorTypes.includes('min-value')}
        label={t('global-user:login.passwordStrengthGroup.ruleOne', { minLength: minPasswordLength })}
      />
      <PasswordValidationItem
        {...itemProps}
        isValid={!isEmpty && !errorTypes.includes('min-variation-number')}
        label={t('global-user:login.passwordStrengthGroup.variationsRule', { minVariationNumber })}
      />
    </View>
  );
};

interface PasswordStrengthAndPolicyProps extends PasswordRulesProps {
  readonly title?: string;
}

export const PasswordStrengthAndPolicy = ({ title, ...rulesProps }: PasswordStrengthAndPolicyProps) => {
  const t = useTranslate();
  // Only these two reach the bar; color and textStyle are for the rules alone.
  const { password, passwordPolicy } = rulesProps;
  return (
    <View>
      <Body type="regular-2" style={styles.title}>
        {title ?? t('global-user:login.passwordStrengthGroup.title')}
      </Body>
      <PasswordPolicyRules {...rulesProps} />
      <PasswordBarStrength password={password} passwordPolicy={passwordPolicy} style={styles.bar} />
    </View>
  );
};

type OrganisationProps = Omit<PasswordStrengthAndPolicyProps, 'passwordPolicy'>;

/** Against what the organisation asks. */
export default function OrganisationPasswordStrength(props: OrganisationProps) {
  // The policy stands after the spread, so it wins over one that slips in with the props.
  return <PasswordStrengthAndPolicy {...props} passwordPolicy={usePasswordPolicy()} />;
}

/**
 * In title the colour must follow the spread of the hint type, or a colour in that type would
 * replace it.
 */
const styles = StyleSheet.create({
  title: {
    marginBottom: Tokens.spacing.sm,
    ...Look.type.hint,
    color: Tokens.color.text.neutral.primary,
  },
  rules: { gap: Tokens.spacing.xs },
  bar: { marginTop: Tokens.spacing.md },
});
