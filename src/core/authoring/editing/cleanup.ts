/*
 * Supplies defaults for absent parts of a lesson and brings quizzes, questions and choices into a
 * consistent form. The ensure functions hand back what they get unless it is null or undefined, so
 * edits can go on without checking for gaps in the data. The cleanup functions build new records
 * and leave their input untouched. For diagnostics the order matters: the quiz must have its first
 * axis before its questions are cleaned, because the points without an axis take the identifier of
 * that one.
 */
import { getOrderedGapsTag } from '@/core/model/answers/gapFillAnswers';
import type { QuizzQuestion } from '@/core/model/records/questions';
import { createDefaultChoices, createDefaultQuestion, createSwipeCardsChoice } from '../factories/questions';
import { createDefaultAxis, createDefaultQuizz } from '../factories/quizzes';
import type {
  AuthoredAxis,
  AuthoredChoice,
  AuthoredDiagnostic,
  AuthoredQuestion,
  AuthoredQuizz,
  AuthoredSwipeCards,
  AuthoredTheme,
} from '../records';
import { withoutFields } from './paths';

// What the edit operations put in the place of missing pieces, and what makes pieces fit to be saved.

type DiagnosticInfos = NonNullable<AuthoredChoice['diagnosticInfos']>;

export const ensureQuizzExists = (quizz: AuthoredQuizz | undefined): AuthoredQuizz =>
  quizz ?? createDefaultQuizz();
/**
 * The quiz goes to the factory only when the question is missing; an existing question is returned
 * as it is, whatever the quiz.
 */
export const ensureQuestionExist = (
  question: AuthoredQuestion | undefined,
  quizz: AuthoredQuizz | undefined,
): AuthoredQuestion => question ?? createDefaultQuestion(quizz);
export const ensureSwipeCardsExist = (swipeCards: AuthoredSwipeCards | undefined): AuthoredSwipeCards =>
  swipeCards ?? createSwipeCardsChoice();
export const ensureChoiceExist = (choice: AuthoredChoice | undefined): AuthoredChoice => choice ?? {};
export const ensureDiagnostic = (diagnostic: AuthoredDiagnostic | undefined): AuthoredDiagnostic =>
  diagnostic ?? {};
export const ensureDiagInfos = (infos: DiagnosticInfos | undefined): DiagnosticInfos => infos ?? [];
export const ensureThemesExists = (themes: readonly AuthoredTheme[] | undefined): readonly AuthoredTheme[] =>
  themes ?? [];

/** No answer is the right one any more. */
export const resetChoices = (
  choices: readonly AuthoredChoice[] = createDefaultChoices(),
): readonly AuthoredChoice[] => choices.map((choice) => ({ ...choice, good: false }));

/** Identifiers that only the editor knows do not reach the service. */
export const removeTempId = <Piece extends { readonly _id?: string }>(piece: Piece): Piece =>
  withoutFields(piece, piece._id?.includes('local-') ? ['_pid', '_id'] : ['_pid']);

/**
 * A missing quiz, a missing diagnostic and an empty list of axes all give undefined, which
 * cleanupDiagnosticQuestion takes as a reason to change nothing.
 */
export const getQuizzFirstAxis = (quizz: AuthoredQuizz | undefined): AuthoredAxis | undefined =>
  quizz?.diagnostic?.axes?.[0];

/** Marks without a gap leave the text, and gaps without a mark leave the question. */
export const cleanupGapFillQuestion = (question: AuthoredQuestion): AuthoredQuestion => {
  const { gapFill } = question;
  if (!gapFill) return question;
  const { gaps = [], text: oldText = '' } = gapFill;
  // The pattern is a plain string, so the dollar sign and brackets in it need no escaping, and
  // each pass takes out one mark. With the single gap g1, a text holding g1 and g10 loses just the
  // mark of g10.
  const text = getOrderedGapsTag(question as QuizzQuestion)
    .filter((tag) => !gaps.some((gap) => gap.tag === tag))
    .reduce((left, tag) => left.replace(`$[gap-start](${tag})[gap-end]`, ''), oldText);
  // Gaps are compared with the shortened text, by the whole mark: a search for g1 alone would also
  // find g10. A gap with an empty tag goes too. Choices lose their editor identifiers here, while
  // a gap without choices is passed on as it is.
  return {
    ...question,
    gapFill: {
      ...gapFill,
      text,
      gaps: gaps
        .filter(({ tag }) => tag && text.includes(`$[gap-start](${tag})[gap-end]`))
        .map((gap) => (gap.choices ? { ...gap, choices: gap.choices.map(removeTempId) } : gap)),
    },
  };
};

/** A diagnostic scores on at least one axis. */
export const cleanupDiagnosticQuizz = (quizz?: AuthoredQuizz): AuthoredQuizz => {
  const diagnostic = ensureDiagnostic(quizz?.diagnostic);
  // An empty list counts like a missing one, hence the test on length. Existing axes are kept, so
  // a second cleanup adds no further axis.
  const axes = diagnostic.axes?.length ? diagnostic.axes : [createDefaultAxis('Axe1')];
  // The diagnostic comes after the spread so that it replaces the one in the quiz, or in the
  // default quiz when none was given.
  return { ...ensureQuizzExists(quizz), diagnostic: { ...diagnostic, axes } };
};

/** Points that name no axis count on the first one. */
export const cleanupDiagnosticQuestion = <Question extends AuthoredQuestion | undefined>(
  question: Question,
  quizz: AuthoredQuizz | undefined,
): Question => {
  const axis = getQuizzFirstAxis(quizz);
  // The same object comes back when there is no axis or no choice, so callers can compare by
  // reference.
  if (!axis || !question?.choices?.length) return question;
  // An empty _axisId is replaced like a missing one, while an entry that names an axis keeps it. A
  // choice without entries ends up with an empty list.
  const choices = question.choices.map((choice) => ({
    ...choice,
    diagnosticInfos: ensureDiagInfos(choice.diagnosticInfos).map((info) => ({
      ...info,
      _axisId: info._axisId || axis._id,
    })),
  }));
  return { ...question, choices };
};
