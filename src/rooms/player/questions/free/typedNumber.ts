import { NO_ANSWER_VALUE } from '@/core/model/answers/questionAnswers';
import { toNumber } from '@/core/model/answers/textAnswers';
import type { AnswerResult } from '@/core/model/records/progress';
import type { QuizzQuestion } from '@/core/model/records/questions';

/** Keeps what can be a number: digits, and one decimal point, which may be typed as a comma. */
export const cleanNumberText = (typed: string): string => {
  const text = typed
    .replace(/^[,.]/, '')
    .replace(/[^\d,.]/g, '')
    .replaceAll(',', '.')
    .replace(/\.{2,}/g, '.');
  const [whole = '', ...decimals] = text.split('.');
  return decimals.length ? `${whole}.${decimals.join('')}` : whole;
};

/** No result while the field holds no number: there is nothing to confirm then. */
export const getNumberResults = (text: string): readonly AnswerResult[] => {
  const value = toNumber(text);
  return value === undefined ? [] : [{ type: 'number', value }];
};

/** The number that was answered. -1 stands for none, unless the question asks for it. */
export const getAnsweredNumber = (
  { freeNumber }: QuizzQuestion,
  results: readonly AnswerResult[],
): number | undefined => {
  const value = toNumber(results[0]?.value);
  return value === NO_ANSWER_VALUE && freeNumber?.value !== NO_ANSWER_VALUE ? undefined : value;
};
