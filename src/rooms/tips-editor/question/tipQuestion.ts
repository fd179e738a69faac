import { createDefaultChoices, createTrueFalseChoice } from '@/core/authoring/factories/questions';
import { hasCorrectChoice } from '@/core/model/quiz/draftQuestion';
import type { DraftChoice, DraftQuestion } from '@/core/model/records/questions';
import { isTipQuestionValid } from '@/core/model/tip/completeness';
import type { KnownKey } from '@/i18n/textKeys';

export const isTrueFalse = ({ type }: DraftQuestion): boolean => type === 'truefalse';

/** The answers to write into: those that there are, else empty ones. */
export const getShownChoices = (question: DraftQuestion): readonly DraftChoice[] => {
  if (question.choices?.length) return question.choices;
  return isTrueFalse(question) ? createTrueFalseChoice() : createDefaultChoices();
};

/** How many answers are right decides between the two types of choice. */
export const withChoices = (question: DraftQuestion, choices: readonly DraftChoice[]): DraftQuestion => {
  const nbGood = choices.filter(({ good }) => good).length;
  if (isTrueFalse(question) || !nbGood) return { ...question, choices };
  return { ...question, choices, type: nbGood > 1 ? 'multiple' : 'simple' };
};

/** Rows that were offered and not used are no answers. */
export const withoutEmptyChoices = (question: DraftQuestion): DraftQuestion =>
  isTrueFalse(question) || !question.choices
    ? question
    : { ...question, choices: question.choices.filter(({ name, good }) => name?.trim() || good) };

/** Spaces are no text. */
export const withTrimmedTexts = (question: DraftQuestion): DraftQuestion => ({
  ...question,
  title: question.title?.trim(),
  choices: question.choices?.map((choice) => ({ ...choice, name: choice.name?.trim() })),
});

/** Why a question holds its tip back: the key of a text. */
export const getQuestionProblem = (question: DraftQuestion): KnownKey | null => {
  if (isTipQuestionValid(question)) return null;
  if (!question.title?.trim()) return 'createQuestion.questionTitle.placeholder';
  return hasCorrectChoice(question)
    ? 'tipsEdit.question.qcmOrU.instruction'
    : 'createQuestion.notEnoughGoodChoice';
};
