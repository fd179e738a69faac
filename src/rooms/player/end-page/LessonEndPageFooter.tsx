/*
 * Lays out the bar below the end of a lesson, with sharing, restarting and the buttons of
 * FinishButtons under a line that marks the progress through the pages. The environment, the size
 * of the screen and the kind of attempt decide which of them appear. hasMore is worked out here
 * once and sets both the width of the line and the main action of FinishButtons, whose press goes
 * back through onContinue to the page that holds the current screen. A preview shows the restart
 * alone.
 */
import { StyleSheet, View } from 'react-native';
import { hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { leadOn } from '@/common/navigation/lesson/leadOn';
import { goToLesson } from '@/common/navigation/lesson/lessonNavigation';
import type { LessonParams } from '@/common/navigation/lesson/lessonParams';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { isPreviewEnvironment, isStandaloneEnvironment } from '@/core/context/appParamsSelectors';
import { canShareCapsule } from '@/core/context/configuration/socialLearning';
import { getMainColor } from '@/core/context/design/designSelectors';
import { retryLesson } from '@/core/learner-api/progress/lessonLifeCycle';
import { isAdaptiveLesson, isBattle } from '@/core/model/lesson/getters';
import { canRetryLesson } from '@/core/model/lesson/progression';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isLessonSucceeded } from '@/core/model/progress/scoring';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ArrowBendUpRightIcon } from '@/design-system/icons/general/ArrowBendUpRightIcon';
import { ArrowCounterClockwiseIcon } from '@/design-system/icons/general/ArrowCounterClockwiseIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { FinishButtons } from './FinishButtons';

interface LessonEndPageFooterProps {
  readonly lesson: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  readonly screen: 'validation' | 'recommendations' | 'adaptive';
  readonly challenge?: LessonParams['challenge'];
  /**
   * An attempt that belongs to a session cannot be restarted from here, except in a preview.
   */
  readonly isSession: boolean;
  readonly onContinue: () => void;
}

/** The ways on from the end of a lesson. */
export const LessonEndPageFooter = (props: LessonEndPageFooterProps) => {
  const { lesson, lessonActive, screen, challenge, isSession } = props;
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  const isPreview = useAppSelector(isPreviewEnvironment);
  // The second page asks for opinions, which a course that runs on its own can send to nobody.
  const hasMore = !useAppSelector(isStandaloneEnvironment) && screen === 'validation';
  // A phone has no room for it beside the two ways on from a lesson of a sprint.
  const canShare = useAppSelector(canShareCapsule) && !isPreview && (isLarge || !challenge);

  // A preview passes over all the other conditions. Elsewhere every one of them must hold: a
  // failed attempt outside a session and a challenge can be restarted if canRetryLesson agrees and
  // the lesson is not adaptive, but the same failure within a challenge cannot.
  const canRestart =
    isPreview ||
    (!isLessonSucceeded(lessonActive, lesson) &&
      !isAdaptiveLesson(lesson) &&
      !isSession &&
      !challenge &&
      canRetryLesson(lesson, lessonActive));

  const restart = (): void => {
    leadOn(() => {
      // The retry is dispatched before the navigation, so the lesson is not opened ahead of it.
      // Without a record there is nothing to retry, and the lesson is simply opened.
      if (lessonActive) dispatch(retryLesson(lesson, lessonActive));
      // A battle is started again in solo mode, any other lesson without it.
      dispatch(goToLesson({ lessonId: lesson._id, soloMode: isBattle(lesson) }));
    });
  };
  const share = (): void => {
    // The modal gets its own way to close, which hides the portal under the same key that showed
    // it.
    const onClose = () => dispatch(hidePortal(PORTALS.LESSON_SHARE_MODAL));
    dispatch(showPortal(PORTALS.LESSON_SHARE_MODAL, { lesson, onClose }));
  };

  // FinishButtons gets this style too, so its buttons match the restart: 235 wide each on a large
  // screen, and sharing the row by growing and shrinking on a small one.
  const buttonStyle = isLarge ? styles.largeButton : styles.button;
  const secondary = { size: 'large', variant: 'secondary-default', color: mainColor } as const;
  const shareLabel = t('global-user:lesson.finish.shareLesson');
  // Sharing takes one of three forms. On a large screen it is a labelled button whose automatic
  // end margin pushes the others to the far side. On a small one it fills a row of its own, or
  // shrinks to an icon when the restart is there as well.
  return (
    <View style={styles.bar}>
      <View style={[styles.line, { backgroundColor: mainColor, width: hasMore ? '50%' : '100%' }]} />
      <View style={[styles.row, isLarge ? styles.atEnd : styles.wrapping]}>
        {canShare &&
          (isLarge || !canRestart ? (
            <APPLabelButtonDWQ
              {...secondary}
              LeadingIcon={ArrowBendUpRightIcon}
              label={shareLabel}
              onPress={share}
              containerStyle={isLarge ? styles.share : styles.ownRow}
              style={!isLarge && styles.fullWidth}
            />
          ) : (
            <APPIconButtonDWQ
              {...secondary}
              Icon={ArrowBendUpRightIcon}
              accessibilityLabel={shareLabel}
              onPress={share}
            />
          ))}
        {canRestart && (
          <APPLabelButtonDWQ
            {...secondary}
            LeadingIcon={ArrowCounterClockwiseIcon}
            label={t('global-user:lesson.startPage.standard.restart')}
            onPress={restart}
            containerStyle={buttonStyle}
            style={styles.fullWidth}
          />
        )}
        {!isPreview && <FinishButtons {...props} hasMore={hasMore} buttonStyle={buttonStyle} />}
      </View>
    </View>
  );
};

/**
 * The line is placed absolutely, 5 high from a top of -3, so it lies across the upper border of
 * the bar and takes no room from the buttons.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 64,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
    backgroundColor: 'white',
  },
  line: {
    position: 'absolute',
    top: -3,
    left: 0,
    height: 5,
    borderTopEndRadius: Look.corner.round,
    borderBottomEndRadius: Look.corner.round,
  },
  row: { width: '100%', maxWidth: 1176, padding: 12, alignSelf: 'center', flexDirection: 'row', gap: 12 },
  // Long words take a line of their own before they are cut.
  wrapping: { flexWrap: 'wrap' },
  atEnd: { justifyContent: 'flex-end' },
  button: { flexGrow: 1, flexShrink: 1 },
  largeButton: { width: 235 },
  share: { marginEnd: 'auto' },
  ownRow: { width: '100%' },
  fullWidth: { width: '100%' },
});
