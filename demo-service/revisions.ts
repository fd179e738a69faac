/*
 * Counts the right answers a person has given in revisions, looking up each answer's question in
 * its lesson and judging it by the rule that also serves attempts. The number is worked out anew
 * from the kept revisions on each call.
 */
import type { AnswerResult } from '../src/core/model/records/progress';
import type { Data } from './data';
import { findLesson } from './lessons';
import { isRight } from './rules/scoring';

interface RevisionAnswer {
  readonly _lessonId: string;
  readonly _questionId: string;
  readonly results: readonly AnswerResult[];
}

const isRightAnswer = ({ _lessonId, _questionId, results }: RevisionAnswer): boolean => {
  // An unknown lesson or question makes the answer wrong rather than throwing.
  const question = (findLesson(_lessonId)?.chapters ?? [])
    .flatMap(({ quizz }) => quizz?.questions ?? [])
    .find(({ _id }) => _id === _questionId);
  return question !== undefined && isRight(question, results);
};

/** What somebody has won by revising: a point for each right answer. */
export const getRevisionPoints = (data: Data, personId: string): number =>
  data
    .getKept('revision')
    .filter(({ _userId }) => _userId === personId)
    .flatMap(({ answers }) => (answers ?? []) as readonly RevisionAnswer[])
    .filter(isRightAnswer).length;
