import type { Answer } from '../records/progress';
import type { FreeNumber, FreeText, QuizzQuestion } from '../records/questions';

type AcceptedAnswer = NonNullable<FreeText['acceptedAnswers']>[number];

/** A blank text is no number, least of all 0. */
export const toNumber = (value: unknown): number | undefined => {
  const isGiven = typeof value === 'number' || (typeof value === 'string' && value.trim() !== '');
  const number = isGiven ? Number(value) : Number.NaN;
  return Number.isFinite(number) ? number : undefined;
};

const ACCENTS = /[\u0300-\u036f]/g;

/** Accents, typographic quotes and doubled blanks never make an answer wrong. */
const foldText = (text: string): string =>
  text.normalize('NFD').replace(ACCENTS, '').replace(/[’‘]/g, "'").replace(/\s+/g, ' ');

/** How many letters must be added, dropped or changed to get from one text to the other. */
const getEditDistance = (from: string, to: string): number => {
  let distances = Array.from({ length: to.length + 1 }, (_item, position) => position);
  for (let row = 1; row <= from.length; row += 1) {
    const next = [row];
    for (let column = 1; column <= to.length; column += 1) {
      const changed = (distances[column - 1] ?? 0) + (from[row - 1] === to[column - 1] ? 0 : 1);
      next.push(Math.min(changed, (distances[column] ?? 0) + 1, (next[column - 1] ?? 0) + 1));
    }
    distances = next;
  }
  return distances[to.length] ?? 0;
};

/** Does a typed text match the expected one, but for a few typing errors? Distance 0 asks for the exact text. */
export const isTextValid = ({
  answerValue,
  answerText,
  acceptedDistance,
}: {
  readonly answerValue: unknown;
  readonly answerText: string | undefined;
  readonly acceptedDistance?: number;
}): boolean => {
  if (typeof answerValue !== 'string' || typeof answerText !== 'string') return false;
  const distance = Number.isFinite(acceptedDistance) ? Number(acceptedDistance) : 1;
  const clean = (text: string) => (distance > 0 ? text.trim().toLowerCase() : text.trim());
  const typed = clean(answerValue);
  const expected = clean(answerText);
  if (!typed || !expected) return false;
  return distance === 0
    ? typed === expected
    : getEditDistance(foldText(typed), foldText(expected)) <= distance;
};

/** The learner may answer in any of the languages that the accepted answer was given in. */
const isValidInSomeLanguage = (
  answer: AcceptedAnswer,
  answerValue: unknown,
  acceptedDistance: number | undefined,
): boolean =>
  [answer.value, ...(answer.value_i18n ?? []).map(({ value }) => value as string)].some((answerText) =>
    isTextValid({ answerValue, answerText, acceptedDistance }),
  );

export const isFreeTextAnswerValid = ({
  answer,
  answerValue,
}: {
  readonly answer: AcceptedAnswer;
  readonly answerValue: unknown;
}): boolean =>
  typeof answer.value === 'string' &&
  typeof answerValue === 'string' &&
  isValidInSomeLanguage(answer, answerValue, answer.acceptedDistance);

export const isGapFillFreeTextAnswerValid = ({
  answer,
  answerValue,
  tolerateGapFillErrors,
}: {
  readonly answer: AcceptedAnswer;
  readonly answerValue: unknown;
  readonly tolerateGapFillErrors: boolean;
}): boolean =>
  Boolean(answer.value && answerValue) &&
  isValidInSomeLanguage(answer, answerValue, tolerateGapFillErrors ? 1 : 0);

export const isAnswerValueInAcceptedAnswers = ({
  acceptedAnswers,
  answerValue,
}: {
  readonly acceptedAnswers: FreeText['acceptedAnswers'];
  readonly answerValue: unknown;
}): boolean => Boolean(acceptedAnswers?.some((answer) => isFreeTextAnswerValid({ answer, answerValue })));

export const isAnswerValueValidFreeText = (freeText: FreeText | undefined, value: unknown): boolean =>
  Boolean(freeText && value) &&
  isAnswerValueInAcceptedAnswers({ acceptedAnswers: freeText?.acceptedAnswers, answerValue: value });

export const isAnswerValidFreeText = (question: QuizzQuestion, answer: Answer): boolean =>
  isAnswerValueValidFreeText(question.freeText, answer.results?.[0]?.value);

/** 0.8 minus 0.1 is a little more than 0.7: both ends of the range are right answers. */
const ROUNDING_ERROR = 1e-9;

export const isAnswerValueValidFreeNumber = (freeNumber: FreeNumber | undefined, value: unknown): boolean => {
  const typed = toNumber(value);
  if (typed === undefined || !freeNumber) return false;
  const distance = Math.abs(typed - freeNumber.value);
  const range = freeNumber.validationRange;
  return range ? distance <= range + ROUNDING_ERROR : distance === 0;
};

export const isAnswerValidFreeNumber = (question: QuizzQuestion, answer: Answer): boolean =>
  isAnswerValueValidFreeNumber(question.freeNumber, answer.results?.[0]?.value);
