/*
 * Judges the choices of a question and the parts of a swipe card question. Each builder hands
 * checkQuestion a function that turns one record into a finding, and gets back a check that takes
 * the record together with the place of the question. Missing names, images or items are errors,
 * and names that are too long are warnings. The tables at the end fix the limits.
 */
import type {
  AuthoredChoice,
  AuthoredSwipeCard,
  AuthoredSwipeCardChoice,
  AuthoredSwipeCards,
} from '../records';
import { checkQuestion, type QuestionPlace } from './questionLines';
import { error, holds, judgeText, needs, type QualityCheck, warning } from './reportLines';

// The choices of a question, and the cards that are swiped to one of two choices.

interface TextLimit {
  readonly maxLength: number;
}
interface LeastItems {
  readonly minItemCount: number;
}
/** `choiceIndex` counts from 0. */
type OfChoice<Argument> = QualityCheck<Argument & QuestionPlace & { readonly choiceIndex: number }>;
/**
 * Has no choice index, so the checks of a single swipe card or swipe choice don't ask for one.
 */
type OfQuestion<Argument> = QualityCheck<Argument & QuestionPlace>;

export const buildQuestionChoiceNameCheck = (
  limits: TextLimit,
): OfChoice<{ readonly questionChoice: AuthoredChoice }> =>
  checkQuestion(({ questionChoice }) =>
    judgeText(questionChoice.name, limits, {
      empty: error('QUESTION_CHOICE_LABEL_EMPTY'),
      tooLong: warning('QUESTION_CHOICE_LABEL_TOO_LONG'),
    }),
  );

/**
 * The record is passed as `questionImageChoice` here but as `questionChoice` to the name check, so
 * one argument object doesn't serve both unless it has both keys.
 */
export const buildQuestionImageChoiceIconCheck = (): OfChoice<{
  readonly questionImageChoice: AuthoredChoice;
}> =>
  checkQuestion(({ questionImageChoice }) =>
    needs(holds(questionImageChoice.icons), error('QUESTION_IMAGES_EMPTY')),
  );

/**
 * The swipe card data may be absent; it is then judged as having no cards and no choices.
 */
type SwipeCardArgument = { readonly swipeCard?: AuthoredSwipeCards };

export const buildQuestionSwipeCardCardsCheck = ({
  minItemCount,
}: LeastItems): OfQuestion<SwipeCardArgument> =>
  checkQuestion(({ swipeCard }) =>
    needs(holds(swipeCard?.cards, minItemCount), error('QUESTION_SWIPECARD_NO_CARD')),
  );

/**
 * With the minimum of 2 set below, a single choice is an error. No upper bound is checked.
 */
export const buildQuestionSwipeCardChoicesCheck = ({
  minItemCount,
}: LeastItems): OfQuestion<SwipeCardArgument> =>
  checkQuestion(({ swipeCard }) =>
    needs(holds(swipeCard?.choices, minItemCount), error('QUESTION_SWIPECARD_CHOICE_NOT_ENOUGH')),
  );

export const buildQuestionSwipeCardChoiceLabelCheck = (
  limits: TextLimit,
): OfQuestion<{ readonly swipeCardChoice: AuthoredSwipeCardChoice }> =>
  checkQuestion(({ swipeCardChoice }) =>
    judgeText(swipeCardChoice.label, limits, {
      empty: error('QUESTION_SWIPECARD_CHOICE_NO_LABEL'),
      tooLong: warning('QUESTION_SWIPECARD_CHOICE_LABEL_TOO_LONG'),
    }),
  );

/**
 * The text judged is the card's `name`, though the codes speak of a label.
 */
export const buildQuestionSwipeCardCardNameCheck = (
  limits: TextLimit,
): OfQuestion<{ readonly swipeCardCard: AuthoredSwipeCard }> =>
  checkQuestion(({ swipeCardCard }) =>
    judgeText(swipeCardCard.name, limits, {
      empty: error('QUESTION_SWIPECARD_NO_LABEL'),
      tooLong: warning('QUESTION_SWIPECARD_LABEL_TOO_LONG'),
    }),
  );

/**
 * Expects the record under `card`, unlike the name check above, which reads `swipeCardCard`.
 */
export const buildQuestionSwipeCardCardIconsCheck = (): OfQuestion<{ readonly card: AuthoredSwipeCard }> =>
  checkQuestion(({ card }) => needs(holds(card.icons), error('QUESTION_SWIPECARD_NO_ICON')));

export const QUESTION_CHOICE_QUALITY = {
  name: buildQuestionChoiceNameCheck({ maxLength: 60 }),
  icons: buildQuestionImageChoiceIconCheck(),
};
/**
 * These look at the question as a whole; the two tables below look at one choice or one card at a
 * time.
 */
export const QUESTION_SWIPECARD_QUALITY = {
  cards: buildQuestionSwipeCardCardsCheck({ minItemCount: 1 }),
  choices: buildQuestionSwipeCardChoicesCheck({ minItemCount: 2 }),
};
export const QUESTION_SWIPECARD_CHOICE_QUALITY = {
  label: buildQuestionSwipeCardChoiceLabelCheck({ maxLength: 60 }),
};
export const QUESTION_SWIPECARD_CARD_QUALITY = {
  name: buildQuestionSwipeCardCardNameCheck({ maxLength: 60 }),
  icons: buildQuestionSwipeCardCardIconsCheck(),
};
