/*
 * Writes into the lesson record when a question was shown and what was answered, and adds the
 * points that are due at once. An entry without results is made at the first showing; a reply then
 * either goes to the archived answers or becomes the final one. Both thunks fetch the current
 * record first, since the one handed in may be older than the last dispatch.
 */
import {
  addQuizzAnswer,
  addQuizzArchivedAnswer,
  buildQuizzNewAnswer,
} from '@/core/learner-api/progress/actions';
import {
  buildAnswerResult,
  getAnswer,
  isQuestionAnswered,
  isQuestionNeutral,
  NO_ANSWER_VALUE,
} from '@/core/model/answers/questionAnswers';
import { isAnswerValid } from '@/core/model/chapter/progress';
import { isAdaptiveLesson } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { getCurrentLessonActive } from '@/core/model/progress/recordSelectors';
import { getPointsForQuestion, hasLifeLeft } from '@/core/model/progress/scoring';
import { addQuizzPoints } from '@/core/model/quiz/pointActions';
import { hasManyLife, isQuizNeutral } from '@/core/model/quiz/rules';
import { QUIZZ_NAMES, type QuizzName } from '@/core/model/quiz/vocabularies';
import type { Id } from '@/core/model/records/common';
import type { Chapter } from '@/core/model/records/lessons';
import type { AnswerResult, LessonActive } from '@/core/model/records/progress';
import type { QuizzQuestion } from '@/core/model/records/questions';
import type { Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';

/** Keeps when the question was first shown. */
export const updateQuestionStartTimeStamp =
  ({
    lessonActive,
    questionId,
    quizzName,
  }: {
    readonly lessonActive: LessonActive;
    readonly questionId: Id;
    readonly quizzName: QuizzName;
  }): Thunk =>
  (dispatch) => {
    const startTimeStamp = Date.now();
    const current = dispatch(getCurrentLessonActive(lessonActive));
    // An entry that exists keeps its time: coming back to a question does not start its clock
    // again.
    if (!current || getAnswer(current, questionId)) return;
    // Empty results mean shown but not answered, so replyQuizz still accepts a reply.
    dispatch(addQuizzAnswer(current, { _questionId: questionId, results: [], startTimeStamp }, quizzName));
  };

interface Reply {
  readonly lesson?: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  readonly question: QuizzQuestion;
  readonly chapter: Chapter;
  /** Absent: the learner gave none. */
  readonly answerResults?: readonly AnswerResult[];
  readonly quizzName: QuizzName;
  /**
   * In a live session a wrong answer costs no life: it is final at once.
   */
  readonly isLiveSession?: boolean;
}

/** Stores an answer. While lives are left, a wrong one is set aside and the question comes again. */
export const replyQuizz =
  ({
    lesson,
    lessonActive,
    question,
    chapter,
    answerResults,
    quizzName,
    isLiveSession = false,
  }: Reply): Thunk =>
  (dispatch) => {
    const quizz = chapter[quizzName];
    const current = dispatch(getCurrentLessonActive(lessonActive));
    // Without a record there is nowhere to store the answer: it is reported and dropped, and the
    // screen goes on.
    if (!current) {
      captureException(new Error('Lesson active is null in replyQuizz'), {
        questionId: question._id,
        quizzName,
        chapterId: chapter._id,
        lessonId: lesson?._id,
      });
      return;
    }
    // Of two presses in the same moment only one answers. In a test each change of an answer is a new one.
    if (quizz?.type !== 'evaluation' && isQuestionAnswered(getAnswer(current, question._id))) return;
    // Giving no answer is stored as a result of its own, so it passes through the same steps as
    // any other.
    const results = answerResults ?? [buildAnswerResult({ question, value: NO_ANSWER_VALUE })];
    const answer = buildQuizzNewAnswer(current, question, results, quizzName);
    const isNeutral = isQuizNeutral(quizz);
    // In a neutral quiz nothing counts as wrong, so no life can be lost there.
    const isValid = isNeutral || isAnswerValid(chapter, answer);
    // Lives are counted on the record as it was before this answer. A wrong answer with a life
    // left is archived; with none left it falls through and is stored as final.
    const costsALife =
      !isValid &&
      !isLiveSession &&
      hasManyLife(quizz) &&
      hasLifeLeft({ chapter, quizzName, lessonActive: current });
    if (costsALife) {
      dispatch(addQuizzArchivedAnswer(current, answer, quizzName));
      // Leaving here keeps the question unanswered, so the check above lets the next try in, and
      // no points are added.
      return;
    }
    dispatch(addQuizzAnswer(current, { ...answer, endTimeStamp: Date.now() }, quizzName));
    // The answers of a test may change until it is handed in: their points come then.
    const isScoredNow = !isNeutral && !isQuestionNeutral(question) && quizz?.type !== 'evaluation';
    // A neutral quiz made isValid true, so validity alone would give points for it; isScoredNow
    // rules that out.
    if (!isScoredNow || !isValid || isAdaptiveLesson(lesson)) return;
    // Read once more, because the points are worked out on a record that must already hold this
    // answer and its end time.
    const answered = dispatch(getCurrentLessonActive(current));
    dispatch(addQuizzPoints(getPointsForQuestion(question, answered, quizzName === QUIZZ_NAMES.BEFORE)));
  };
