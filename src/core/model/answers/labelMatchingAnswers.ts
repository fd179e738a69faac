/*
 * Supplies the labels of a matching question, shuffled on request, and judges an answer by
 * comparing each label's zone with the result at the same position.
 */
import { sortListRandomSeed } from '@/helpers/collectionHelpers';
import type { Answer } from '../records/progress';
import type { QuizzQuestion } from '../records/questions';

type Labels = NonNullable<QuizzQuestion['labels']>;

const NO_LABELS: Labels = [];

export const getLabelMatchingLabels = ({
  question,
  randomSeed,
}: {
  readonly question: QuizzQuestion | undefined;
  readonly randomSeed?: number;
}): Labels => {
  const labels = question?.labels ?? NO_LABELS;
  // A seed of 0 counts as no seed and keeps the authored order.
  return randomSeed && question?.quizzConfig?.isLabelRandomized
    ? sortListRandomSeed(labels, randomSeed)
    : labels;
};

const cleanId = (value: unknown): string => (typeof value === 'string' ? value.trim() : '');

/** Every label on its zone, and the labels that belong nowhere left aside. */
export const isAnswerValidLabelMatching = (question: QuizzQuestion, answer: Answer): boolean => {
  const { labels = NO_LABELS, zones = [] } = question;
  if (!labels.length || !zones.length || !answer.results?.length) return false;
  const zoneIds = new Set(zones.map(({ _id }) => _id));
  // Results must follow the order of question.labels, not a shuffled one.
  return labels.every(({ zoneId }, position) => {
    const own = cleanId(zoneId);
    const chosen = cleanId(answer.results[position]?.value);
    // A label whose zone isn't in the list passes when left unplaced.
    return zoneIds.has(own) || chosen ? own === chosen : true;
  });
};
