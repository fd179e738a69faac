/*
 * Builds records and whole states for tests. Each maker spreads the given fields over its
 * defaults, so a field that is named wins, even when its value is undefined. The records can be
 * keyed with byId and put into the slices that makeState takes.
 */
import { Map } from 'immutable';
import { buildReducers } from '@/core/store/reducers';
import type { AppState } from '@/core/store/state/AppState';
import type { DecoratedLesson } from '../lesson/types';
import type { Chapter } from '../records/lessons';
import type { Answer, AnswerResult, LessonActive } from '../records/progress';
import type { Quizz, QuizzQuestion } from '../records/questions';

// Small records for tests: only what a test names differs from an ordinary one.

export const makeQuestion = (fields: Partial<QuizzQuestion> = {}): QuizzQuestion => ({
  _id: 'question',
  type: 'simple',
  choices: [
    { _id: 'a', value: 1, good: true },
    { _id: 'b', value: 2 },
  ],
  ...fields,
});

export const makeQuizz = (questions: readonly QuizzQuestion[], fields: Partial<Quizz> = {}): Quizz => ({
  _id: 'quizz',
  type: 'question-list',
  questions,
  ...fields,
});

export const makeChapter = (fields: Partial<Chapter> = {}): Chapter => ({ _id: 'chapter', ...fields });

export const makeLesson = (fields: Partial<DecoratedLesson> = {}): DecoratedLesson => ({
  _id: 'lesson',
  chapters: [],
  ...fields,
});

/**
 * The two times lie 4000 apart. Without results the list is empty, which stands for a question
 * that was shown but not answered.
 */
export const makeAnswer = (questionId: string, ...results: readonly AnswerResult[]): Answer => ({
  _questionId: questionId,
  startTimeStamp: 1000,
  endTimeStamp: 5000,
  results,
});

export const makeRecord = (fields: Partial<LessonActive> = {}): LessonActive => ({
  clientId: 'record',
  _userId: 'user',
  _lessonId: 'lesson',
  ...fields,
});

/**
 * When two items share an _id, the later one stays.
 */
export const byId = <Item extends { readonly _id: string }>(...items: readonly Item[]): Map<string, Item> =>
  Map(items.map((item) => [item._id, item]));

/** The state of a fresh start, with some slices changed. */
export const makeState = (
  slices: { readonly [Key in keyof AppState]?: Partial<AppState[Key]> } = {},
): AppState => {
  // The real reducers run on an undefined state, so each slice starts with its own initial value.
  const initial = buildReducers()(undefined, { type: 'START' });
  // Merged one level deep: a field that is named replaces the initial one whole, and the other
  // fields of that slice stay.
  const changed = Object.entries(slices).map(([key, slice]) => [
    key,
    { ...(initial as unknown as Record<string, object>)[key], ...slice },
  ]);
  return { ...initial, ...Object.fromEntries(changed) };
};
