/*
 * Pins down the password checks, the score with its level, the limiting of numbers and the check
 * of e-mail addresses, mostly as tables of input and expected result.
 */
import { DEFAULT_PASSWORD_POLICY } from '@/core/context/configuration/devices';
import { isValidEmail } from '@/helpers/isValidEmail';
import { isValidPassword, PASSWORD_RULES } from './passwordRules';
import { calculateLevel, getPasswordScore, limitValue } from './passwordStrength';

// A password that passes has errorTypes undefined, not an empty list. The accented letter counts
// as a second kind, and the outer spaces of ' abcde1 ' count towards the length.
it.each([
  [undefined, ['empty']],
  ['   ', ['empty']],
  ['aaaaaaaa', ['min-variation-number']],
  ['aB1', ['min-value']],
  ['abc', ['min-value', 'min-variation-number']],
  ['abcdefg1', undefined],
  ['éabcdefg', undefined],
  [' abcde1 ', undefined],
])('the password %p breaks %p', (password, errorTypes) => {
  expect(isValidPassword(password, DEFAULT_PASSWORD_POLICY).errorTypes).toEqual(errorTypes);
});

// 'aB1$aB1' has seven characters, one too few, and scores 0 despite its four kinds. 'aaaaaaaa'
// gets 5 + 5/2 + ... + 5/8, about 13.6, cut to 13.
it.each([
  ['', 0, 1],
  ['aB1$aB1', 0, 1],
  ['aaaaaaaa', 13, 2],
  ['abcdefgh', 40, 4],
  ['abcdeFG1', 60, 5],
  ['abcdefghijklmnop', 80, 7],
  ['aB1$efghijklmnopqrstu', 100, 9],
])('the password %p scores %i, level %i', (password, score, level) => {
  const result = getPasswordScore({
    password,
    limit: 100,
    passwordPolicy: DEFAULT_PASSWORD_POLICY,
    variations: PASSWORD_RULES,
  });
  expect(result).toBe(score);
  // The levels are the numbers 1 to 9, so the result is the index plus one.
  expect(calculateLevel(result, [1, 2, 3, 4, 5, 6, 7, 8, 9])).toBe(level);
});

it('limits what is no number to the least value', () => {
  expect(limitValue({ value: Number.NaN, minValue: 2, maxValue: 9 })).toBe(2);
  expect(limitValue({ value: 12.9, minValue: 2, maxValue: 20 })).toBe(12);
});

it.each([
  ['alex@example.org', true],
  ["o'neil+news@mail.example.co.uk", true],
  ['jürgen@müller.de', true],
  ['alex@example', false],
  ['alex@@example.org', false],
  ['alex @example.org', false],
  ['.alex@example.org', false],
  ['alex@-example.org', false],
  ['alex@example..org', false],
  ['', false],
])('%p is an e-mail address: %p', (text, isValid) => {
  expect(isValidEmail(text)).toBe(isValid);
});
