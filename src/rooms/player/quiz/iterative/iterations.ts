import type { Map } from 'immutable';
import { sortLessonsActiveByLastDate } from '@/core/model/lesson/sorts';
import type { Id } from '@/core/model/records/common';
import type { LessonActive } from '@/core/model/records/progress';
import type { Quizz } from '@/core/model/records/questions';

/** Earlier attempts that the quiz counted, the oldest first: later ones had no questions any more. */
export const listIterations = (
  history: Map<Id, LessonActive>,
  { iterativeMaxRetry }: Quizz,
): readonly LessonActive[] =>
  [...sortLessonsActiveByLastDate(history)].reverse().slice(0, iterativeMaxRetry || undefined);

/** What the service calls the attempt, else its place among the others. */
export const getIterationNumber = ({ version }: LessonActive, index: number): number => version ?? index + 1;
