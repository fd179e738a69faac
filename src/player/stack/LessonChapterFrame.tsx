import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isDesktop } from '@/app/context/appContextSelectors';
import { lazyScreen } from '@/app/navigation/lazyScreen';
import type { NavigationStateLike } from '@/app/navigation/navigationState';
import { useBooleanState } from '@/design-system/hooks/useBooleanState';
import type { Id } from '@/model/records/common';
import { HeaderLessonChapter } from '@/player/header/HeaderLessonChapter';
import { LessonSummaryDrawer } from '@/player/summary/LessonSummaryDrawer';
import { LessonSummaryList } from '@/player/summary/LessonSummaryList';
import { useAppSelector } from '@/store/hooks';
import { getCurrentActivityIdFromNavigation } from './currentActivity';
import { useLessonChapterScreenProps, useLessonScreenProps } from './lessonContext';

const SessionSignature = lazyScreen<{ readonly sessionId: Id }>(
  () => import('@/sessions/screen/signature/LessonSessionStandaloneSignatureScreenModal'),
  () => null,
);

interface LessonChapterFrameProps {
  readonly state: unknown;
  readonly children: ReactNode;
}

/** Header and summary of the lesson, around the step that is shown. */
export const LessonChapterFrame = ({ state, children }: LessonChapterFrameProps) => {
  const { lesson, lessonActive, sessionId } = useLessonScreenProps();
  const { chapterIndex } = useLessonChapterScreenProps();
  const hasColumn = useAppSelector(isDesktop);
  const { value: isSummaryOpen, toggleValue, setFalse } = useBooleanState();
  const activityId = getCurrentActivityIdFromNavigation(
    state as NavigationStateLike,
    chapterIndex,
    lesson,
    lessonActive,
  );
  const summary = { lesson, lessonActive, chapterIndex, activityId };

  return (
    <View style={styles.frame}>
      <View aria-hidden={isSummaryOpen} style={styles.frame}>
        <HeaderLessonChapter {...summary} hasSummaryButton={!hasColumn} onToggleSummary={toggleValue} />
        <View style={styles.row}>
          {hasColumn && (
            <View style={styles.column}>
              <LessonSummaryList {...summary} />
            </View>
          )}
          <View style={styles.step}>{children}</View>
        </View>
      </View>
      {!hasColumn && <LessonSummaryDrawer {...summary} isOpen={isSummaryOpen} onClose={setFalse} />}
      {sessionId && <SessionSignature sessionId={sessionId} />}
    </View>
  );
};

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
