/*
 * Lays out the bar of a running test: a paginator, a button to end the test, and a floating
 * countdown when the quiz has a time limit. Two flags decide which dialog shows. The button opens
 * the one for submitting, which can be closed again, while the end of the countdown switches to
 * the one for elapsed time. The evaluation is finished through these dialogs; neither the button
 * nor the timer calls onFinishEvaluation directly.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CAPSULE_CONTENT_WIDTH } from '@/common/page/capsuleLayout';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import {
  getEvaluationQuizzMaxDelay,
  getNbQuestionAnsweredInQuizz,
  getQuizzStartTimeStamp,
  selectedQuestions,
} from '@/core/model/quiz/rules';
import type { Design } from '@/core/model/records/organisation';
import type { LessonActive } from '@/core/model/records/progress';
import type { Quizz } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useIsLargeFontSizeEnabled } from '@/design-system/typography/fontTokens';
import { useTranslate } from '@/i18n/useTranslate';
import { EvaluationModalSubmitAnswers, EvaluationModalTimesUp } from './EvaluationModals';
import { EvaluationPaginator } from './EvaluationPaginator';
import { EvalutationCountdownTimer } from './EvalutationCountdownTimer';

interface EvaluationBottomBarProps {
  readonly currentIndex: number;
  readonly design: Design;
  readonly quizz: Quizz;
  readonly lessonActive?: LessonActive | null;
  readonly onFinishEvaluation: () => void;
  readonly onPressBack: () => void;
  readonly onPressNext: () => void;
}

/**
 * Room between the edge of the white disc and the ring, taken off on both sides: a disc of 50
 * holds a timer of 44.
 */
const TIMER_INSET = 3;

/** What a test has in place of the ordinary bar: its questions, its clock, and the way to hand it in. */
export const EvaluationBottomBar = ({
  currentIndex,
  design,
  quizz,
  lessonActive,
  onFinishEvaluation,
  onPressBack,
  onPressNext,
}: EvaluationBottomBarProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const hasLargeFont = useIsLargeFontSizeEnabled();
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  // Never set back to false here. Once time is up, the submit dialog can't come back, even if it
  // was open at that moment.
  const [isTimeElapsed, setIsTimeElapsed] = useState(false);

  // Counts the questions selected for this learner, which may be fewer than the quiz holds when
  // they are drawn at random. The paginator and the number of questions left both rest on it.
  const questionCount = selectedQuestions(quizz, lessonActive).length;
  const maxDelay = getEvaluationQuizzMaxDelay(quizz);
  // The countdown is shown when there is both a delay and a start above 0; without a start there
  // is nothing to count from.
  const start = getQuizzStartTimeStamp({ lessonActive, quizzId: quizz._id });
  // The larger disc is for small screens with large fonts. It also lifts the timer there, as its
  // bottom offset is the width plus 70: 120 normally, 140 with large fonts.
  const timerWidth = !isLarge && hasLargeFont ? 70 : 50;
  // Shared by both dialogs, so confirming either one finishes the evaluation. They differ in
  // closing: the submit dialog returns to the test, while the one for elapsed time finishes it as
  // well.
  const dialog = { mainColor: design.mainColor, onConfirmModal: onFinishEvaluation };

  return (
    <View style={[styles.bar, isLarge && styles.largeBar]}>
      <View style={isLarge ? styles.row : styles.column}>
        <EvaluationPaginator
          actualIndex={currentIndex}
          nbrOfElements={questionCount}
          mainColor={design.mainColor}
          onPrev={onPressBack}
          onNext={onPressNext}
        />
        <APPLabelButtonDWQ
          size={isLarge ? 'large' : 'medium'}
          variant="secondary-default"
          color={design.mainColor}
          label={t('global-user:lesson.chapter.evaluation.terminate')}
          onPress={() => setIsDialogOpen(true)}
          containerStyle={isLarge ? styles.largeButton : styles.button}
          style={styles.fullWidth}
        />
      </View>
      {maxDelay && start > 0 ? (
        <View
          style={[
            styles.timer,
            {
              width: timerWidth,
              height: timerWidth,
              borderRadius: timerWidth / 2,
              bottom: isLarge ? 90 : timerWidth + 70,
            },
          ]}
        >
          <EvalutationCountdownTimer
            width={timerWidth - 2 * TIMER_INSET}
            quizzMaxDelay={maxDelay}
            startTimeStamp={start}
            onFinish={() => {
              // Both flags are needed, because the dialog for elapsed time shows when it is open
              // and time is up. If the submit dialog is already open, this one takes its place.
              setIsTimeElapsed(true);
              setIsDialogOpen(true);
            }}
          />
        </View>
      ) : null}
      <EvaluationModalSubmitAnswers
        {...dialog}
        isVisible={isDialogOpen && !isTimeElapsed}
        nbrOfQuestionsLeft={questionCount - getNbQuestionAnsweredInQuizz({ quizz, lessonActive })}
        onCloseModal={() => setIsDialogOpen(false)}
      />
      <EvaluationModalTimesUp
        {...dialog}
        isVisible={isDialogOpen && isTimeElapsed}
        onCloseModal={onFinishEvaluation}
      />
    </View>
  );
};

/**
 * The timer is positioned absolutely, so it floats above the bar and takes no room in it. Using
 * end instead of right lets it follow the reading direction. largeBar comes after bar in the style
 * list, so its lower minHeight wins on large screens.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 112,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
    backgroundColor: 'white',
  },
  largeBar: { minHeight: 72 },
  column: { alignItems: 'center', gap: 4 },
  // The paginator comes first for the keyboard, and stands at the end for the eye.
  row: {
    width: '100%',
    maxWidth: CAPSULE_CONTENT_WIDTH,
    alignSelf: 'center',
    flexDirection: 'row-reverse',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 24,
  },
  button: { width: '100%', maxWidth: 350 },
  largeButton: { flexShrink: 1, width: 350 },
  fullWidth: { width: '100%' },
  // The choice below it stays within reach.
  timer: {
    position: 'absolute',
    end: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    pointerEvents: 'none',
    ...Tokens.shadow.soft,
  },
});
