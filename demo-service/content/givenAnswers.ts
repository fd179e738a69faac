/*
 * Derives answers from a question's own definition, so that made-up attempts stay in step with the
 * authored lessons. Both exported functions return results in the form that a progress record
 * stores.
 */
import type { AnswerResult } from '../../src/core/model/records/progress';
import { Text } from './authored';
import type { Question } from './lessons/questions';

type Gap = NonNullable<NonNullable<Question['gapFill']>['gaps']>[number];

/**
 * Authored texts are reduced to their English wording; null and undefined become an empty text.
 */
const inEnglish = (text: unknown): string => (text instanceof Text ? text.en : String(text ?? ''));

const getRightGap = ({ type, choices, freeNumber, freeText }: Gap): AnswerResult => {
  if (type === 'free-number') return { type: 'number', value: freeNumber?.value ?? 0 };
  if (type === 'free-text') return { type: 'text', value: inEnglish(freeText?.acceptedAnswers?.[0]?.value) };
  // The first good choice counts; without one the value is 0.
  return { type: 'choice-ref', value: choices?.find(({ good }) => good)?.value ?? 0 };
};

const toChoices = (values: readonly number[]): readonly AnswerResult[] =>
  values.map((value) => ({ type: 'choice-ref', value }));

/** What somebody answers who knows it. */
export const getRightResults = ({ type, choices = [], gapFill }: Question): readonly AnswerResult[] => {
  if (type === 'gap-fill') return (gapFill?.gaps ?? []).map(getRightGap);
  // For an ordering question the authored order is the solution.
  if (type === 'order') return toChoices(choices.map(({ value }) => value));
  return toChoices(choices.filter(({ good }) => good).map(({ value }) => value));
};

/**
 * One wrong choice is enough. Where no choice is wrong, or there are none, -1 stands in.
 */
export const getWrongResults = ({ choices = [] }: Question): readonly AnswerResult[] =>
  toChoices([choices.find(({ good }) => !good)?.value ?? -1]);
