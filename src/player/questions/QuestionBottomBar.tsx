/*
 * Draws the bar under a question and ties the same two actions, confirm and next, to buttons and
 * keys. A single flag, canGoNext, decides which of the two is on offer, so button and key change
 * over together. Feedback adds the result line and tints the bar. A time lock keeps the next
 * button in place but disabled, with the remaining time as its label.
 */
import { StyleSheet, Text, View } from 'react-native';
import { isLargeScreen } from '@/app/context/appContextSelectors';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { colors } from '@/design-system/earlier/tokens';
import { ArrowRightIcon } from '@/design-system/icons/general/ArrowRightIcon';
import { HeartIcon } from '@/design-system/icons/general/HeartIcon';
import { LockIcon } from '@/design-system/icons/general/LockIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { getReadableDuration } from '@/learner-api/display/durations';
import { isAdaptiveLesson } from '@/model/lesson/getters';
import type { DecoratedLesson } from '@/model/lesson/types';
import type { Ms } from '@/model/records/common';
import type { Design } from '@/model/records/organisation';
import type { QuizzQuestion } from '@/model/records/questions';
import { formatDuration } from '@/player/durations';
import { ACTION_KEYS, KEY_PRESSED_DELAY, useKeyPress } from '@/player/keyboard/useKeyPress';
import { CAPSULE_BOTTOM_BAR_HEIGHT, CAPSULE_CONTENT_WIDTH } from '@/player/stack/capsuleLayout';
import { useAppSelector } from '@/store/hooks';
import { AnswerResultLine } from './AnswerResultLine';

