/*
 * Checks which lesson a sprint goes on with after the current one, and which it begins with. Both
 * tables build their lessons with the makers and compare the pick with the expected lesson.
 */
import { Map } from 'immutable';
import { getFirstChallengeLesson } from '@/core/model/lesson/challengeLessons';
import { getNextAvailableLesson } from '@/core/model/lesson/lists';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { makeChapter, makeLesson, makeQuestion, makeQuizz } from '@/core/model/testing/makers';

/**
 * Chapters with one question, so that a lesson has something to play and the other fields decide
 * the case.
 */
const opened = [makeChapter({ quizz: makeQuizz([makeQuestion()]) })];
const current = makeLesson({ _id: 'current', chapters: opened });

it.each<readonly [string, Partial<DecoratedLesson>, boolean]>([
  ['a lesson that was never opened on this device', { chapters: undefined, nbQuestions: 3 }, true],
  ['one that was', { chapters: opened }, true],
  ['one that is only taught in sessions', { chapters: [], nbQuestions: 0 }, false],
  ['a battle', { chapters: opened, playMode: 'battle' }, false],
  ['a lesson with a single attempt', { chapters: opened, maxRetry: 1 }, false],
  ['one with a minimum time', { chapters: opened, timeManagement: { hasMinimumTimeToFinish: true } }, false],
  ['one that opens with a code', { chapters: opened, activationMode: 'code' }, false],
  ['one that is done', { chapters: opened, lessonAchieved: true }, false],
])('a sprint goes on with %s: %#', (_case, fields, isNext) => {
  const other = makeLesson({ _id: 'other', ...fields });
  // The current lesson is in the list too, so `undefined` also proves that it is not proposed
  // again.
  expect(getNextAvailableLesson([other, current], current)).toBe(isNext ? other : undefined);
});

// A lesson without a rank comes before the ranked ones, and a lower rank before a higher one,
// whatever the order of entry. With no ranks at all, Beta is expected before Alpha.
it.each([
  [{ Two: 2, One: 1, None: undefined }, 'None'],
  [{ Two: 2, One: 1 }, 'One'],
  [{ Alpha: undefined, Beta: undefined }, 'Beta'],
])('of the ranks %j a sprint begins with %s', (ranks, expected) => {
  const lessons = Object.entries(ranks).map(([title, rank]) =>
    makeLesson({ _id: title, title, rank, chapters: opened }),
  );
  expect(getFirstChallengeLesson(Map(lessons.map((lesson) => [lesson._id, lesson])))?.title).toBe(expected);
});
