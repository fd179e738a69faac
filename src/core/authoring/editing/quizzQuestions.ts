/*
 * Adds, replaces, removes and moves questions within one quiz of a chapter. Each operation hands
 * `changeQuizz` a function that returns a copy of the quiz with a new `questions` list, and most
 * of them read a missing list as an empty one. The list can also affect the quiz itself: adding
 * may set its lives, and emptying it takes away its type.
 */
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import { createDefaultQuestion } from '../factories/questions';
import type { AuthoredLesson, AuthoredQuestion } from '../records';
import { changeQuizz } from './changes';
import { editOperation } from './lessonChanges';
import { addToList, changeItem, removeFromList, reorderList } from './lists';
import { withoutFields } from './paths';
import type { QuestionPlace } from './places';

// The list of questions of a quiz.

interface GivenQuestion extends QuestionPlace {
  readonly lesson: AuthoredLesson;
  readonly question: AuthoredQuestion;
}

const LIVES_WITH_QUESTION = 2;

/**
 * The default question is made from the quiz as it stands before the addition. With `hasLives`,
 * `lifeNumber` becomes 2 whatever it was before; without it the stored number stays.
 */
export const addQuestionToQuizz = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, quizzName: QuizzName, hasLives?: boolean) =>
    changeQuizz(lesson, { notionIndex, quizzName }, (quizz) => ({
      ...quizz,
      questions: [...(quizz.questions ?? []), createDefaultQuestion(quizz)],
      ...(hasLives && { lifeNumber: LIVES_WITH_QUESTION }),
    })),
);

export const addQuestionAtIndexInQuizz = editOperation(
  ({ lesson, questionIndex, question, ...place }: GivenQuestion) =>
    changeQuizz(lesson, place, (quizz) => ({
      ...quizz,
      questions: addToList(quizz.questions, questionIndex, question),
    })),
);

/**
 * An index with no question behind it appends instead: with three questions, index 5 puts the new
 * one at index 3.
 */
export const replaceQuestionAtIndexInQuizz = editOperation(
  ({ lesson, questionIndex, question, ...place }: GivenQuestion) =>
    changeQuizz(lesson, place, (quizz) => ({
      ...quizz,
      questions: quizz.questions?.[questionIndex]
        ? changeItem(quizz.questions, questionIndex, () => question)
        : [...(quizz.questions ?? []), question],
    })),
);

/**
 * An empty quiz passes undefined here, which counts as not untouched.
 */
const isUntouched = (question: AuthoredQuestion | undefined): boolean =>
  question?.type === 'simple' && !question.title;

/** An untouched last question makes room. */
export const addQuestionsToQuizz = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    quizzName: QuizzName,
    questions: readonly AuthoredQuestion[],
  ) =>
    changeQuizz(lesson, { notionIndex, quizzName }, (quizz) => {
      const present = quizz.questions ?? [];
      // With [A, blank] present, adding [B, C] gives [A, B, C]. Only the last place is looked at,
      // so a blank question further up stays.
      const kept = isUntouched(present.at(-1)) ? present.slice(0, -1) : present;
      return { ...quizz, questions: [...kept, ...questions] };
    }),
);

export const removeQuizzQuestion = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, quizzName: QuizzName, questionIndex: number) =>
    changeQuizz(lesson, { notionIndex, quizzName }, (quizz) => {
      const questions = removeFromList(quizz.questions ?? [], questionIndex);
      // A quiz left without questions loses its `type` but keeps its other settings, and
      // `questions` is then an empty list, not a missing one.
      return { ...(questions.length ? quizz : withoutFields(quizz, ['type'])), questions };
    }),
);

export const moveQuestion = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, quizzName: QuizzName, from: number, to: number) =>
    changeQuizz(lesson, { notionIndex, quizzName }, (quizz) => ({
      ...quizz,
      questions: reorderList(quizz.questions ?? [], from, to),
    })),
);

/**
 * Both names hold the same function, so a change to one changes the other.
 */
export const swapQuestion = moveQuestion;
