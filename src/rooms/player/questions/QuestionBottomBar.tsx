/*
 * Lays out the bar below a question, driven entirely by props. Before judgement it offers to
 * confirm; afterwards it shows the result on a coloured ground and a button to go on. Neutral
 * questions move on as soon as they are answered, with no need for feedback. A live session
 * replaces the row of buttons by the confirm button, a waiting animation or nothing.
 */
import { StyleSheet, View } from 'react-native';
import {
  CAPSULE_BOTTOM_BAR_HEIGHT,
  CAPSULE_BOTTOM_BAR_HEIGHT_BIG,
  CAPSULE_CONTENT_WIDTH,
} from '@/common/page/capsuleLayout';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { isAdaptiveLesson } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Ms } from '@/core/model/records/common';
import type { Design } from '@/core/model/records/organisation';
import type { QuizzQuestion } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { colors } from '@/design-system/earlier/tokens';
import { ArrowRightIcon } from '@/design-system/icons/general/ArrowRightIcon';
import { LockIcon } from '@/design-system/icons/general/LockIcon';
import { Look } from '@/design-system/tokens/look';
import { useIsLargeFontSizeEnabled } from '@/design-system/typography/fontTokens';
import { formatDuration } from '@/i18n/clockDurations';
import { getReadableDuration } from '@/i18n/durations';
import { useTranslate } from '@/i18n/useTranslate';
import { AnswerResultLine } from './bottom-bar/AnswerResultLine';
import { LivesBadge } from './bottom-bar/LivesBadge';
import { QuestionNextButton } from './bottom-bar/QuestionNextButton';
import { QuestionValidationButton } from './bottom-bar/QuestionValidationButton';
import { WaitOtherAnswerAnim } from './bottom-bar/WaitOtherAnswerAnim';

interface QuestionBottomBarProps {
  readonly design: Design;
  readonly question: QuizzQuestion;
  /** Nothing to confirm yet. */
  readonly disabled: boolean;
  readonly onValidateAnswer: () => void;
  /**
   * Without it no button to go on is shown, even when the question is judged.
   */
  readonly onNextQuestion?: () => void;
  /**
   * Switches on the result line and the coloured ground, and for questions that are not neutral
   * also the button to go on.
   */
  readonly isFeedbackVisible: boolean;
  readonly isCorrectAnswer: boolean;
  /**
   * Read only for neutral questions and in live sessions; elsewhere isFeedbackVisible decides.
   */
  readonly questionIsAnswered: boolean;
  readonly isNeutral?: boolean;
  /** In a live session the presenter leads on. */
  readonly isLive?: boolean;
  /** Absent where the quiz counts no lives. */
  readonly livesLeft?: number;
  readonly pointsOfQuestion?: number;
  readonly lesson?: DecoratedLesson;
  /**
   * Shown only while displayRemainingTime is set.
   */
  readonly remainingTime?: Ms;
  /** The lesson's least time still runs. */
  readonly displayRemainingTime?: boolean;
  /** Given while an earlier attempt is looked at. */
  readonly onQuitHistory?: () => void;
  /**
   * Disables the button but keeps its usual label, unlike the time lock, which shows the remaining
   * time instead.
   */
  readonly isNextDisabled?: boolean;
}