interface QuestionBottomBarProps {
  /**
   * Its main colour paints the buttons, except for the next button of a question that is judged,
   * which takes the colour of the result.
   */
  readonly design: Design;
  readonly question: QuizzQuestion;
  /** Nothing to confirm yet. */
  readonly disabled: boolean;
  readonly onValidateAnswer: () => void;
  /**
   * Without it no next button is drawn and the key for it does nothing.
   */
  readonly onNextQuestion?: () => void;
  /**
   * Brings up the result line and the tinted ground, and for a question that is not neutral also
   * swaps confirm for next.
   */
  readonly isFeedbackVisible: boolean;
  readonly isCorrectAnswer: boolean;
  /**
   * Read for neutral questions alone, which go on as soon as they are answered.
   */
  readonly questionIsAnswered: boolean;
  readonly isNeutral?: boolean;
  /** Absent where the quiz counts no lives. */
  readonly livesLeft?: number;
  readonly pointsOfQuestion?: number;
  /**
   * Serves to find out whether the lesson is adaptive, in which case the points tag is hidden.
   */
  readonly lesson?: DecoratedLesson;
  readonly remainingTime?: Ms;
  /**
   * Does more than display: it also locks the way on, for button and key alike.
   */
  readonly displayRemainingTime?: boolean;
  /** Given while an earlier attempt is looked at. */
  readonly onQuitHistory?: () => void;
  /**
   * Blocks going on without changing the label, unlike the time lock.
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
  // One of the two at any time: Enter has one meaning.
  const canGoNext = isNeutral ? questionIsAnswered : isFeedbackVisible;

  // The conditions repeat those of the confirm button, so the key cannot confirm an answer that
  // the button would refuse.
  useKeyPress(ACTION_KEYS.VALIDATE, onValidateAnswer, {
    isEnabled: !canGoNext && !disabled,
    delay: KEY_PRESSED_DELAY,
  });
  // The lock has to be checked here as well: a disabled button does not hold back a key press. The
  // arrow function covers the case where no handler was given.
  useKeyPress(ACTION_KEYS.NEXT, () => onNextQuestion?.(), {
    isEnabled: canGoNext && !isLocked && !isNextDisabled,
    delay: KEY_PRESSED_DELAY,
  });

  const resultColor = isCorrectAnswer ? colors.success.dark : colors.error.normal;
  const nextLabel = isLocked
    ? t('global-user:lesson.finish.timeRemaining', { duration: formatDuration(remainingTime) })
    : t('global-user:lesson.chapter.button.next');
  // Screen readers get a wording of their own with the duration in its extended format. Unlocked,
  // the spoken and the visible label are the same.
  const spokenNextLabel = isLocked
    ? t('global-user:lesson.finish.timeRemainingLong', {
        duration: getReadableDuration({ durationInMs: remainingTime, format: 'extended' }),
      })
    : nextLabel;
  // Worked out on each render but applied once feedback is visible; until then the bar stays
  // white.
  const ground = isCorrectAnswer ? colors.success.light : colors.error.light;
  // Large screens give each button a fixed width of 255; on small ones the buttons share the row
  // equally.
  const buttonStyle = isLarge ? styles.largeButton : styles.button;

  // On a large screen without feedback an empty View stands in for the result line, because
  // space-between would otherwise move the buttons to the left. Lives are compared with undefined
  // so that 0 is still shown. The keys "next" and "validate" make React mount a fresh button when
  // they change over, so no press state is carried from one to the other.
  return (
    <View style={[styles.bar, isFeedbackVisible && { backgroundColor: ground }]}>
      <View style={[styles.content, isLarge && styles.largeContent]}>
        {isFeedbackVisible ? (
          <AnswerResultLine
            isCorrect={isCorrectAnswer}
            points={pointsOfQuestion}
            hidePoints={isAdaptiveLesson(lesson)}
            explanation={question.explanation}
          />
        ) : (
          isLarge && <View />
        )}
        <View style={styles.buttons}>
          {livesLeft !== undefined && (
            <View accessible aria-label={String(livesLeft)} style={styles.lives}>
              <HeartIcon size={34} weight="fill" color="white" />
              <Text allowFontScaling={false} style={styles.livesText}>
                {livesLeft}
              </Text>
            </View>
          )}
          {onQuitHistory && (
            <APPLabelButtonDWQ
              size="large"
              variant="secondary-default"
              color={design.mainColor}
              label={t('global-user:lesson.chapter.quizz.iterative.quit')}
              onPress={onQuitHistory}
              containerStyle={buttonStyle}
              style={styles.fullWidth}
            />
          )}
          {canGoNext ? (
            onNextQuestion && (
              <APPLabelButtonDWQ
                key="next"
                size="large"
                variant="primary-default"
                color={isNeutral ? design.mainColor : resultColor}
                LeadingIcon={isLocked ? LockIcon : undefined}
                TrailingIcon={onQuitHistory ? ArrowRightIcon : undefined}
                label={nextLabel}
                accessibilityLabel={spokenNextLabel}
                isDisabled={isLocked || isNextDisabled}
                onPress={() => onNextQuestion()}
                containerStyle={buttonStyle}
                style={styles.fullWidth}
              />
            )
          ) : (
            <APPLabelButtonDWQ
              key="validate"
              size="large"
              variant="primary-default"
              color={design.mainColor}
              label={t('global-user:lesson.chapter.button.validate')}
              isDisabled={disabled}
              onPress={() => onValidateAnswer()}
              containerStyle={buttonStyle}
              style={styles.fullWidth}
            />
          )}
        </View>
      </View>
    </View>
  );
};

/**
 * The same component as the named export, for importers that need a default one.
 */
export default QuestionBottomBar;

/**
 * The number of lives is positioned absolutely, so it lies on top of the white heart, in the red
 * of the circle behind it.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: CAPSULE_BOTTOM_BAR_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: '#e2e5e9',
    backgroundColor: 'white',
  },
  content: { width: '100%', maxWidth: CAPSULE_CONTENT_WIDTH, alignSelf: 'center', gap: 8 },
  largeContent: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  button: { flex: 1 },
  largeButton: { width: 255 },
  fullWidth: { width: '100%' },
  lives: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red.$60,
  },
  livesText: { position: 'absolute', fontSize: 14, fontWeight: 'bold', color: colors.red.$60 },
});
