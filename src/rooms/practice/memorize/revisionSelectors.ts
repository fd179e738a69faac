/*
 * Works out from the state which questions can be revised, how the session stands, and which
 * record belongs to it. Both quiz selectors share scoreSession, but on different questions:
 * availableQuizzes uses the present pool, currentRevisionQuizzes the questions stored with the
 * session. The actions build on the same functions, so screens and points follow one idea of a
 * right answer.
 */
import type { Map } from 'immutable';
import { createSelector } from 'reselect';
import { isAnswerValid, isQuestionNeutral } from '@/core/model/answers/questionAnswers';
import type { Id } from '@/core/model/records/common';
import type { AnswerResult } from '@/core/model/records/progress';
import type { RevisionQuestion } from '@/core/model/records/questions';
import type { AppState } from '@/core/store/state/AppState';
import type { Revision, RevisionAnswer } from '@/core/store/state/activity';
import { memo } from '@/helpers/memo';

type QuestionsById = Map<Id, RevisionQuestion>;
type AnswersById = Map<Id, RevisionAnswer>;

export interface RevisionFilters {
  readonly categoryIds?: readonly Id[];
}

interface SessionScore {
  readonly pointsWon: number;
  /** Per cent of the answers that are right. */
  readonly successRatio: number;
  readonly answers: AnswersById;
}

const filterQuestions = memo((questions: QuestionsById, filters: RevisionFilters | undefined) => {
  // No filters, or an empty list, gives an empty set, which means all categories. Otherwise one
  // shared category is enough, and a question without categories drops out.
  const wanted = new Set(filters?.categoryIds);
  return questions.filter(
    (question) =>
      !isQuestionNeutral(question) &&
      (wanted.size === 0 || Boolean(question._categoryIds?.some((id) => wanted.has(id)))),
  );
});

/**
 * The start time is a fixed 0 because only the results matter here. It serves both the running
 * score and the late count in endLostRevisions.
 */
export const isRightAnswer = (question: RevisionQuestion, results: readonly AnswerResult[]): boolean =>
  isAnswerValid(question, { _questionId: question._id, results, startTimeStamp: 0 });

const scoreSession = memo((questions: QuestionsById, answers: AnswersById): SessionScore => {
  // Answers not yet validated count neither as right nor as given.
  const given = [...answers.values()].filter(({ validated }) => validated);
  const pointsWon = given.filter(({ _questionId, results }) => {
    const question = questions.get(_questionId);
    return question && isRightAnswer(question, results);
  }).length;
  // The ratio is taken over the answers given, not over all questions: 3 right out of 4 given make
  // 3 points and 75 per cent. With none given it is 0, where the division would yield NaN.
  return { pointsWon, successRatio: given.length ? (pointsWon / given.length) * 100 : 0, answers };
});

/** What can be revised, and how the session stands on these questions. */
export const availableQuizzes = (
  { revision, revisions }: AppState,
  filters?: RevisionFilters,
): SessionScore & { readonly questions: QuestionsById } => {
  const questions = filterQuestions(revisions.questions, filters);
  return { ...scoreSession(questions, revision.answers), questions };
};

/** The session's questions in the order in which they are played. */
export const currentRevisionQuizzes: (
  state: AppState,
) => SessionScore & { readonly questions: readonly RevisionQuestion[] } = createSelector(
  [
    ({ revision }: AppState) => revision.questions,
    ({ revision }: AppState) => revision.questionIds,
    ({ revision }: AppState) => revision.answers,
  ],
  (questions, questionIds, answers) => ({
    ...scoreSession(questions, answers),
    questions: questionIds.flatMap((id) => questions.get(id) ?? []),
  }),
);

/**
 * Looks at the whole pool, before neutral questions and categories are filtered out.
 */
export const hasRevisionQuestions = ({ revisions }: AppState): boolean => !revisions.questions.isEmpty();

/** The record of the session under way. The latest date would not do: a clock may have run ahead before. */
export const activeRevision = ({ revisions, revision }: AppState): Revision | undefined =>
  revisions.revisions.findLast(({ startTimeStamp }) => startTimeStamp === revision.startTime);

/**
 * Accepts a missing question, so a caller needn't check first whether there is a current one.
 */
export const getRevisionAnswer = (
  answers: AnswersById,
  question: RevisionQuestion | undefined,
): RevisionAnswer | undefined => (question ? answers.get(question._id) : undefined);
