/*
 * Runs one step of a lesson's quiz: it picks the question at questionIndex, decides which stage to
 * show and turns answers into dispatched replies. Question hands its results to validate, which
 * records them and, for neutral or diagnostic questions, also moves on. The index is a prop, so
 * turnTo changes it by a route action and not by state. A history still loading and the stage
 * pages take the place of the question; tests, positioning and iterative quizzes add their own
 * bar, modal or button.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { exitReviewLessonQuiz } from '@/common/navigation/lesson/lessonNavigation';
import {
  goToLessonChapterDiagnosticSimple,
  goToLessonQuizzSimple,
} from '@/common/navigation/lesson/routeActions';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { isQuestionNeutral } from '@/core/model/answers/questionAnswers';
import { isLastChapter } from '@/core/model/lesson/progression';
import { getRemainingTimeByCid } from '@/core/model/progress/recordSelectors';
import { isAchieved } from '@/core/model/progress/scoring';
import {
  isEvaluationQuizzElapsed,
  isLastQuestionDiagnostic,
  isQuizNeutral,
  selectedQuestions,
} from '@/core/model/quiz/rules';
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import type { Chapter } from '@/core/model/records/lessons';
import type { AnswerResult } from '@/core/model/records/progress';
import type { Quizz, QuizzQuestion } from '@/core/model/records/questions';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { LessonScreenProps } from '@/rooms/player/stack/lessonContext';
import { EvaluationBottomBar } from './evaluation/EvaluationBottomBar';
import { handInEvaluation } from './evaluation/handInEvaluation';
import { getQuestionAnswerState } from './feedbackRule';
import { IterativeQuizActionBtn } from './iterative/IterativeQuizActionBtn';
import { QuizzHistoryStatus } from './iterative/QuizzHistoryStatus';
import { useQuizzHistory } from './iterative/useQuizzHistory';
import { hasPassedPositioning } from './positioning/hasPassedPositioning';
import { PositioningQuizzSuccessModal } from './positioning/PositioningQuizzSuccessModal';
import { Question } from './Question';
import { QuizzStagePage } from './QuizzStagePage';
import { getQuizzStage } from './quizzStage';
import { replyQuizz } from './recordAnswers';
import { useJournaledAnswer } from './useJournaledAnswer';
import { useNextStep } from './useNextStep';

interface LessonQuizzScreenProps {
  readonly screen: LessonScreenProps;
  readonly chapter: Chapter;
  readonly chapterIndex: number;
  /**
   * Counted from 0 in the list that selectedQuestions gives: with 5 questions, 4 is the last.
   */
  readonly questionIndex: number;
  readonly quizz: Quizz;
  readonly quizzName: QuizzName;
}

