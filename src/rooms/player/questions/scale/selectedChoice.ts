import { buildAnswerResult } from '@/core/model/answers/questionAnswers';
import type { AnswerResult } from '@/core/model/records/progress';
import type { QuizzQuestion } from '@/core/model/records/questions';
import type { QuestionComponentProps } from '../questionProps';

/** Where the slider stands: at the first choice as long as there is no answer that the question knows. */
export const getSliderQuestionSelectedChoiceIndex = (
  { choices = [] }: QuizzQuestion,
  answerResults: readonly AnswerResult[],
): number =>
  Math.max(
    0,
    choices.findIndex(({ value }) => value === answerResults[0]?.value),
  );

/**
 * Takes the level at which the slider is let go. That is an answer also where the slider stood there from the start:
 * the lowest level can be chosen like any other.
 */
export const selectLevel = (
  { question, answerResults, onAnswerResultsChange }: QuestionComponentProps,
  index: number,
): void => {
  const value = question.choices?.[index]?.value;
  if (value !== undefined && value !== answerResults[0]?.value)
    onAnswerResultsChange([buildAnswerResult({ question, value })]);
};
