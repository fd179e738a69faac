/*
 * Decides whether a password meets a policy and names the rules it breaks. The patterns in
 * PASSWORD_RULES are counted here for the check and are also handed to the score.
 */
import type { PasswordPolicy } from '@/core/context/configuration/devices';

/** The kinds of characters that a password can mix. Accented letters count as special characters. */
export const PASSWORD_RULES = {
  uppercase: /[A-Z]/,
  lowercase: /[a-z]/,
  digits: /[0-9]/,
  specialCharacter: /[^A-Za-z0-9\s]/,
} as const;

export const PASSWORD_STATUS = { GOOD: 'good', ERROR: 'error' } as const;

type PasswordError = 'empty' | 'min-value' | 'min-variation-number';

interface PasswordCheck {
  readonly status: (typeof PASSWORD_STATUS)[keyof typeof PASSWORD_STATUS];
  readonly errorTypes?: readonly PasswordError[];
}

/**
 * Counts kinds, not characters: 'abc1' gives 2. The patterns must stay without the g flag, since
 * test would then remember its position between calls.
 */
export const countVariations = (password: string, variations: readonly RegExp[]): number =>
  variations.filter((variation) => variation.test(password)).length;

export const isValidPassword = (
  password: string | null | undefined,
  { minPasswordLength, minVariationNumber }: PasswordPolicy,
): PasswordCheck => {
  // Blank input ends here, so 'empty' never comes together with another error.
  if (!password?.trim()) return { status: PASSWORD_STATUS.ERROR, errorTypes: ['empty'] };

  const errorTypes: PasswordError[] = [];
  // The length is taken untrimmed, so spaces at the ends count.
  if (password.length < minPasswordLength) errorTypes.push('min-value');
  if (countVariations(password, Object.values(PASSWORD_RULES)) < minVariationNumber)
    errorTypes.push('min-variation-number');
  return errorTypes.length ? { status: PASSWORD_STATUS.ERROR, errorTypes } : { status: PASSWORD_STATUS.GOOD };
};
