/*
 * Changes the type and the settings of a chapter's quizzes, and replaces or empties a whole quiz.
 * Changing the type does the most: it rebuilds the diagnostic, filters and marks the questions,
 * and resets lives and flags to fit the new type. Plain settings are written by `quizzField`,
 * whereas those that need a quiz to be there go through `setOnExisting`, which hands back the same
 * lesson when `getQuizzAt` finds none.
 */
import {
  ALLOWED_SURVEY_QUESTIONS,
  LIFE_QUIZZ_DEFAULT_LIFE,
  QUIZZ_TYPES,
  type QuizzName,
  type QuizzType,
} from '@/core/model/quiz/vocabularies';
import type { Id } from '@/core/model/records/common';
import type { AuthoredLesson, AuthoredQuestion, AuthoredQuizz } from '../records';
import { changeChapter, changeQuizz } from './changes';
import { ensureDiagnostic, ensureThemesExists } from './cleanup';
import { editOperation } from './lessonChanges';
import { withoutFields } from './paths';
import { getQuizzAt, type QuizzPlace } from './places';

// The two quizzes of a chapter and their settings.

interface LessonQuizz extends QuizzPlace {
  readonly lesson: AuthoredLesson;
}

/**
 * Types whose questions carry `survey: true`. Both also turn off `isPositioningQuiz` when they are
 * chosen.
 */
const SURVEY_TYPES: ReadonlySet<QuizzType> = new Set([QUIZZ_TYPES.SURVEY, QUIZZ_TYPES.DIAGNOSTIC]);
const SURVEY_QUESTIONS: ReadonlySet<string> = new Set(ALLOWED_SURVEY_QUESTIONS);

/** Outside a diagnostic no answer says anything of the learner. */
const withoutDiagnosticInfos = (question: AuthoredQuestion): AuthoredQuestion => ({
  ...question,
  ...(question.choices && {
    choices: question.choices.map((choice) => withoutFields(choice, ['diagnosticInfos'])),
  }),
});

/**
 * Only `survey` drops questions, and one without a type passes. A diagnostic keeps them all,
 * though its questions are marked as survey ones too. What is dropped here doesn't return when the
 * type is changed back, since the result replaces the stored list.
 */
const listQuestionsFor = (type: QuizzType, questions: readonly AuthoredQuestion[]) =>
  questions
    .filter((question) => type !== 'survey' || !question.type || SURVEY_QUESTIONS.has(question.type))
    .map((question) => ({
      ...(type === 'diagnostic' ? question : withoutDiagnosticInfos(question)),
      survey: SURVEY_TYPES.has(type),
    }));

/**
 * Leaving the diagnostic type discards the `diagnostic` record. Entering or keeping it fills the
 * record in first, because the themes are read from the result.
 */
const withDiagnosticFor = (type: QuizzType, quizz: AuthoredQuizz): AuthoredQuizz => {
  if (type !== 'diagnostic') return withoutFields(quizz, ['diagnostic']);
  const diagnostic = ensureDiagnostic(quizz.diagnostic);
  return { ...quizz, diagnostic: { ...diagnostic, themes: ensureThemesExists(diagnostic.themes) } };
};

/**
 * The order of the spreads matters: the fields below must win over those copied from the old quiz.
 * `lifeNumber` falls back to 1 for each type but `life`, so a custom number doesn't survive a
 * change of type. `isNeutral` is forced only for `iterative` and `question-list`; other types keep
 * the stored value.
 */
export const updateQuizzType = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, quizzName: QuizzName, type: QuizzType) =>
    changeQuizz(lesson, { notionIndex, quizzName }, (quizz) => ({
      ...withDiagnosticFor(type, quizz),
      type,
      lifeNumber: type === 'life' ? LIFE_QUIZZ_DEFAULT_LIFE : 1,
      questions: listQuestionsFor(type, quizz.questions ?? []),
      ...(SURVEY_TYPES.has(type) && { isPositioningQuiz: false }),
      ...(type === 'iterative' && { isNeutral: true }),
      ...(type === 'question-list' && { isNeutral: false }),
    })),
);

