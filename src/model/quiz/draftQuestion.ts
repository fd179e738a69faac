/*
 * Makes the starting values of a question and tells whether it is complete. New default choices
 * carry just a number, so a fresh question stays invalid until it has a title, a choice marked
 * `good` and a name for every choice.
 */
import type { DraftChoice, DraftQuestion } from '../records/questions';

// A question while somebody writes it.

export const createDefaultChoices = (): readonly DraftChoice[] => [0, 1, 2, 3].map((value) => ({ value }));

/**
 * These have a `label` and no `name`, so `isQuestionValid` has to exempt `truefalse` from its
 * check of names.
 */
export const createTrueFalseChoice = (): readonly DraftChoice[] => [
  { value: 0, label: 'True' },
  { value: 1, label: 'False' },
];

export const createDefaultQuestionWithoutId = (): DraftQuestion => ({
  type: 'simple',
  choices: createDefaultChoices(),
});

/**
 * Blanks alone do not count: "  " trims to nothing.
 */
const isFilled = (text: string | undefined): boolean => Boolean(text?.trim());

export const hasCorrectChoice = ({ choices }: DraftQuestion): boolean =>
  Boolean(choices?.some(({ good }) => good));

/** It asks something, and can be answered rightly and wrongly. */
export const isQuestionValid = (question: DraftQuestion): boolean => {
  const { type, title, choices = [] } = question;
  return (
    isFilled(title) &&
    choices.length > 1 &&
    hasCorrectChoice(question) &&
    (type === 'truefalse' || choices.every(({ name }) => isFilled(name)))
  );
};
