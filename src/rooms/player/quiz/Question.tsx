/*
 * Takes one question from its first display to its validation. Choices arrive through change and
 * gather in the draft; validate, called by the bar's button or by the timer, hands them to
 * onValidate, and the stored answer then takes the place of the draft on the screen. A test skips
 * the draft and passes each change on at once. Whether the question is answered is read from
 * lessonActive and not kept here, so the parent has to supply the updated record.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { archiveAnswer } from '@/core/learner-api/progress/actions';
import {
  buildAnswerResult,
  getAnswer,
  getQuestionHashFromLessonActive,
  isAnswerValid,
  isQuestionAnswered,
  isQuestionNeutral,
  NO_ANSWER_VALUE,
} from '@/core/model/answers/questionAnswers';
import { isAdaptiveLesson } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { getPointsForQuestion, isAchieved, nbLifeLeft } from '@/core/model/progress/scoring';
import { isQuizNeutral } from '@/core/model/quiz/rules';
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import type { Ms } from '@/core/model/records/common';
import type { Design } from '@/core/model/records/organisation';
import type { AnswerResult, LessonActive } from '@/core/model/records/progress';
import type { Quizz, QuizzQuestion } from '@/core/model/records/questions';
import { useAppDispatch } from '@/core/store/hooks';
import { announce } from '@/design-system/accessibility/screenReader';
import { useNewStep } from '@/design-system/hooks/useNewStep';
import { useTranslate } from '@/i18n/useTranslate';
import { isMotionReduced } from '@/platform/reducedMotion/reducedMotion';
import { QuestionBottomBar } from '@/rooms/player/questions/QuestionBottomBar';
import { QuestionContent } from '@/rooms/player/questions/QuestionContent';
import { computeFeedbackVisibility } from './feedbackRule';
import { LifeLostAnimation } from './LifeLostAnimation';
import { QuestionTimerBar } from './QuestionTimerBar';
import { updateQuestionStartTimeStamp } from './recordAnswers';
import { useAnswerDraft } from './useAnswerDraft';

type Results = readonly AnswerResult[];

interface QuestionProps {
  readonly question: QuizzQuestion;
  readonly quizz: Quizz;
  readonly quizzName: QuizzName;
  readonly lesson?: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  readonly design: Design;
  /** Called when the learner has decided. */
  readonly onValidate: (question: QuizzQuestion, results: Results) => void;
  readonly onNext: () => void;
  readonly hideFeedback?: boolean;
  readonly isEvaluation?: boolean;
  readonly isReviewingUser?: boolean;
  /** In a session that a presenter leads: everybody has the same time, and goes on together. */
  readonly isLive?: boolean;
  /** Only looked at. */
  readonly isDisabled?: boolean;
  readonly isTimerEnabled?: boolean;
  /**
   * Left out, it is true in a test, unless a learner's answers are being reviewed.
   */
  readonly hideBottomBar?: boolean;
  readonly remainingTime?: Ms;
  readonly displayRemainingTime?: boolean;
  /** Given while an earlier attempt is looked at. */
  readonly onQuitHistory?: () => void;
  readonly isNextDisabled?: boolean;
}

/**
 * One shared array, so an answered question without results gets the same reference on each
 * render.
 */
const NO_RESULTS: Results = [];
const LIVE_ANSWER_TIME: Ms = 45_000;

