/*
 * Turns a password into a score and a score into a level with label and colour. getPasswordScore
 * adds up points and holds them between 0 and the limit; calculateLevel then spreads 0 to 100 over
 * whatever list of levels it is given.
 */
import type { PasswordPolicy } from '@/core/context/configuration/devices';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { translate } from '@/i18n/translator';
import { countVariations } from './passwordRules';

interface PasswordStrengthLevel {
  readonly label: string;
  readonly labelColor: string;
  readonly activeBarColor: string;
}

const { danger, warning, success } = Tokens.color.text;
/**
 * The length of this list sets the number of levels, and each entry needs a text with its number,
 * from level1 to level9.
 */
const LEVEL_COLORS = [danger, danger, danger, warning, warning, warning, success, success, success];

/** From the weakest to the strongest, in the present language. */
export const passwordStrengthLevels = (): readonly PasswordStrengthLevel[] =>
  LEVEL_COLORS.map(({ secondary }, index) => ({
    label: translate(`global-user:login.passwordStrength.level${index + 1}`),
    labelColor: secondary,
    activeBarColor: Look.color.surface,
  }));

interface Limits {
  readonly value: number;
  readonly minValue: number;
  readonly maxValue: number;
}

/**
 * NaN counts as 0 before the limits apply. The upper limit is applied last and wins if the two
 * cross.
 */
export const limitValue = ({ value, minValue, maxValue }: Limits): number =>
  Math.min(Math.max(Number.isNaN(value) ? 0 : Math.trunc(value), minValue), maxValue);

interface ScoreInput {
  readonly password: string | null | undefined;
  readonly limit: number;
  readonly passwordPolicy: PasswordPolicy;
  readonly variations?: Readonly<Record<string, RegExp>>;
}

const CHARACTER_SCORE = 5;
const VARIATION_SCORE = 10;

/** Grows with the length, less with characters that come again, and with the kinds of characters. */
export const getPasswordScore = ({
  password,
  limit,
  passwordPolicy,
  variations = {},
}: ScoreInput): number => {
  if (!password?.trim() || password.length < passwordPolicy.minPasswordLength) return 0;

  const seen = new Map<string, number>();
  let score = 0;
  for (const character of password.split('')) {
    const times = (seen.get(character) ?? 0) + 1;
    seen.set(character, times);
    // The second 'a' brings 2.5 and the third about 1.67, so repeating adds ever less.
    score += CHARACTER_SCORE / times;
  }
  // The first kind earns nothing extra: 'abcdeFG1' gets 40 + 10 * (3 - 1) = 60. Without variations
  // this takes 10 away, which is why the result is also limited from below.
  score += VARIATION_SCORE * (countVariations(password, Object.values(variations)) - 1);
  return limitValue({ value: score, minValue: 0, maxValue: limit });
};

/**
 * With nine levels a score of 60 gives floor(8 * 60 / 100) = 4, the fifth level. Only 100 reaches
 * the last one; an empty list gives undefined.
 */
export const calculateLevel = <Level>(score: number, levels: readonly Level[]): Level | undefined =>
  levels[Math.floor(((levels.length - 1) * score) / 100)];
