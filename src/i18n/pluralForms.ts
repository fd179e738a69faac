type PluralForm = 'few' | 'many' | 'single';
type Rule = (count: number) => PluralForm | undefined;

const isWithin = (value: number, from: number, to: number): boolean => value >= from && value <= to;

const endsInTwoToFour = (count: number): boolean =>
  isWithin(count % 10, 2, 4) && !isWithin(count % 100, 12, 14);

/** Twenty-one counts like one. */
const likeRussian: Rule = (count) => {
  if (count % 10 === 1 && count % 100 !== 11) return 'single';
  return endsInTwoToFour(count) ? 'few' : undefined;
};

/**
 * Languages whose nouns change again after the plural's usual form. A text has a key of its own for each form that
 * differs. The phones' engine doesn't know these rules, so they stand here.
 */
const RULES: Readonly<Record<string, Rule>> = {
  pl: (count) => (endsInTwoToFour(count) ? 'few' : undefined),
  ru: likeRussian,
  uk: likeRussian,
  sk: (count) => (isWithin(count, 2, 4) ? 'few' : undefined),
  // "20 de capsule".
  ro: (count) => (count !== 0 && !isWithin(count % 100, 1, 19) ? 'many' : undefined),
  ar: (count) => (count === 2 || isWithin(count % 100, 3, 10) ? 'few' : 'many'),
};

/** The form of a plural that the language has beside its usual one, if this number asks for it. */
export const getSpecialPlural = (code: string, count: number): PluralForm | undefined =>
  Object.hasOwn(RULES, code) ? RULES[code]?.(count) : undefined;
