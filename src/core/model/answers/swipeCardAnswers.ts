/*
 * Compares each swipe card's pile with the result at the same position, counts the matches and
 * passes the answer when their share is high enough; a card without a pile of its own never counts
 * as right.
 */
import type { Answer } from '../records/progress';
import type { QuizzQuestion } from '../records/questions';

type Card = NonNullable<NonNullable<QuizzQuestion['swipeCards']>['cards']>[number];

interface AnsweredQuestion {
  readonly question: QuizzQuestion | undefined;
  readonly answer: Answer | undefined;
}

/** Each card, and whether the learner put it on its own pile. */
export const getCardsForFeedback = ({
  question,
  answer,
}: AnsweredQuestion): readonly (readonly [Card, boolean])[] =>
  (question?.swipeCards?.cards ?? []).map((card, position) => [
    card,
    card.choice !== undefined && card.choice === answer?.results?.[position]?.value,
  ]);

export const getNumberValidSwipeCards = (
  answered: AnsweredQuestion,
): { readonly correctAnswersCount: number; readonly totalCards: number } => {
  const cards = getCardsForFeedback(answered);
  return { correctAnswersCount: cards.filter(([, isRight]) => isRight).length, totalCards: cards.length };
};

/**
 * The share must be above this, not equal to it: 7 of 10 cards fail and 8 pass.
 */
const SHARE_TO_PASS = 0.7;

export const isAnswerValidSwipeCards = (question: QuizzQuestion, answer: Answer): boolean => {
  const { correctAnswersCount, totalCards } = getNumberValidSwipeCards({ question, answer });
  // A question without cards can't be passed.
  return totalCards > 0 && correctAnswersCount / totalCards > SHARE_TO_PASS;
};
