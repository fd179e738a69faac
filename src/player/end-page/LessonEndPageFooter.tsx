/*
 * Draws the bar at the bottom of a lesson's end, with a progress line, an optional restart and the
 * way on. The screen decides whether going on means the next page or closing the lesson. Lock and
 * preview take away the button and its key together, while restart follows rules of its own.
 */
import { StyleSheet, View } from 'react-native';
import { isLargeScreen } from '@/app/context/appContextSelectors';
import { getIntegrationType, isPreviewEnvironment } from '@/app/context/appParamsSelectors';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { getMainColor } from '@/design-system/design/designSelectors';
import { ArrowCounterClockwiseIcon } from '@/design-system/icons/general/ArrowCounterClockwiseIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { retryLesson } from '@/learner-api/progress/lessonLifeCycle';
import { LESSON_LOCKED_INTEGRATION_TYPE } from '@/model/integrationTypes';
import { isAdaptiveLesson, isBattle } from '@/model/lesson/getters';
import { canRetryLesson } from '@/model/lesson/progression';
import type { DecoratedLesson } from '@/model/lesson/types';
import { isLessonSucceeded } from '@/model/progress/scoring';
import type { LessonActive } from '@/model/records/progress';
import { onNextFrame } from '@/platform/scheduler/scheduler';
import { ACTION_KEYS, KEY_PRESSED_DELAY, useKeyPress } from '@/player/keyboard/useKeyPress';
import { closeLesson } from '@/player/navigation/closeLesson';
import { goToLesson } from '@/player/navigation/lessonNavigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

interface LessonEndPageFooterProps {
  readonly lesson: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  readonly screen: 'validation' | 'recommendations' | 'adaptive';
  readonly isSession: boolean;
  readonly onContinue: () => void;
}

/** The ways on from the end of a lesson. */
export const LessonEndPageFooter = ({
  lesson,
  lessonActive,
  screen,
  isSession,
  onContinue,
}: LessonEndPageFooterProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  const isPreview = useAppSelector(isPreviewEnvironment);
  const integrationType = useAppSelector(getIntegrationType);

  const isFirstScreen = screen === 'validation';
  // A launch without an integration type counts as not locked.
  const isLocked = integrationType !== undefined && LESSON_LOCKED_INTEGRATION_TYPE.has(integrationType);
  // Preview can restart whatever the result. Elsewhere all four conditions must hold: a failed,
  // non-adaptive lesson that canRetryLesson accepts can be restarted on its own, but not within a
  // session.
  const canRestart =
    isPreview ||
    (!isLessonSucceeded(lessonActive, lesson) &&
      !isAdaptiveLesson(lesson) &&
      !isSession &&
      canRetryLesson(lesson, lessonActive));

  const restart = (): void => {
    // Only an existing attempt can be retried; without one, restarting is just the navigation
    // below.
    if (lessonActive) dispatch(retryLesson(lesson, lessonActive));
    // Put off through onNextFrame so that the retry is dispatched before the navigation. A battle
    // is restarted in solo mode.
    onNextFrame(() => dispatch(goToLesson({ lessonId: lesson._id, soloMode: isBattle(lesson) })));
  };
  // Shared by the button and the key, so both lead to the same place.
  const goOn = isFirstScreen ? onContinue : () => dispatch(closeLesson());
  // The condition must match the one that shows the button below, or the key would act where no
  // button is offered.
  useKeyPress(ACTION_KEYS.NEXT, goOn, { isEnabled: !isLocked && !isPreview, delay: KEY_PRESSED_DELAY });

  // On a large screen the buttons have a fixed width and sit at the end of the row. Otherwise each
  // takes an equal share: two get half each, less the gap, and one alone fills the row.
  const buttonStyle = isLarge ? styles.largeButton : styles.button;
  return (
    <View style={styles.bar}>
      <View style={[styles.line, { backgroundColor: mainColor, width: isFirstScreen ? '50%' : '100%' }]} />
      <View style={[styles.row, isLarge && styles.atEnd]}>
        {canRestart && (
          <APPLabelButtonDWQ
            size="large"
            variant="secondary-default"
            color={mainColor}
            LeadingIcon={ArrowCounterClockwiseIcon}
            label={t('global-user:lesson.startPage.standard.restart')}
            onPress={restart}
            containerStyle={buttonStyle}
            style={styles.fullWidth}
          />
        )}
        {!isLocked && !isPreview && (
          <APPLabelButtonDWQ
            size="large"
            variant="primary-default"
            color={mainColor}
            label={t(
              isFirstScreen
                ? 'global-user:lesson.chapter.button.continue'
                : 'global-user:lesson.finish.leaveCapsule',
            )}
            onPress={goOn}
            containerStyle={buttonStyle}
            style={styles.fullWidth}
          />
        )}
      </View>
    </View>
  );
};

/**
 * The progress line is 5 high and starts 3 above the bar, so it covers the top border. Its width
 * is set where it is drawn: half on the first screen, full on the later ones.
 */
const styles = StyleSheet.create({
  bar: { minHeight: 64, padding: 12, borderTopWidth: 1, borderTopColor: '#e2e5e9', backgroundColor: 'white' },
  line: {
    position: 'absolute',
    top: -3,
    left: 0,
    height: 5,
    borderTopEndRadius: 3,
    borderBottomEndRadius: 3,
  },
  row: { width: '100%', maxWidth: 1152, alignSelf: 'center', flexDirection: 'row', gap: 12 },
  atEnd: { justifyContent: 'flex-end' },
  button: { flex: 1 },
  largeButton: { width: 235 },
  fullWidth: { width: '100%' },
});
