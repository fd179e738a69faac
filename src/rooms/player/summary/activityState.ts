import type { ActivityListEntry } from '@/core/learner-api/display/activityLists';
import {
  hasQuestionBeenAnswered,
  isQuestionAnswerValid,
  isQuestionNeutral,
} from '@/core/model/answers/questionAnswers';
import { isEvaluationQuizzCompleted, isQuizNeutral } from '@/core/model/quiz/rules';
import type { LessonActive } from '@/core/model/records/progress';
import type { QuizzQuestion } from '@/core/model/records/questions';

/** "Given" is an answer that nobody judges, or not here: an opinion, or the answers of a test. */
export type ActivityState = 'open' | 'given' | 'right' | 'wrong';

/** How a question went. Pages have no result. */
export const getActivityState = (
  { contentType, content, activity, _id }: ActivityListEntry,
  lessonActive: LessonActive | null | undefined,
): ActivityState => {
  if (contentType === 'contentPage' || activity.type === 'diagnostic' || !content) return 'open';
  if (content.type === 'evaluation')
    return isEvaluationQuizzCompleted({ lessonActive, quizzId: content._id }) ? 'given' : 'open';
  const question = activity as QuizzQuestion;
  const isNeutral = isQuizNeutral(content) || isQuestionNeutral(question);
  if (!hasQuestionBeenAnswered(lessonActive, _id))
    return lessonActive?.achieved === 100 && !isNeutral ? 'wrong' : 'open';
  if (isNeutral) return 'given';
  return isQuestionAnswerValid(question, lessonActive) ? 'right' : 'wrong';
};
