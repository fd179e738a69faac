/*
 * Adds, replaces, removes and moves the accepted answers of one free-text question. Each operation
 * passes a function from the old list to the new one to `changeAnswers`, which finds the question
 * and puts the result back under `freeText`. Answers are matched by `_id`, except when they move:
 * then their position decides.
 */
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import type { Box, Id } from '@/core/model/records/common';
import type { AuthoredAcceptedAnswer, AuthoredLesson } from '../records';
import { changeQuestion } from './changes';
import { editOperation } from './lessonChanges';
import type { QuestionPlace } from './places';

// The answers that a free-text question accepts. Several may share a place on its picture.

type Answers = readonly AuthoredAcceptedAnswer[];

interface LessonQuestion extends QuestionPlace {
  readonly lesson: AuthoredLesson;
}

/**
 * The lesson is separated from the rest because `changeQuestion` takes the place on its own. A
 * question without `freeText` or without answers starts from an empty list, so the first answer
 * can be added without any preparation.
 */
const changeAnswers = (
  { lesson, ...place }: LessonQuestion,
  change: (answers: Answers) => Answers,
): AuthoredLesson =>
  changeQuestion(lesson, place, (question) => ({
    ...question,
    freeText: {
      ...question.freeText,
      acceptedAnswers: change(question.freeText?.acceptedAnswers ?? []),
    },
  }));

export const addQuestionFreeTextAcceptedAnswer = editOperation(
  ({ acceptedAnswer, ...question }: LessonQuestion & { readonly acceptedAnswer: AuthoredAcceptedAnswer }) =>
    changeAnswers(question, (answers) => [...answers, acceptedAnswer]),
);

/**
 * The new answer takes the old one's turn in the list and replaces it whole. If no `_id` matches,
 * nothing is added.
 */
export const updateQuestionFreeTextAcceptedAnswer = editOperation(
  ({ acceptedAnswer, ...question }: LessonQuestion & { readonly acceptedAnswer: AuthoredAcceptedAnswer }) =>
    changeAnswers(question, (answers) =>
      answers.map((answer) => (answer._id === acceptedAnswer._id ? acceptedAnswer : answer)),
    ),
);

export const removeLessonFreeTextQuestionAnswer = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    quizzName: QuizzName,
    questionIndex: number,
    { _id }: AuthoredAcceptedAnswer,
  ) =>
    changeAnswers({ lesson, notionIndex, quizzName, questionIndex }, (answers) =>
      answers.filter((answer) => answer._id !== _id),
    ),
);

/**
 * Answers without an `_id` stay, since no identifier can point at them.
 */
export const removeLessonFreeTextQuestionAnswerByIds = editOperation(
  ({ answersIds, ...question }: LessonQuestion & { readonly answersIds: readonly Id[] }) =>
    changeAnswers(question, (answers) => answers.filter(({ _id }) => !_id || !answersIds.includes(_id))),
);

interface Point {
  readonly position?: Partial<Box>;
}

/**
 * Two missing positions are not the same place, so answers that were never placed do not move
 * together. A side missing from both boxes counts as equal: `{ left: 10, top: 20 }` matches its
 * copy, but not a box that also has `width: 5`.
 */
const isSamePosition = (one: Partial<Box> | undefined, other: Partial<Box> | undefined): boolean =>
  Boolean(one && other) &&
  (['left', 'top', 'width', 'height'] as const).every((side) => one?.[side] === other?.[side]);

/** Answers that share a place move together. */
export const updateQuestionFreeTextAcceptedAnswersPosition = editOperation(
  ({
    oldPoint,
    newPoint,
    ...question
  }: LessonQuestion & { readonly oldPoint: Point; readonly newPoint: Point }) =>
    changeAnswers(question, (answers) =>
      answers.map((answer) =>
        isSamePosition(answer.position, oldPoint.position)
          ? { ...answer, position: newPoint.position }
          : answer,
      ),
    ),
);
