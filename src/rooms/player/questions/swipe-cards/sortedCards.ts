import { NO_ANSWER_VALUE } from '@/core/model/answers/questionAnswers';
import type { AnswerResult } from '@/core/model/records/progress';
import type { QuizzQuestion } from '@/core/model/records/questions';
import { sortListRandomSeed } from '@/helpers/collectionHelpers';
import { memo } from '@/helpers/memo';

export type SwipeCard = NonNullable<NonNullable<QuizzQuestion['swipeCards']>['cards']>[number];

const NO_CARDS: readonly SwipeCard[] = [];

/** The cards as they lie in the deck, the first on top. */
export const getSwipeDeckCards = memo(
  (question: QuizzQuestion, randomSeed: number | undefined): readonly SwipeCard[] => {
    const cards = question.swipeCards?.cards ?? NO_CARDS;
    return randomSeed && question.choicesOrderType !== 'ordered'
      ? sortListRandomSeed(cards, randomSeed)
      : cards;
  },
);

/** One result for each card in the author's order. `sorted` holds the categories in the order of the deck. */
export const getSwipeResults = (
  question: QuizzQuestion,
  deck: readonly SwipeCard[],
  sorted: readonly number[],
): readonly AnswerResult[] =>
  (question.swipeCards?.cards ?? NO_CARDS).map((card) => ({
    type: 'choice-ref',
    value: sorted[deck.indexOf(card)] ?? NO_ANSWER_VALUE,
  }));

/** The way back: where an answer that may still change was left. */
export const getSortedCategories = (
  question: QuizzQuestion,
  deck: readonly SwipeCard[],
  results: readonly AnswerResult[],
): readonly number[] => {
  const cards = question.swipeCards?.cards ?? NO_CARDS;
  const categories = deck.map((card) => Number(results[cards.indexOf(card)]?.value ?? NO_ANSWER_VALUE));
  const firstUnsorted = categories.indexOf(NO_ANSWER_VALUE);
  return firstUnsorted < 0 ? categories : categories.slice(0, firstUnsorted);
};
