/*
 * Joins the lessons of the sibling modules into one flat list. Importing it builds all of those
 * lessons, so an error thrown while one module loads, such as a subtitle file that can't be read,
 * stops the whole list.
 */
import { accessRuleLessons } from './accessRules';
import { battleLessons } from './battleLessons';
import type { Lesson } from './builders';
import { choiceQuestionLessons } from './choiceQuestions';
import { guidedLessons } from './guided';
import { mediaPageLessons } from './mediaPages';
import { pageTypeLessons } from './pageTypes';
import { pictureQuestionLessons } from './pictureQuestions';
import { quizTypeLessons } from './quizTypes';
import { sessionLessons } from './sessionLessons';
import { typedQuestionLessons } from './typedQuestions';

/**
 * The order is that of the groups, not of the lesson numbers: lesson 58 from the guided group
 * comes before lesson 22 from the media pages. Nothing here sorts the list or checks that a number
 * is used once.
 */
export const lessons: readonly Lesson[] = [
  ...choiceQuestionLessons,
  ...pictureQuestionLessons,
  ...typedQuestionLessons,
  ...quizTypeLessons,
  ...battleLessons,
  ...guidedLessons,
  ...pageTypeLessons,
  ...mediaPageLessons,
  ...accessRuleLessons,
  ...sessionLessons,
];
