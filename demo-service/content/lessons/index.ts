import { accessRuleLessons } from './accessRules';
import type { Lesson } from './builders';
import { choiceQuestionLessons } from './choiceQuestions';
import { guidedLessons } from './guided';
import { mediaPageLessons } from './mediaPages';
import { pageTypeLessons } from './pageTypes';
import { pictureQuestionLessons } from './pictureQuestions';
import { quizTypeLessons } from './quizTypes';
import { sessionLessons } from './sessionLessons';
import { typedQuestionLessons } from './typedQuestions';

export const lessons: readonly Lesson[] = [
  ...choiceQuestionLessons,
  ...pictureQuestionLessons,
  ...typedQuestionLessons,
  ...quizTypeLessons,
  ...guidedLessons,
  ...pageTypeLessons,
  ...mediaPageLessons,
  ...accessRuleLessons,
  ...sessionLessons,
];
