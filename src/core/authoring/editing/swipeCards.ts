/*
 * Edits the categories and cards that a swipe question holds in `swipeCards`. `changeSwipeCards`
 * passes the record through `ensureSwipeCardsExist` before a change sees it, and `cardsOperation`
 * narrows that further to the list of cards. The choices are stored in two places and are
 * therefore written directly on the question. `updateCardContentType` takes `questionIndex` before
 * `quizzName`, unlike the other operations, and treats any content type but `image` as text.
 */
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import type {
  AuthoredLesson,
  AuthoredSwipeCard,
  AuthoredSwipeCardChoice,
  AuthoredSwipeCards,
} from '../records';
import { changeQuestion } from './changes';
import { ensureSwipeCardsExist } from './cleanup';
import { editOperation } from './lessonChanges';
import { changeItem, removeFromList } from './lists';
import type { QuestionPlace } from './places';

// The two categories of a question and the cards to sort into them.

const changeSwipeCards = (
  lesson: AuthoredLesson,
  place: QuestionPlace,
  change: (swipeCards: AuthoredSwipeCards) => AuthoredSwipeCards,
): AuthoredLesson =>
  changeQuestion(lesson, place, (question) => ({
    ...question,
    swipeCards: change(ensureSwipeCardsExist(question.swipeCards)),
  }));

/**
 * `change` receives a list even when the record has no `cards`, and must return the whole new
 * list, as its result replaces the old one. The other fields of `swipeCards`, the choices among
 * them, are carried over.
 */
const cardsOperation = <Values extends readonly unknown[]>(
  change: (cards: readonly AuthoredSwipeCard[], ...values: Values) => readonly AuthoredSwipeCard[],
) =>
  editOperation(
    (
      lesson: AuthoredLesson,
      notionIndex: number,
      quizzName: QuizzName,
      questionIndex: number,
      ...values: Values
    ) =>
      changeSwipeCards(lesson, { notionIndex, quizzName, questionIndex }, (swipeCards) => ({
        ...swipeCards,
        cards: change(swipeCards.cards ?? [], ...values),
      })),
  );

/**
 * The same choices go on the question and inside `swipeCards`. Both must be written in one change,
 * or a reader of one would see other categories than a reader of the other. The cards aren't
 * touched, so their `choice` stays as it was.
 */
export const updateLessonQuestionSwipeCardsChoice = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    quizzName: QuizzName,
    questionIndex: number,
    choices: readonly AuthoredSwipeCardChoice[],
  ) =>
    changeQuestion(lesson, { notionIndex, quizzName, questionIndex }, (question) => ({
      ...question,
      choices,
      swipeCards: { ...ensureSwipeCardsExist(question.swipeCards), choices },
    })),
);

/**
 * The given card replaces the stored one whole, translations included.
 */
export const updateLessonQuestionSwipeCardsCard = cardsOperation(
  (cards, cardIndex: number, card: AuthoredSwipeCard) => changeItem(cards, cardIndex, () => card),
);
/**
 * The new card goes last, with an empty name and `choice` 0 until it is edited.
 */
export const addLessonQuestionSwipeCardsCard = cardsOperation((cards) => [...cards, { name: '', choice: 0 }]);
export const removeLessonQuestionSwipeCardsCard = cardsOperation((cards, cardIndex: number) =>
  removeFromList(cards, cardIndex),
);

/** A card shows a picture or a text: the other one goes, in every language. */
export const updateCardContentType = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    questionIndex: number,
    quizzName: QuizzName,
    cardIndex: number,
    contentType: string,
  ) =>
    changeSwipeCards(lesson, { notionIndex, quizzName, questionIndex }, (swipeCards) => ({
      ...swipeCards,
      cards: changeItem(swipeCards.cards, cardIndex, (card) => ({
        ...card,
        ...(contentType === 'image' ? { name: '', name_i18n: [] } : { icons: [], icons_i18n: [] }),
        contentType,
      })),
    })),
);
