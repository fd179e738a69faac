/*
 * Decides whether a question shows its feedback. One function is the bare rule over flags; the
 * other finds the quiz and question in the lesson, derives those flags from the learner's record
 * and applies the rule.
 */
import { getAnswer, isQuestionAnswered, isQuestionNeutral } from '@/core/model/answers/questionAnswers';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isAchieved } from '@/core/model/progress/scoring';
import { isQuizNeutral, selectedQuestions } from '@/core/model/quiz/rules';
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import type { LessonActive } from '@/core/model/records/progress';

interface FeedbackInputs {
  readonly isNeutralQuestion: boolean;
  readonly lessonIsAchieved: boolean;
  readonly questionIsAnswered: boolean;
  /**
   * Outranks the other flags, even `isLive`.
   */
  readonly hideFeedback?: boolean;
  /**
   * Shows feedback even for a neutral or unanswered question.
   */
  readonly isLive?: boolean;
}

/** Does the learner see what was right? */
export const computeFeedbackVisibility = ({
  isNeutralQuestion,
  lessonIsAchieved,
  questionIsAnswered,
  hideFeedback = false,
  isLive = false,
}: FeedbackInputs): boolean =>
  !hideFeedback && (isLive || (!isNeutralQuestion && (lessonIsAchieved || questionIsAnswered)));

interface QuestionPlace {
  readonly lesson?: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  readonly chapterIndex: number;
  readonly questionIndex: number;
  readonly quizName: QuizzName;
  readonly isLive?: boolean;
  /**
   * Lifts the hiding that applies to tests; the question must still pass the rest of the rule.
   */
  readonly isReviewingUser?: boolean;
}

export const getQuestionAnswerState = ({
  lesson,
  lessonActive,
  chapterIndex,
  questionIndex,
  quizName,
  isLive,
  isReviewingUser = false,
}: QuestionPlace): { readonly isFeedbackVisible: boolean } => {
  const quizz = lesson?.chapters?.[chapterIndex]?.[quizName];
  // `questionIndex` counts within the questions selected for this attempt, so it must not be used
  // on `quizz.questions`.
  const question = selectedQuestions(quizz, lessonActive)[questionIndex];
  // A place that leads to no quiz or question shows no feedback.
  if (!quizz || !question) return { isFeedbackVisible: false };
  return {
    isFeedbackVisible: computeFeedbackVisibility({
      isLive,
      isNeutralQuestion: isQuizNeutral(quizz) || isQuestionNeutral(question),
      lessonIsAchieved: isAchieved(lesson, lessonActive),
      questionIsAnswered: isQuestionAnswered(getAnswer(lessonActive, question._id)),
      hideFeedback: quizz.type === 'evaluation' && !isReviewingUser,
    }),
  };
};
