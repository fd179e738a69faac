import type { DraftQuestion } from '../records/questions';

// A question while somebody writes it.

const isFilled = (text: string | undefined): boolean => Boolean(text?.trim());

export const hasCorrectChoice = ({ choices }: DraftQuestion): boolean =>
  Boolean(choices?.some(({ good }) => good));

/** It asks something, and can be answered rightly and wrongly. The editor's full report is too heavy for the sending. */
export const isAnswerable = (question: DraftQuestion): boolean => {
  const { type, title, choices = [] } = question;
  return (
    isFilled(title) &&
    choices.length > 1 &&
    hasCorrectChoice(question) &&
    (type === 'truefalse' || choices.every(({ name }) => isFilled(name)))
  );
};
