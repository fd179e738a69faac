/*
 * Lays the header, the summary, the background sound and the signature screen around the current
 * step of a chapter. The lesson comes from the lesson context, the activity from the navigation
 * state passed in. On a desktop the summary stands in a column beside the step; elsewhere it is a
 * drawer that the header button opens. In full screen mode the header and the column go, while the
 * step stays mounted in its place.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isDesktop, isFullScreenOpen } from '@/app/context/appContextSelectors';
import { lazyScreen } from '@/app/navigation/lazyScreen';
import type { NavigationStateLike } from '@/app/navigation/navigationState';
import { useBooleanState } from '@/design-system/hooks/useBooleanState';
import type { Id } from '@/model/records/common';
import { ChapterBackgroundSound } from '@/player/header/ChapterBackgroundSound';
import { HeaderLessonChallenge } from '@/player/header/HeaderLessonChallenge';
import { HeaderLessonChapter } from '@/player/header/HeaderLessonChapter';
import { isSprint } from '@/player/navigation/lessonParams';
import { BattleScoreSummary } from '@/player/summary/BattleScoreSummary';
import { LessonSummaryDrawer } from '@/player/summary/LessonSummaryDrawer';
import { LessonSummaryList } from '@/player/summary/LessonSummaryList';
import { useAppSelector } from '@/store/hooks';
import { getCurrentActivityIdFromNavigation } from './currentActivity';
import { useLessonChapterScreenProps, useLessonScreenProps } from './lessonContext';

/**
 * Rendered below when the lesson props carry a session id, whatever the layout is.
 */
const SessionSignature = lazyScreen<{ readonly sessionId: Id }>(
  () => import('@/sessions/screen/signature/LessonSessionStandaloneSignatureScreenModal'),
  () => null,
);

interface LessonChapterFrameProps {
  /**
   * Typed as unknown for the caller's sake and cast below, so nothing here checks its shape.
   */
  readonly state: unknown;
  readonly children: ReactNode;
}

/** Header and summary of the lesson, around the step that is shown. */
export const LessonChapterFrame = ({ state, children }: LessonChapterFrameProps) => {
  const { lesson, lessonActive, currentBattle, challenge, sessionId } = useLessonScreenProps();
  const { chapterIndex } = useLessonChapterScreenProps();
  const hasColumn = useAppSelector(isDesktop);
  const isFilled = useAppSelector(isFullScreenOpen);
  // One flag for two places: the header button toggles it and the drawer sets it back to false.
  const { value: isSummaryOpen, toggleValue, setFalse } = useBooleanState();
  // The activity is worked out anew at each render, so header and summary follow the navigation
  // without a copy of their own that could lag behind.
  const activityId = getCurrentActivityIdFromNavigation(
    state as NavigationStateLike,
    chapterIndex,
    lesson,
    lessonActive,
  );
  // Shared by header, column and drawer, so that they agree on the chapter and the activity.
  const summary = { lesson, lessonActive, chapterIndex, activityId };

  // The drawer is a sibling of the aria-hidden view, not its child: inside, it would be hidden
  // from screen readers along with the page that it covers.
  return (
    <View style={styles.frame}>
      <View aria-hidden={isSummaryOpen} style={styles.frame}>
        {!isFilled &&
          (isSprint(challenge) ? (
            <HeaderLessonChallenge lesson={lesson} lessonActive={lessonActive} challenge={challenge} />
          ) : (
            <HeaderLessonChapter {...summary} hasSummaryButton={!hasColumn} onToggleSummary={toggleValue} />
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
          <View style={styles.step}>{children}</View>
        </View>
      </View>
      <ChapterBackgroundSound chapter={lesson?.chapters?.[chapterIndex]} />
      {!hasColumn && <LessonSummaryDrawer {...summary} isOpen={isSummaryOpen} onClose={setFalse} />}
      {sessionId && <SessionSignature sessionId={sessionId} />}
    </View>
  );
};

/**
 * The column takes 30% of the row within its bounds: a row of 1000 gives 300, raised to 320; 1100
 * gives 330; 1300 gives 390, cut to 350.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: 'white' },
  row: { flex: 1, flexDirection: 'row' },
  column: {
    width: '30%',
    minWidth: 320,
    maxWidth: 350,
    borderEndWidth: 1,
    borderEndColor: '#e2e5e9',
  },
  step: { flex: 1 },
});
