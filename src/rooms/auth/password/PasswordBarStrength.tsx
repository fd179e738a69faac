/*
 * Rates a typed password and shows the result as a word and a bar in the same colour. The password
 * goes through getPasswordScore, the score through calculateLevel, and the level found gives both
 * the label and the colour. Nothing is kept between renders, so the rating follows the password
 * prop.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { PasswordPolicy } from '@/core/context/configuration/devices';
import { ProgressBar } from '@/design-system/controls/ProgressBar';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { PASSWORD_RULES } from './passwordRules';
import { calculateLevel, getPasswordScore, passwordStrengthLevels } from './passwordStrength';

interface PasswordBarStrengthProps {
  readonly password: string;
  readonly passwordPolicy: PasswordPolicy;
  readonly description?: string;
  readonly descriptionStyle?: StyleProp<TextStyle>;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * calculateLevel reads scores as parts of 100. A higher limit here could point past the last
 * level, and the component would then draw nothing.
 */
const HIGHEST_SCORE = 100;
/** The weakest password still shows where the bar begins. */
const LEAST_FILL = 10;

export const PasswordBarStrength = ({
  password,
  passwordPolicy,
  description,
  descriptionStyle,
  style,
}: PasswordBarStrengthProps) => {
  const t = useTranslate();
  const score = getPasswordScore({
    password,
    limit: HIGHEST_SCORE,
    passwordPolicy,
    variations: PASSWORD_RULES,
  });
  // The levels are built anew on each render, so their labels come in the language of that moment.
  const level = calculateLevel(score, passwordStrengthLevels());
  if (!level) return null;

  // A score of 0, as a password below the least length gets, falls back to LEAST_FILL; a score of
  // 13 is passed on as 13.
  return (
    <View style={style}>
      <Body type="regular-2" aria-live="polite" style={[styles.description, descriptionStyle]}>
        {description ?? t('global-user:login.passwordStrengthGroup.description')}
        <Body style={[styles.level, { color: level.labelColor }]}>{level.label}</Body>
      </Body>
      <ProgressBar progress={score || LEAST_FILL} color={level.labelColor} barSize={5} />
    </View>
  );
};

const styles = StyleSheet.create({
  description: { ...Look.type.hint, color: Tokens.color.text.neutral.primary },
  level: { fontWeight: 'bold' },
});