/** One question of a quiz after the other. */
export const LessonQuizzScreen = ({
  screen,
  chapter,
  chapterIndex,
  questionIndex,
  quizz,
  quizzName,
}: LessonQuizzScreenProps) => {
  const dispatch = useAppDispatch();
  const design = useAppSelector(getDesign);
  const isPreview = useAppSelector(isPreviewEnvironment);
  const { lesson, lessonActive, reviewedUserId, reviewedLessonActiveId } = screen;
  const { lessonId, sessionId, selectedBattleId, challenge, soloMode } = screen;
  const lessonParams = { lessonId, sessionId, selectedBattleId, challenge, soloMode };
  const remainingTime = useAppSelector((state) =>
    getRemainingTimeByCid(state, lessonActive?.clientId, lesson),
  );
  const isReviewing = Boolean(reviewedUserId);
  const isEvaluation = quizz.type === 'evaluation';
  const isIterative = quizz.type === 'iterative';
  const questions = selectedQuestions(quizz, lessonActive);
  const question = questions[questionIndex];
  const isLastQuestion = questionIndex === questions.length - 1;

  const { goOn, goOnFrom } = useNextStep({ screen, chapterIndex, quizzName });
  // While a learner is reviewed, the history asked for is that learner's, not the one of the user
  // in lessonActive.
  const history = useQuizzHistory({
    lessonId: lesson?._id,
    userId: reviewedUserId ?? lessonActive?._userId,
    isNeeded: isIterative && !isPreview,
  });
  // Set by the stage page and fed into getQuizzStage. It lives in this component, so a new mount
  // starts with false again.
  const [hasStartedIteration, setHasStartedIteration] = useState(false);
  const { shownRecord, write } = useJournaledAnswer(lessonActive);

  const endEvaluation = (): void => {
    dispatch(handInEvaluation({ lesson, lessonActive, quizz, quizzName }));
  };
  // An effect event reads the values of the latest render, so the effect below can run once on
  // mount without listing them.
  const endElapsedEvaluation = useEffectEvent(() => {
    // The time may have run out while nobody was here.
    if (isEvaluation && !isReviewing && isEvaluationQuizzElapsed({ lessonActive, quizz })) endEvaluation();
  });
  useEffect(() => endElapsedEvaluation(), []);

  // This return and the next have to stay below all the hooks, which React needs in the same order
  // on each render. An index outside the list shows nothing.
  if (!question) return null;
  // Quizzes of other types pass here too, so the hook must report 'loaded' when no history is
  // needed. Going on without a history is offered just when nobody is reviewed and the quiz sets
  // no iterativeMaxRetry.
  if (history.status !== 'loaded')
    return (
      <QuizzHistoryStatus
        hasFailed={history.status === 'error'}
        mainColor={design.mainColor}
        onRetry={history.retry}
        onGoWithout={isReviewing || quizz.iterativeMaxRetry ? undefined : history.goWithout}
      />
    );

  const stage = getQuizzStage({
    quizz,
    lesson,
    lessonActive,
    questionIndex,
    isReviewing,
    isPreview,
    hasStartedIteration,
  });
  const isTimeLeft = Boolean(lesson?.timeManagement?.hasMinimumTimeToFinish) && remainingTime > 0;
  // The remaining time is shown at the very end of the lesson. A quiz with another name than
  // 'quizz' counts as that end just when its chapter has no content.
  const isLastStep =
    isLastQuestion && isLastChapter(lesson, chapterIndex) && (quizzName === 'quizz' || !chapter.hasContent);

  // Goes by shownRecord, the record that Question is drawn from too, so the modal and the question
  // rest on the same answers.
  const canSkipChapter =
    quizzName === 'entryQuizz' &&
    !isReviewing &&
    !isPreview &&
    hasPassedPositioning(chapter, question, shownRecord);

  // Somebody who reviews changes nothing. A test dispatches its reply and stays where it is; other
  // quizzes go through write, which gets the reply and the step after it as two callbacks.
  const validate = (answered: QuizzQuestion, answerResults: readonly AnswerResult[]): void => {
    if (isReviewing) return;
    const reply = replyQuizz({
      lesson,
      lessonActive,
      question: answered,
      chapter,
      answerResults,
      quizzName,
    });
    // Each change of an answer in a test is a reply, and the learner goes on by the paginator.
    if (isEvaluation) {
      dispatch(reply);
      return;
    }
    write(
      () => dispatch(reply),
      () => {
        // The order matters: the last question of a diagnostic leads to the diagnostic page even
        // if it is neutral. A neutral question elsewhere goes straight on. The others stay on the
        // screen, and the learner leaves them through onNext.
        if (isLastQuestionDiagnostic(quizz, answered))
          dispatch(goToLessonChapterDiagnosticSimple({ chapterIndex, quizzName }));
        else if (isQuizNeutral(quizz) || isQuestionNeutral(answered)) goOn(answered, questionIndex);
      },
    );
  };
  const turnTo = (index: number): void => {
    dispatch(goToLessonQuizzSimple({ chapterIndex, quizzName, questionIndex: index }));
  };

  // The key mounts a new Question for each question, so its local state and its mount effects
  // start afresh. Question gets shownRecord, whereas the bar of a test reads lessonActive itself.
  return (
    <View style={styles.screen}>
      {stage === 'question' ? (
        <>
          <Question
            key={question._id}
            question={question}
            quizz={quizz}
            quizzName={quizzName}
            lesson={lesson}
            lessonActive={shownRecord}
            design={design}
            onValidate={validate}
            onNext={() => goOn(question, questionIndex)}
            hideFeedback={isEvaluation && !isReviewing}
            isEvaluation={isEvaluation}
            isReviewingUser={isReviewing}
            remainingTime={remainingTime}
            displayRemainingTime={isTimeLeft && !isAchieved(lesson, lessonActive) && isLastStep}
            onQuitHistory={
              isIterative && reviewedLessonActiveId
                ? () => dispatch(exitReviewLessonQuiz({ ...lessonParams, chapterIndex, quizzName }))
                : undefined
            }
            isNextDisabled={isIterative && Boolean(reviewedLessonActiveId) && isLastQuestion}
          />
          {isEvaluation && !isReviewing && (
            <EvaluationBottomBar
              currentIndex={questionIndex}
              design={design}
              quizz={quizz}
              lessonActive={lessonActive}
              onFinishEvaluation={() => {
                // The test is handed in first. The step onward is then counted from the last
                // question, wherever the learner pressed finish: in a test of 10 questions, from
                // index 9.
                endEvaluation();
                goOnFrom(questions.length - 1);
              }}
              onPressBack={() => turnTo(questionIndex - 1)}
              onPressNext={() => turnTo(questionIndex + 1)}
            />
          )}
        </>
      ) : (
        <QuizzStagePage
          stage={stage}
          screen={screen}
          quizz={quizz}
          design={design}
          onStartIteration={() => setHasStartedIteration(true)}
          onLeave={() => goOnFrom(questions.length - 1)}
        />
      )}
      {canSkipChapter && lesson && lessonActive && (
        <PositioningQuizzSuccessModal
          lesson={lesson}
          lessonActive={lessonActive}
          lessonParams={lessonParams}
          chapterIndex={chapterIndex}
          mainColor={design.mainColor}
        />
      )}
      {isIterative && lesson && stage !== 'iteration-limit' && (
        <IterativeQuizActionBtn
          lessonParams={lessonParams}
          lessonId={lesson._id}
          chapterIndex={chapterIndex}
          questionIndex={questionIndex}
          quizName={quizzName}
          quizz={quizz}
          design={design}
          isFeedbackVisible={
            getQuestionAnswerState({
              lesson,
              lessonActive,
              chapterIndex,
              questionIndex,
              quizName: quizzName,
              isReviewingUser: isReviewing,
            }).isFeedbackVisible
          }
          reviewedLessonActiveId={reviewedLessonActiveId}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