/**
 * `Field` ties the value to the field's own type, so `quizzField('random')` accepts only what
 * `random` may hold.
 */
const quizzField = <Field extends keyof AuthoredQuizz>(field: Field) =>
  editOperation(
    (lesson: AuthoredLesson, notionIndex: number, quizzName: QuizzName, value: AuthoredQuizz[Field]) =>
      changeQuizz(lesson, { notionIndex, quizzName }, (quizz) => ({ ...quizz, [field]: value })),
  );

export const updateQuizzRandom = quizzField('random');
export const updateQuizzQuestionNumber = quizzField('questionNumber');
export const updateQuizzLifeNumber = quizzField('lifeNumber');

/** These settings belong to a quiz that is there: they make none. */
const setOnExisting = (
  { lesson, notionIndex, quizzName }: LessonQuizz,
  fields: Partial<AuthoredQuizz>,
): AuthoredLesson =>
  getQuizzAt(lesson, { notionIndex, quizzName })
    ? changeQuizz(lesson, { notionIndex, quizzName }, (quizz) => ({ ...quizz, ...fields }))
    : lesson;

export const setQuizAsNeutral = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, quizzName: QuizzName, isNeutral: boolean) =>
    setOnExisting({ lesson, notionIndex, quizzName }, { isNeutral }),
);

/**
 * An omitted `delay` writes `maxDelay: undefined`, which clears the limit.
 */
export const updateQuizzMaxDelay = editOperation(
  ({ delay, ...place }: LessonQuizz & { readonly delay?: number }) =>
    setOnExisting(place, { maxDelay: delay }),
);

export const updateIterativeQuizIterativeMaxRetry = editOperation(
  ({ iterativeMaxRetry, ...place }: LessonQuizz & { readonly iterativeMaxRetry?: number }) =>
    setOnExisting(place, { iterativeMaxRetry }),
);

/**
 * The caller passes the current value, not the wanted one: true stores false, and an omitted value
 * stores true. The stored flag itself isn't read.
 */
export const toggleShouldReviewEachIteration = editOperation(
  ({ shouldReviewEach, ...place }: LessonQuizz & { readonly shouldReviewEach?: boolean }) =>
    setOnExisting(place, { shouldReviewEach: !shouldReviewEach }),
);

export const toggleShouldReviewLastIteration = editOperation(
  ({ shouldReviewLast, ...place }: LessonQuizz & { readonly shouldReviewLast?: boolean }) =>
    setOnExisting(place, { shouldReviewLast: !shouldReviewLast }),
);

export const updateNotionEntryQuizzAllowPositionning = editOperation(
  (lesson: AuthoredLesson, chapterId: Id, isPositioningQuiz: boolean): AuthoredLesson | undefined => {
    // A lesson without `chapters` gives undefined here, which has to become -1 as well; otherwise
    // the check below would let it through.
    const notionIndex = lesson.chapters?.findIndex(({ _id }) => _id === chapterId) ?? -1;
    return notionIndex < 0
      ? undefined
      : setOnExisting({ lesson, notionIndex, quizzName: 'entryQuizz' }, { isPositioningQuiz });
  },
);

/**
 * Writes at chapter level, so nothing of the former quiz is merged into the new one.
 */
export const replaceQuizz = editOperation(
  ({ lesson, notionIndex, quizzName, quizz }: LessonQuizz & { readonly quizz: AuthoredQuizz }) =>
    changeChapter(lesson, notionIndex, (chapter) => ({ ...chapter, [quizzName]: quizz })),
);

export const createQuizzFromQuizz = replaceQuizz;

/**
 * The quiz record stays in the chapter with its remaining settings, such as `lifeNumber`; only the
 * listed fields go.
 */
export const removeQuizz = editOperation(({ lesson, notionIndex, quizzName }: LessonQuizz) =>
  getQuizzAt(lesson, { notionIndex, quizzName })
    ? changeQuizz(lesson, { notionIndex, quizzName }, (quizz) =>
        withoutFields(quizz, ['questions', 'random', 'questionNumber', 'diagnostic', 'type']),
      )
    : lesson,
);
