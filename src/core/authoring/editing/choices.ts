/*
 * Edits the choices of a question: adds, removes and replaces them, and marks the right ones. The
 * operations that change anything go through `changeQuestion`, which makes a missing question or
 * quiz first, so the callbacks here always get a question, though its `choices` may be absent.
 * Marking finds a choice by its `value`, and so does removal as long as the choice has no id,
 * which is why a new choice needs a value of its own.
 */
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import type { Id } from '@/core/model/records/common';
import type { Thunk } from '@/core/store/types';
import type { AuthoredChoice, AuthoredLesson, AuthoredQuestion, AuthoredQuizz } from '../records';
import { changeQuestion } from './changes';
import { resetChoices } from './cleanup';
import { editOperation } from './lessonChanges';
import { removeFromList } from './lists';
import type { QuestionPlace } from './places';

// The answers to choose from, and which of them are right.

type Choices = readonly AuthoredChoice[];

const createNextChoice = (choices: Choices, quizz: AuthoredQuizz): AuthoredChoice => {
  // The new value is one above the highest: 0, 1 and 4 give 5, and no choices give 0, since -1 is
  // always among the candidates. Counting the choices would not do: after 1 is removed from 0, 1,
  // 2, the count of 2 would repeat a value in use. In a diagnostic quiz the new choice also takes
  // over the `diagnosticInfos` of the first.
  const [first] = choices;
  return {
    value: Math.max(-1, ...choices.map(({ value = -1 }) => value)) + 1,
    ...(quizz.type === 'diagnostic' && first && { diagnosticInfos: first.diagnosticInfos }),
  };
};

export const addAnswerToQuestion = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, questionIndex: number, quizzName: QuizzName) =>
    changeQuestion(lesson, { notionIndex, quizzName, questionIndex }, (question, quizz) => {
      const choices = question.choices ?? [];
      return { ...question, choices: [...choices, createNextChoice(choices, quizz)] };
    }),
);

/**
 * Stores the choice as given: unlike `addAnswerToQuestion`, it assigns no value, so the caller
 * must bring a suitable one.
 */
export const addChoiceToQuestion = editOperation(
  ({
    lesson,
    choice,
    ...place
  }: QuestionPlace & { readonly lesson: AuthoredLesson; readonly choice: AuthoredChoice }) =>
    changeQuestion(lesson, place, (question) => ({
      ...question,
      choices: [...(question.choices ?? []), choice],
    })),
);

/**
 * Removes by position, so the index must refer to the list as it is now stored.
 */
export const removeAnswer = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    questionIndex: number,
    quizzName: QuizzName,
    choiceIndex: number,
  ) =>
    changeQuestion(lesson, { notionIndex, quizzName, questionIndex }, (question) => ({
      ...question,
      choices: removeFromList(question.choices ?? [], choiceIndex),
    })),
);

/** Accepted answers that share a place on the question's picture. */
interface AnswerGroup {
  readonly type: 'free-text';
  readonly pointList?: readonly { readonly _id?: Id }[];
}

/**
 * The group names the answers by the ids of its points. The question's `choices` stay as they are,
 * and without a `pointList` nothing is removed.
 */
const removeAcceptedAnswers = (
  question: AuthoredQuestion,
  { pointList = [] }: AnswerGroup,
): AuthoredQuestion => {
  const removed = new Set(pointList.map(({ _id }) => _id));
  const acceptedAnswers = question.freeText?.acceptedAnswers?.filter(({ _id }) => !removed.has(_id));
  return { ...question, freeText: { ...question.freeText, acceptedAnswers } };
};

/** Points of a picture have a type of their own: only this one stands for accepted answers. */
const isAnswerGroup = (choice: AuthoredChoice | AnswerGroup): choice is AnswerGroup =>
  'type' in choice && choice.type === 'free-text';

/** Choices that were never saved have no identifier yet: their value tells them apart. */
const isSameChoice = (one: AuthoredChoice, other: AuthoredChoice): boolean =>
  other._id ? one._id === other._id : !one._id && one.value === other.value;

/**
 * Takes either a choice or a group of accepted answers, which live in different fields of the
 * question. A choice with an id is matched by id even if its value has changed since.
 */
export const removeAnswerChoice = editOperation(
  ({
    lesson,
    choice,
    ...place
  }: QuestionPlace & { readonly lesson: AuthoredLesson; readonly choice: AuthoredChoice | AnswerGroup }) =>
    changeQuestion(lesson, place, (question) =>
      isAnswerGroup(choice)
        ? removeAcceptedAnswers(question, choice)
        : { ...question, choices: question.choices?.filter((one) => !isSameChoice(one, choice)) },
    ),
);

/**
 * Replaces the whole list, so choices missing from `choices` are gone. Spreading turns any
 * iterable into a plain array.
 */
export const updateQuestionChoices = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    quizzName: QuizzName,
    questionIndex: number,
    choices: Iterable<AuthoredChoice>,
  ) =>
    changeQuestion(lesson, { notionIndex, quizzName, questionIndex }, (question) => ({
      ...question,
      choices: [...choices],
    })),
);

/**
 * An order is saved as the list itself, in its new sequence.
 */
export const updateLessonOrderAnswers = updateQuestionChoices;

const mergeChoice = (choices: Choices, changed: AuthoredChoice): Choices => {
  // Takes the first match alone: with the values 0, 1, 1 a change to 1 reaches index 1 and not
  // index 2. Fields that `changed` lacks are kept, and a value not found changes no choice.
  const position = choices.findIndex(({ value }) => value === changed.value);
  return choices.map((choice, index) => (index === position ? { ...choice, ...changed } : choice));
};

/**
 * Makes the marking operations, which differ just in how they treat the other choices. `change`
 * may get undefined, for a question without choices, and has to cope with it.
 */
const markOperation = (change: (choices: Choices | undefined, choice: AuthoredChoice) => Choices) =>
  editOperation(
    (
      lesson: AuthoredLesson,
      notionIndex: number,
      quizzName: QuizzName,
      questionIndex: number,
      choice: AuthoredChoice,
    ) =>
      changeQuestion(lesson, { notionIndex, quizzName, questionIndex }, (question) => ({
        ...question,
        choices: change(question.choices, choice),
      })),
  );

/** One right answer: the former one is wrong now. */
export const updateLessonQuestionSimpleCorrectAnswer = markOperation((choices, choice) =>
  mergeChoice(resetChoices(choices), choice),
);
/**
 * True or false also has a single right answer, so marking one clears the other.
 */
export const updateLessonQuestionTrueFalseCorrectAnswer = updateLessonQuestionSimpleCorrectAnswer;

/**
 * No reset here: with 0 already right, marking 2 leaves both right. The given choice brings its
 * own new mark, so the same operation can also take a mark away.
 */
export const updateLessonQuestionMultipleCorrectAnswer = markOperation((choices = [], choice) =>
  mergeChoice(choices, choice),
);
export const updateLessonQuestionAnswer = updateLessonQuestionMultipleCorrectAnswer;

/** A title has no right answer: there is nothing to change. */
export const updateLessonQuestionTitleCorrectAnswer = (): Thunk => () => undefined;
