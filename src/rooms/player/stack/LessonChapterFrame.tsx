/*
 * Lays the header, the summary and the current step out around each other. A desktop shows the
 * summary as a column beside the step, other screens as a drawer that the header opens. The place
 * in the navigation state is turned into one activity id, which the header and both forms of the
 * summary share. Full screen takes away header and column and leaves the step.
 */
import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { lazyExtra } from '@/common/navigation/lazyScreen';
import { isSprint } from '@/common/navigation/lesson/lessonParams';
import type { NavigationStateLike } from '@/common/navigation/navigationState';
import { isDesktop, isFullScreenOpen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { useBooleanState } from '@/design-system/hooks/useBooleanState';
import { Look } from '@/design-system/tokens/look';
import { useSessionAttempt } from '@/rooms/player/guards/useSessionAttempt';
import { ChapterBackgroundSound } from '@/rooms/player/header/ChapterBackgroundSound';
import { HeaderLessonChallenge } from '@/rooms/player/header/HeaderLessonChallenge';
import { HeaderLessonChapter } from '@/rooms/player/header/HeaderLessonChapter';
import { BattleScoreSummary } from '@/rooms/player/summary/BattleScoreSummary';
import { LessonSummaryDrawer } from '@/rooms/player/summary/LessonSummaryDrawer';
import { LessonSummaryList } from '@/rooms/player/summary/LessonSummaryList';
import { getCurrentActivityIdFromNavigation } from './currentActivity';
import { useLessonChapterScreenProps, useLessonScreenProps } from './lessonContext';

/**
 * The dynamic import loads the signature modal apart from this module; the type argument states
 * its props.
 */
const SessionSignature = lazyExtra<{ readonly sessionId: Id }>(
  () => import('@/rooms/sessions/screen/signature/LessonSessionStandaloneSignatureScreenModal'),
);

interface LessonChapterFrameProps {
  /**
   * Handed over untyped by the navigator and read as NavigationStateLike in two places: for the
   * activity id and for the step behind.
   */
  readonly state: unknown;
  readonly children: ReactNode;
}

/** Header and summary of the lesson, around the step that is shown. */
export const LessonChapterFrame = ({ state, children }: LessonChapterFrameProps) => {
  const { lesson, lessonActive, currentBattle, challenge, sessionId } = useLessonScreenProps();
  const { chapterIndex } = useLessonChapterScreenProps();
  // Called for its effects alone: nothing it may return is used here.
  useSessionAttempt();
  const isFocused = useIsFocused();
  // Also decides about the summary button in the header, so the summary is reached either by the
  // column or by the drawer, never both.
  const hasColumn = useAppSelector(isDesktop);
  const isFilled = useAppSelector(isFullScreenOpen);
  const mainColor = useAppSelector(getMainColor);
  const { value: isSummaryOpen, toggleValue, setFalse } = useBooleanState();
  const activityId = getCurrentActivityIdFromNavigation(
    state as NavigationStateLike,
    chapterIndex,
    lesson,
    lessonActive,
  );
  // Spread into header, list and drawer, so that they cannot disagree about the current step.
  const summary = { lesson, lessonActive, chapterIndex, activityId };

  // While the drawer is open, aria-hidden keeps assistive technology out of what it covers; the
  // drawer has to stand outside that view, or it would be hidden as well. hasStepBehind is false
  // for index 0 or none, and true from index 1 on.
  return (
    <View style={styles.frame}>
      <View aria-hidden={isSummaryOpen} style={styles.frame}>
        {!isFilled &&
          (isSprint(challenge) ? (
            <HeaderLessonChallenge lesson={lesson} lessonActive={lessonActive} challenge={challenge} />
          ) : (
            <HeaderLessonChapter
              {...summary}
              hasStepBehind={Boolean((state as NavigationStateLike).index)}
              hasSummaryButton={!hasColumn}
              onToggleSummary={toggleValue}
            />
          ))}
        <View style={styles.row}>
          {hasColumn && !isFilled && (
            <View style={styles.column}>
              {currentBattle && lesson && (
                <BattleScoreSummary battle={currentBattle} lesson={lesson} lessonActive={lessonActive} />
              )}
              <LessonSummaryList {...summary} />
            </View>
          )}
          <View style={styles.step}>
            {/* Somebody who opens a step in a session is there before the chapters: no step can tell yet what it shows. */}
            {lesson?.chapters?.length ? (
              children
            ) : (
              <ActivityIndicator size="large" color={mainColor} style={styles.step} />
            )}
          </View>
        </View>
      </View>
      <ChapterBackgroundSound chapter={lesson?.chapters?.[chapterIndex]} />
      {!hasColumn && (
        <LessonSummaryDrawer
          {...summary}
          currentBattle={currentBattle}
          isOpen={isSummaryOpen}
          onClose={setFalse}
        />
      )}
      {/* Earlier chapters lie beneath: one of them all asks. */}
      {isFocused && sessionId && <SessionSignature sessionId={sessionId} />}
    </View>
  );
};

/**
 * The column takes 30% within its bounds: a row 1000 wide would give 300 and is raised to 320,
 * 1100 gives 330, and 1400 would give 420 and is held at 350. The step fills what remains. The end
 * border follows the writing direction, so it stays between column and step from right to left
 * too.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: 'white' },
  row: { flex: 1, flexDirection: 'row' },
  column: {
    width: '30%',
    minWidth: 320,
    maxWidth: 350,
    borderEndWidth: 1,
    borderEndColor: Look.color.line,
  },
  step: { flex: 1 },
});
