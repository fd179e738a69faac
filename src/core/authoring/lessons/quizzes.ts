/*
 * Reads quizzes and their parts from chapters, questions and lessons that may be missing. Most
 * readers answer with one shared empty list where there is nothing, so callers can loop without a
 * check. The exceptions are the readers for choices and for a quiz's question, which give
 * undefined.
 */
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import { memo } from '@/helpers/memo';
import { getQuestionAt } from '../editing/places';
import type {
  AuthoredAcceptedAnswer,
  AuthoredAxis,
  AuthoredChapter,
  AuthoredChoice,
  AuthoredLesson,
  AuthoredQuestion,
  AuthoredQuizz,
  AuthoredSwipeCard,
  AuthoredSwipeCardChoice,
  AuthoredTheme,
} from '../records';

type MaybeChapter = AuthoredChapter | null | undefined;
type MaybeQuestion = AuthoredQuestion | null | undefined;
type MaybeQuizz = AuthoredQuizz | null | undefined;

/**
 * Being one constant, it keeps the result identical between calls that find nothing.
 */
const NO_ITEMS: readonly never[] = [];

export const getQuizzQuestions = (chapter: MaybeChapter): readonly AuthoredQuestion[] =>
  chapter?.quizz?.questions ?? NO_ITEMS;
export const getEntryQuizzQuestions = (chapter: MaybeChapter): readonly AuthoredQuestion[] =>
  chapter?.entryQuizz?.questions ?? NO_ITEMS;

/**
 * The quiz name is itself the property read from the chapter, so the same code serves each quiz
 * that a chapter can have.
 */
export const getQuizzDiagnosticThemes = (
  chapter: MaybeChapter,
  quizzName: QuizzName,
): readonly AuthoredTheme[] => chapter?.[quizzName]?.diagnostic?.themes ?? NO_ITEMS;
export const getQuizzDiagnosticAxes = (
  chapter: MaybeChapter,
  quizzName: QuizzName,
): readonly AuthoredAxis[] => chapter?.[quizzName]?.diagnostic?.axes ?? NO_ITEMS;

/** Two entries a chapter, whether it has the quizzes or not. */
export const getAllQuizzFromLessonAsList = memo(
  (lesson: AuthoredLesson | null | undefined): readonly (AuthoredQuizz | undefined)[] =>
    (lesson?.chapters ?? NO_ITEMS).flatMap(({ entryQuizz, quizz }: AuthoredChapter) => [entryQuizz, quizz]),
);

export const questionChoices = (question: MaybeQuestion): readonly AuthoredChoice[] | undefined =>
  question?.choices;
/**
 * Looks at the first question only, and later ones are ignored.
 */
export const quizzChoices = (quizz: MaybeQuizz): readonly AuthoredChoice[] | undefined =>
  questionChoices(quizz?.questions?.[0]);
/**
 * Gives the first question only if it has a list of choices. An empty list is truthy and is
 * enough, while a question without the list gives undefined.
 */
export const quizzQuestion = (quizz: MaybeQuizz): AuthoredQuestion | undefined =>
  quizzChoices(quizz) && quizz?.questions?.[0];

export const getSwipeCardsChoices = (question: MaybeQuestion): readonly AuthoredSwipeCardChoice[] =>
  question?.swipeCards?.choices ?? NO_ITEMS;
export const getSwipeCardsCards = (question: MaybeQuestion): readonly AuthoredSwipeCard[] =>
  question?.swipeCards?.cards ?? NO_ITEMS;

/**
 * A missing lesson, question or free text all end in the shared empty list.
 */
export const selectAcceptedAnswersForLessonQuestion = (
  lesson: AuthoredLesson | null | undefined,
  notionIndex: number,
  quizzName: QuizzName,
  questionIndex: number,
): readonly AuthoredAcceptedAnswer[] =>
  (lesson && getQuestionAt(lesson, { notionIndex, quizzName, questionIndex })?.freeText?.acceptedAnswers) ??
  NO_ITEMS;