/** What the learner can do next: confirm, see the result, go on. */
export const QuestionBottomBar = ({
  design,
  question,
  disabled,
  onValidateAnswer,
  onNextQuestion,
  isFeedbackVisible,
  isCorrectAnswer,
  questionIsAnswered,
  isNeutral = false,
  isLive = false,
  livesLeft,
  pointsOfQuestion = 0,
  lesson,
  remainingTime = 0,
  displayRemainingTime: isLocked = false,
  onQuitHistory,
  isNextDisabled = false,
}: QuestionBottomBarProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  // Large text needs room to grow, so it lifts the height limit of the judged bar.
  const hasLargeFont = useIsLargeFontSizeEnabled();
  // One of the two at any time: Enter has one meaning.
  const canGoNext = isNeutral ? questionIsAnswered : isFeedbackVisible;
  // Colours the button to go on; a neutral question has no right or wrong and uses the design's
  // main colour.
  const resultColor = isCorrectAnswer ? Look.color.success : colors.error.normal;

  // Kept as an element because both the normal row and the live content place it.
  const validationButton = (
    <QuestionValidationButton mainColor={design.mainColor} disabled={disabled} onPress={onValidateAnswer} />
  );
  // Confirming and going on exclude each other through canGoNext, while the button that quits the
  // history can stand beside either. Lives are compared with undefined, so a count of 0 still
  // shows its badge. While time is locked, the label holds the short duration and the
  // accessibility label the long one, and the button is disabled.
  const buttons = (
    <View style={[styles.buttons, isLarge ? styles.largeButtons : styles.fullWidth]}>
      {livesLeft !== undefined && <LivesBadge livesLeft={livesLeft} />}
      {!canGoNext && validationButton}
      {onQuitHistory && (
        <APPLabelButtonDWQ
          size="large"
          variant="secondary-default"
          color={design.mainColor}
          label={t('global-user:lesson.chapter.quizz.iterative.quit')}
          onPress={onQuitHistory}
        />
      )}
      {canGoNext && onNextQuestion && (
        <QuestionNextButton
          mainColor={isNeutral ? design.mainColor : resultColor}
          label={
            isLocked
              ? t('global-user:lesson.finish.timeRemaining', { duration: formatDuration(remainingTime) })
              : undefined
          }
          accessibilityLabel={
            isLocked
              ? t('global-user:lesson.finish.timeRemainingLong', {
                  duration: getReadableDuration({ durationInMs: remainingTime, format: 'extended' }),
                })
              : undefined
          }
          LeadingIcon={isLocked && !onQuitHistory ? LockIcon : undefined}
          TrailingIcon={onQuitHistory ? ArrowRightIcon : undefined}
          isDisabled={isLocked || isNextDisabled}
          onPress={onNextQuestion}
        />
      )}
    </View>
  );
  // Once judged, the result line stands alone. Before that, an answered question shows the waiting
  // animation and an open one the button to confirm. Lives, quitting and going on do not appear in
  // a live session.
  const getLiveContent = () => {
    if (isFeedbackVisible) return null;
    return questionIsAnswered ? <WaitOtherAnswerAnim design={design} /> : validationButton;
  };

  // Applied only while feedback is visible; otherwise the false in isCorrectAnswer would paint an
  // unanswered question as wrong.
  const ground = isCorrectAnswer ? colors.success.light : colors.error.light;
  // Later styles win. The height limit applies only to a judged bar on a small screen with normal
  // text, because the bar hides its overflow and would cut off larger text.
  return (
    <View
      style={[
        styles.bar,
        isFeedbackVisible && { backgroundColor: ground },
        isFeedbackVisible && !isLarge && !hasLargeFont && styles.lowBar,
      ]}
    >
      <View
        style={[
          styles.content,
          isLarge && styles.largeContent,
          isLarge && isFeedbackVisible && styles.spread,
          isLive && !isLarge && styles.liveContent,
        ]}
      >
        {isFeedbackVisible && (
          <AnswerResultLine
            isCorrectAnswer={isCorrectAnswer}
            pointsOfQuestion={pointsOfQuestion}
            hidePoints={isAdaptiveLesson(lesson)}
            explanation={question.explanation}
          />
        )}
        {isLive ? getLiveContent() : buttons}
      </View>
    </View>
  );
};

/**
 * The same component as the named export, for importers that need a default.
 */
export default QuestionBottomBar;

/**
 * On a large screen largeContent pushes the buttons to the end; once judged, spread overrides
 * that, so the result stands at one side and the buttons at the other.
 */
const styles = StyleSheet.create({
  bar: {
    width: '100%',
    minHeight: CAPSULE_BOTTOM_BAR_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: colors.neutral.$20,
    backgroundColor: 'white',
    // The points rise from below into their place.
    overflow: 'hidden',
  },
  lowBar: { maxHeight: CAPSULE_BOTTOM_BAR_HEIGHT_BIG },
  content: { width: '100%', maxWidth: CAPSULE_CONTENT_WIDTH, alignSelf: 'center', gap: 8 },
  largeContent: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end' },
  spread: { justifyContent: 'space-between' },
  liveContent: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 12 },
  largeButtons: { minWidth: 255 },
  fullWidth: { width: '100%' },
});
