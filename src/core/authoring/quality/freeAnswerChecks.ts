/*
 * Judges questions answered with a number or with free text. Where any answer is right, a missing
 * solution or a range that is too wide is excused, but the length of the label is still judged.
 * The neutral test comes from the question being a survey or from the flag for the whole quiz.
 */
import type { AuthoredFreeNumber, AuthoredFreeText, AuthoredQuestion } from '../records';
import { checkQuestion, type QuestionPlace } from './questionLines';
import { error, judgeText, needs, type QualityCheck, warning } from './reportLines';

export const FREE_NUMBER_QUALITY_CHECKS = { LABEL_MAX_LENGTH: 60 } as const;

interface Scoring {
  readonly question: AuthoredQuestion;
  readonly isNeutralQuiz?: boolean;
}
type NumberArgument = QuestionPlace & { readonly freeNumber?: AuthoredFreeNumber };

/** Any answer is right. */
const isNeutral = ({ question, isNeutralQuiz }: Scoring): boolean =>
  Boolean(isNeutralQuiz || question.survey);

/**
 * The test is for truthiness, so the number 0 fails like a missing value, while negative numbers
 * pass.
 */
export const buildQuestionFreeNumberValueCheck = (): QualityCheck<NumberArgument & Scoring> =>
  checkQuestion((argument) =>
    needs(argument.freeNumber?.value || isNeutral(argument), error('QUESTION_FREE_NUMBER_VALUE_TOO_LOW')),
  );

/**
 * No finding is named for an empty label, only for one that is too long.
 */
export const buildQuestionFreeNumberLabelCheck = (): QualityCheck<NumberArgument> =>
  checkQuestion(({ freeNumber }) =>
    judgeText(
      freeNumber?.label,
      { maxLength: FREE_NUMBER_QUALITY_CHECKS.LABEL_MAX_LENGTH },
      { tooLong: warning('QUESTION_FREE_NUMBER_LABEL_TOO_LONG') },
    ),
  );

/** A range as wide as the number itself accepts zero. The side of zero on which the number lies changes nothing. */
export const buildQuestionFreeNumberValidationRangeCheck = (): QualityCheck<NumberArgument & Scoring> =>
  checkQuestion((argument) => {
    const { value, validationRange } = argument.freeNumber ?? {};
    // For a value of -10, a range of 10 is too wide and 9 is not. Without a range, or with a value
    // that is null or undefined, there is nothing to compare.
    const isTooWide =
      validationRange && (value ?? null) !== null && Number(validationRange) >= Math.abs(Number(value));
    return needs(!isTooWide || isNeutral(argument), error('QUESTION_FREE_NUMBER_VALIDATION_RANGE_TOO_HIGH'));
  });

/**
 * One accepted answer with a value is enough, even if others in the list are blank.
 */
export const buildQuestionFreeTextAcceptedAnswersCheck = (): QualityCheck<
  QuestionPlace & Scoring & { readonly freeText?: AuthoredFreeText }
> =>
  checkQuestion((argument) =>
    needs(
      argument.freeText?.acceptedAnswers?.some(({ value }) => value) || isNeutral(argument),
      error('QUESTION_FREE_TEXT_NO_ACCEPTED_ANSWER'),
    ),
  );

export const QUESTION_FREE_NUMBER_QUALITY = {
  value: buildQuestionFreeNumberValueCheck(),
  label: buildQuestionFreeNumberLabelCheck(),
  validationRange: buildQuestionFreeNumberValidationRangeCheck(),
};
export const QUESTION_FREE_TEXT_QUALITY = { acceptedAnswers: buildQuestionFreeTextAcceptedAnswersCheck() };
