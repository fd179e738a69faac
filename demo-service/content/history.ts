import type { Progress, Records } from '../data';
import { evaluate } from '../rules/scoring';
import { id } from './ids';
import type { Question } from './lessons/builders';
import { type PlacedLesson, placedLessons } from './tracks';

const DAY = 86_400_000;
const ALEX = id('person', 1);

interface Gap {
  readonly type: string;
  readonly choices?: readonly { readonly value: number; readonly good: boolean }[];
  readonly freeNumber?: { readonly value: number };
  readonly freeText?: { readonly acceptedAnswers: readonly { readonly value: { readonly en: string } }[] };
}

interface Result {
  readonly type: string;
  readonly value: unknown;
}

const getRightGap = ({ type, choices, freeNumber, freeText }: Gap): Result => {
  if (type === 'free-number') return { type: 'number', value: freeNumber?.value };
  if (type === 'free-text') return { type: 'text', value: freeText?.acceptedAnswers[0]?.value.en };
  return { type: 'choice-ref', value: choices?.find(({ good }) => good)?.value };
};

const getRightResults = (question: Question): readonly Result[] => {
  if (question.type === 'gap-fill')
    return (question.gapFill as { readonly gaps: readonly Gap[] }).gaps.map(getRightGap);
  const choices = (question.choices ?? []) as readonly { readonly value: number; readonly good: boolean }[];
  const toResults = (values: readonly number[]) => values.map((value) => ({ type: 'choice-ref', value }));
  if (question.type === 'order') return toResults(choices.map(({ value }) => value));
  if (choices.length) return toResults(choices.filter(({ good }) => good).map(({ value }) => value));
  return [{ type: 'text', value: 'ok' }];
};

const getWrongResults = (question: Question): readonly Result[] => {
  const wrong = (
    (question.choices ?? []) as readonly { readonly value: number; readonly good: boolean }[]
  ).find(({ good }) => !good);
  return [{ type: 'choice-ref', value: wrong?.value ?? -1 }];
};

type Outcome = 'success' | 'failure' | 'half';

const play = (lesson: PlacedLesson, outcome: Outcome, daysAgo: number): Progress => {
  const start = Date.now() - daysAgo * DAY;
  const at = (step: number): number => start + step * 20_000;
  const questions = lesson.chapters.flatMap(({ quizz }) => quizz?.questions ?? []);
  const answered = outcome === 'half' ? questions.slice(0, 1) : questions;
  const isFinished = outcome !== 'half';
  const record = {
    _id: id('other', 90_000_000 + lesson.rank),
    clientId: `history-${lesson.rank}`,
    _userId: ALEX,
    _lessonId: lesson._id,
    lessonVersion: 1,
    attemptNumber: lesson._id === id('lesson', 1) ? 2 : 1,
    entryQuizzAnswers: lesson.chapters.flatMap(({ entryQuizz }) =>
      (entryQuizz?.questions ?? []).map((question, index) => ({
        _questionId: question._id,
        startTimeStamp: at(index),
        endTimeStamp: at(index + 1),
        results: getRightResults(question),
      })),
    ),
    answers: answered.map((question, index) => ({
      _questionId: question._id,
      startTimeStamp: at(index + 2),
      endTimeStamp: at(index + 3),
      results: outcome === 'failure' && index > 0 ? getWrongResults(question) : getRightResults(question),
    })),
    viewedContent: lesson.chapters
      .filter(({ hasContent }) => hasContent)
      .map(({ _id }) => ({ _chapterId: _id, viewed: true, startTimeStamp: at(0), endTimeStamp: at(1) })),
    viewedContentPages: lesson.chapters.flatMap(({ contentPages }) =>
      contentPages.map(({ _id }) => ({
        _contentPageId: _id as string,
        viewed: true,
        startTimeStamp: at(1),
        endTimeStamp: at(2),
      })),
    ),
    achieved: isFinished ? 100 : 0,
    stats: {
      progressInPercent: isFinished ? 100 : 50,
      success: outcome === 'success',
      isPerfectScore: outcome === 'success',
    },
    nbLessonSuccess: outcome === 'success' ? 1 : 0,
    timeSpent: 180_000,
    startDate: new Date(start).toISOString(),
    lastDate: new Date(start + 200_000).toISOString(),
    isHistory: true,
  };
  return { ...record, ...evaluate(lesson, record) };
};

/** Two months of Alex's learning. */
export const fillHistory = (records: Records): void => {
  const outcomes: readonly (readonly [number, Outcome, number])[] = [
    [1, 'success', 40],
    [2, 'failure', 12],
    [3, 'half', 2],
    [4, 'success', 30],
    [8, 'success', 21],
    [18, 'success', 55],
    [21, 'success', 58],
  ];
  for (const [number, outcome, daysAgo] of outcomes) {
    const lesson = placedLessons.find(({ _id }) => _id === id('lesson', number));
    if (lesson) records.progress.push(play(lesson, outcome, daysAgo));
  }
};