/** One question: the answer while it is being made, the time that runs, the bar below. */
export const Question = ({
  question,
  quizz,
  quizzName,
  lesson,
  lessonActive,
  design,
  onValidate,
  onNext,
  hideFeedback = false,
  isEvaluation = false,
  isReviewingUser = false,
  isLive = false,
  isDisabled = isReviewingUser,
  isTimerEnabled = true,
  hideBottomBar = isEvaluation && !isReviewingUser,
  remainingTime,
  displayRemainingTime,
  onQuitHistory,
  isNextDisabled,
}: QuestionProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const attempt = lessonActive?.clientId;
  // The presenter of a session asks once, and a test stores each change.
  const isKept = attempt && !isLive && !isEvaluation && !isDisabled;
  // Attempt and question together make the key, so a new attempt does not meet the draft of the
  // one before. No key is given where nothing is to be kept.
  const draft = useAnswerDraft(isKept ? `${attempt} ${question._id}` : undefined);
  const localResults = draft.results;
  const [isLifeLost, setIsLifeLost] = useState(false);

  const storedAnswer = getAnswer(lessonActive, question._id);
  const lessonAchieved = isAchieved(lesson, lessonActive);
  // An achieved lesson counts as answered throughout, so even a question that was left open is
  // locked then.
  const isAnswered = isQuestionAnswered(storedAnswer) || lessonAchieved;
  const isNeutral = isQuizNeutral(quizz) || isQuestionNeutral(question);
  const isWithLife = quizz.type === 'life';
  const livesLeft = nbLifeLeft(quizz, quizzName, lessonActive);
  const isFeedbackVisible = computeFeedbackVisibility({
    isNeutralQuestion: isNeutral,
    lessonIsAchieved: lessonAchieved,
    questionIsAnswered: isAnswered,
    hideFeedback,
    isLive,
  });
  const shownResults = isAnswered ? (storedAnswer?.results ?? NO_RESULTS) : localResults;
  // isAnswerValid takes a whole answer, so bare results, those of a draft as well as stored ones,
  // are wrapped in one first.
  const isRight = (results: Results): boolean =>
    isAnswerValid(question, { _questionId: question._id, results, startTimeStamp: 0 });

  // As an effect event it sees the latest record, though it runs just on the dependencies below.
  // Without a record there is nothing to write a start time to; once an attempt appears, the
  // effect runs again.
  const start = useEffectEvent(() => {
    if (!lessonActive || lessonAchieved || isDisabled) return;
    dispatch(updateQuestionStartTimeStamp({ lessonActive, questionId: question._id, quizzName }));
    // An adaptive lesson asks again what it asked before.
    if (isAdaptiveLesson(lesson) && storedAnswer && isQuestionAnswered(storedAnswer))
      dispatch(archiveAnswer(lessonActive, storedAnswer, quizzName));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: again when the record comes, or is finished, or a new one begins.
  useEffect(() => start(), [attempt, lessonAchieved]);
  // A test takes one answer after the other; everywhere else the answer leads to what was right, or costs a life.
  useNewStep(isEvaluation || `${isAnswered} ${livesLeft}`);

  // The default counts just when nothing was chosen: the timer passes NO_ANSWER_VALUE, the button
  // passes nothing. If the time runs out on a choice that was not yet sent, that choice is handed
  // in.
  const validate = (defaultResults?: Results): void => {
    if (isAnswered && !isEvaluation) return;
    const results = localResults.length ? localResults : defaultResults;
    if (!results) return;
    const costsALife = isWithLife && !isLive && livesLeft > 0 && !isRight(results);
    onValidate(question, results);
    draft.forget();
    if (!costsALife) return;
    // livesLeft is still the number of this render, so the loss is subtracted by hand: with 3
    // lives, 2 are announced.
    const left = livesLeft - 1;
    const texts = 'global-user:lesson.chapter.quizz';
    announce(`${t(`${texts}.badAnswerTitle`)}. ${left} ${t(`${texts}.lifeLeft`, { count: left })}`);
    // With reduced motion the heart is left out; the announcement above has already told of the
    // loss.
    setIsLifeLost(!isMotionReduced());
    draft.clear();
  };
  // Once the question is answered the draft no longer changes, but a test still takes new results
  // for it.
  const change = (results: Results): void => {
    if (isDisabled) return;
    if (isEvaluation) onValidate(question, results);
    else if (!isAnswered) draft.change(results);
  };

  // Live and without a record, nobody answers here, so QuestionContent gets no verdict in isRight.
  const isOnlooker = isLive && !lessonActive;
  // The question's own limit wins, then the 45 seconds of a live session. Otherwise it is 0, which
  // means no timer.
  const maxDelay = question.maxDelay || (isLive ? LIVE_ANSWER_TIME : 0);
  const isTimerRunning = isTimerEnabled && maxDelay > 0 && !isFeedbackVisible && !isAnswered;
  // In a quiz with lives, swipe cards have livesLeft as their key: going from 3 to 2 mounts the
  // content anew and drops its inner state. Other types keep one key, and with it their state,
  // when a life is lost.
  return (
    <View style={styles.question}>
      {isTimerRunning && (
        <QuestionTimerBar
          maxDelay={maxDelay}
          onAnimationCompleted={() => {
            // In a test the end of the time hands in nothing, since each change was passed on when
            // it was made.
            if (!isEvaluation) validate([buildAnswerResult({ question, value: NO_ANSWER_VALUE })]);
          }}
        />
      )}
      <QuestionContent
        key={isWithLife && question.type === 'swipecards' ? livesLeft : 'question'}
        question={question}
        quizz={quizz}
        design={design}
        answerResults={shownResults}
        onAnswerResultsChange={change}
        questionIsAnswered={isAnswered}
        isFeedbackVisible={isFeedbackVisible}
        isEvaluation={isEvaluation}
        isDisabled={isDisabled}
        isLive={isLive}
        isOnlooker={isOnlooker}
        isRight={isFeedbackVisible && !isOnlooker ? isAnswered && isRight(shownResults) : undefined}
        hideInstruction={lessonAchieved}
        randomSeed={getQuestionHashFromLessonActive({ question, lessonActive })}
      />
      {!hideBottomBar && (
        <QuestionBottomBar
          design={design}
          question={question}
          lesson={lesson}
          disabled={isAnswered || !localResults.length}
          onValidateAnswer={() => validate()}
          onNextQuestion={onNext}
          isFeedbackVisible={isFeedbackVisible}
          isCorrectAnswer={isAnswered && isRight(shownResults)}
          questionIsAnswered={isAnswered}
          isNeutral={isNeutral}
          isLive={isLive}
          livesLeft={isWithLife ? livesLeft : undefined}
          pointsOfQuestion={getPointsForQuestion(question, lessonActive, quizzName === 'entryQuizz')}
          remainingTime={remainingTime}
          displayRemainingTime={displayRemainingTime}
          onQuitHistory={onQuitHistory}
          isNextDisabled={isNextDisabled}
        />
      )}
      {isLifeLost && <LifeLostAnimation onEnd={() => setIsLifeLost(false)} />}
    </View>
  );
};

const styles = StyleSheet.create({ question: { flex: 1 } });
