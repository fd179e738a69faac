import { accessRuleLessons } from './accessRules';
import type { Lesson } from './builders';
import { guidedLessons } from './guided';
import { pageTypeLessons } from './pageTypes';
import { questionTypeLessons } from './questionTypes';
import { quizTypeLessons } from './quizTypes';

export const lessons: readonly Lesson[] = [
  ...questionTypeLessons,
  ...quizTypeLessons,
  ...guidedLessons,
  ...pageTypeLessons,
  ...accessRuleLessons,
];

export const getLesson = (lessonId: string): Lesson | undefined =>
  lessons.find(({ _id }) => _id === lessonId);
