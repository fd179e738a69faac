/*
 * Works out which answers are selected after a press, without changing the list it was given.
 */
import { buildAnswerResult } from '@/core/model/answers/questionAnswers';
import type { AnswerResult } from '@/core/model/records/progress';
import type { Choice, QuizzQuestion } from '@/core/model/records/questions';

type Results = readonly AnswerResult[];

/**
 * Choices are compared by value, so two in one question must not share it.
 */
export const isChoiceSelected = (results: Results, choice: Choice): boolean =>
  results.some(({ value }) => value === choice.value);

/** Several choices: a press adds or takes away. One choice: the newest counts. */
export const selectChoice = (question: QuizzQuestion, results: Results, choice: Choice): Results => {
  const result = buildAnswerResult({ question, value: choice.value });
  // Pressing the chosen one again keeps it: a single choice can't be emptied.
  if (question.type !== 'multiple') return [result];
  return isChoiceSelected(results, choice)
    ? results.filter(({ value }) => value !== choice.value)
    : [...results, result];
};
