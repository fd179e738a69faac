/*
 * Shows the start page of one lesson: its picture, its texts, what goes with it, and a bar with
 * the buttons that lead on. The lesson comes from the store through `useLesson`, while
 * `useLessonFetch` reports a failure if there is one. Without a lesson the page shows a spinner or
 * the reason for the failure. With one, the lock and the question whether it is taken at a date
 * decide which parts appear. The default export wraps the page so that each lesson id gets a fresh
 * one.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { lazyExtra } from '@/common/navigation/lazyScreen';
import { goBack } from '@/common/navigation/navigationService';
import { ScreenLoading } from '@/common/navigation/ScreenLoading';
import type { ScreenProps } from '@/common/navigation/screenParams';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { DESKTOP_SMALL_CONTAINER_WIDTH } from '@/common/page/desktopLayout';
import { NoAccessMessage } from '@/common/page/messages/NoAccessMessage';
import { PageHeader } from '@/common/page/PageHeader';
import { LessonRanking } from '@/common/people/ranking/LessonRanking';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { isLaunchedLesson } from '@/core/context/launch/launch';
import { hasAnyDiagnosticQuizz, isRankingActive, isSessionLesson } from '@/core/model/lesson/getters';
import { getLessonLock } from '@/core/model/lesson/lock';
import { getLessonFromIdIncludingHidden, getSessionRecordsByLesson } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isAchieved } from '@/core/model/progress/scoring';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { LanguageView } from '@/design-system/layout/LanguageView';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonFailureMessage } from './LessonFailureMessage';
import { LessonSeeDiagnosticBtn } from './LessonSeeDiagnosticBtn';
import { LessonStartActionBar } from './LessonStartActionBar';
import { LessonStartComments } from './LessonStartComments';
import { HEADER_BAR_HEIGHT, LessonHeaderActions, LessonStartHeaderBar } from './LessonStartHeaderBar';
import { LessonStartHeaderImage } from './LessonStartHeaderImage';
import { LessonStartInfo } from './LessonStartInfo';
import { LessonsMeanwhile, RecommendedLessons } from './LessonSuggestions';
import { useLessonFetch } from './useLessonFetch';

interface SessionPartProps {
  readonly lesson: DecoratedLesson;
}

/**
 * The import sits in a function, which leaves it to `lazyExtra` when the session code is loaded
 * instead of tying it to this page. `ScreenLoading` is handed over for the time until then.
 */
const LessonStartSessionPanel = lazyExtra<SessionPartProps>(
  () => import('@/rooms/sessions/registration/LessonStartSessionPanel'),
  ScreenLoading,
);
/**
 * Has no loading view of its own, unlike the panel above.
 */
const LessonStartSessionActionsButtons = lazyExtra<SessionPartProps>(
  () => import('@/rooms/sessions/registration/LessonStartSessionActionsButtons'),
);

/** Lists may hide it; whoever has its address sees it. A lesson taken at a date keeps its records by session: the best of them says how it went. */
const useLesson = (lessonId: Id | undefined): DecoratedLesson | undefined => {
  const lesson = useAppSelector((state) => getLessonFromIdIncludingHidden(state, lessonId));
  // Without an id this is undefined, and the lesson is returned as it is.
  const record = useAppSelector((state) => lessonId && getSessionRecordsByLesson(state).get(lessonId));
  // The record replaces the attempt in a copy, and the lesson in the store stays untouched.
  // `lessonAchieved` asks for exactly 100: a record of 99 counts as not achieved.
  return lesson && record && isSessionLesson(lesson)
    ? { ...lesson, lessonActive: record, lessonAchieved: record.achieved === 100 }
    : lesson;
};

interface LessonStartProps extends ScreenProps<'LessonStart'> {
  /** The menu instead of the way back. */
  readonly showMenuButton?: boolean;
}

const HIGHEST_PICTURE = 345;
/** Of the window: the title stays in sight, also on a phone that lies on its side. */
const LARGEST_PICTURE_SHARE = 0.4;
/**
 * Counted twice in the column's greatest width, once for each side, so that the texts themselves
 * can be `DESKTOP_SMALL_CONTAINER_WIDTH` wide.
 */
const PAGE_MARGIN = 16;

/** What a lesson is about, and the button that starts it. */
const LessonPage = ({ route, showMenuButton = false }: LessonStartProps) => {
  // May be missing. The hooks below run all the same, as they come before the check for a lesson,
  // and so have to cope with an absent id or lesson.
  const lessonId = route.params?.lessonId;
  const t = useTranslate();
  const { width, height } = useWindowDimensions();
  const design = useAppSelector(getDesign);
  const isWide = useAppSelector(isDesktop);
  // Whoever was launched into this lesson came for it alone and gets no page header to go back
  // with.
  const canLeave = !useAppSelector((state) => isLaunchedLesson(state, lessonId));
  const lesson = useLesson(lessonId);
  const lock = useAppSelector((state) => getLessonLock(state, lesson));
  const rankings = useAppSelector(({ score }) => (lessonId ? score.scoreByCapsule.get(lessonId) : undefined));
  // Turns true once no more of the picture is left than the height of the header bar, and false
  // again on the way up. It makes the bar over the picture solid.
  const [isPictureGone, setIsPictureGone] = useState(false);
  // Can also be set while the lesson is there. It is then passed to the action bar, which decides
  // whether it matters.
  const failure = useLessonFetch(lessonId, lesson);

  // Three cases: a failure without `retry` is final and reads as no access, one with `retry`
  // offers another try, and no failure means that the lesson is still awaited.
  if (!lesson)
    return (
      <View style={styles.page}>
        {canLeave && <PageHeader onBackPress={goBack} showMenuButton={showMenuButton} />}
        <View style={styles.centre}>
          {failure && !failure.retry ? (
            <NoAccessMessage title={t(failure.text)} />
          ) : failure ? (
            <LessonFailureMessage {...failure} />
          ) : (
            <ActivityIndicator size="large" color={design.mainColor} />
          )}
        </View>
      </View>
    );

  // A lesson taken at a date swaps several parts: it gets the session panel and the session
  // buttons, and goes without ranking, recommendations and the usual action bar.
  const isSession = isSessionLesson(lesson);
  // Whoever takes it at a date gets in through the session, locked or not.
  const shownLock = isSession ? undefined : lock;
  // Waiting doesn't help those who have something to do first, or no access.
  const canWait = shownLock && !shownLock.lessonsToDo.length && shownLock.reason !== 'noAccess';
  // The smallest of three limits. A window of 390 by 844 gives 243.75, 345 and 337.6, so the width
  // decides: 243.75. Turned on its side it gives 527.5, 345 and 156, so the height decides: 156.
  const pictureHeight = Math.min(width / 1.6, HIGHEST_PICTURE, height * LARGEST_PICTURE_SHARE);
  // Either this header or the bar over the picture is shown, not both. The bar also serves wide
  // windows when the lesson was launched, as there is no header then.
  const hasPageHeader = isWide && canLeave;
  return (
    <View style={styles.page}>
      {hasPageHeader && (
        <PageHeader
          title={lesson.title}
          showMenuButton={showMenuButton}
          actions={<LessonHeaderActions lesson={lesson} />}
        />
      )}
      <DesktopLayout>
        <View style={styles.page}>
          <ScrollView
            contentContainerStyle={styles.content}
            keyboardShouldPersistTaps="handled"
            scrollEventThrottle={16}
            onScroll={({ nativeEvent }) =>
              setIsPictureGone(nativeEvent.contentOffset.y > pictureHeight - HEADER_BAR_HEIGHT)
            }
          >
            <LessonStartHeaderImage
              lesson={lesson}
              isLocked={shownLock !== undefined}
              height={pictureHeight}
            />
            <LanguageView style={styles.column}>
              <LessonStartInfo lesson={lesson} lock={shownLock} />
              {isAchieved(lesson) && hasAnyDiagnosticQuizz(lesson) && (
                <LessonSeeDiagnosticBtn lesson={lesson} design={design} />
              )}
              {isSession && <LessonStartSessionPanel lesson={lesson} />}
              {!shownLock && <LessonStartComments lesson={lesson} />}
              {!shownLock && !isSession && isRankingActive({ lesson, design }) && rankings?.length ? (
                <LessonRanking rankings={rankings} mode={lesson.rankingMode} />
              ) : null}
              {!shownLock && !isSession && <RecommendedLessons lesson={lesson} />}
              {canWait && <LessonsMeanwhile lesson={lesson} />}
            </LanguageView>
          </ScrollView>
          {!hasPageHeader && (
            <LessonStartHeaderBar lesson={lesson} isSolid={isPictureGone} showMenuButton={showMenuButton} />
          )}
        </View>
        {isSession ? (
          <LessonStartSessionActionsButtons lesson={lesson} />
        ) : (
          <LessonStartActionBar lesson={lesson} lock={lock} failure={failure} />
        )}
      </DesktopLayout>
    </View>
  );
};

/** A screen that is open already may be led to another lesson: it shows that from its top. */
export default function LessonStart(props: LessonStartProps) {
  // A new key makes React mount a new page, so scroll position, `isPictureGone` and the state
  // inside the hooks start afresh. Without it they would carry over from the lesson before.
  return <LessonPage key={props.route.params?.lessonId} {...props} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  centre: { padding: 24, flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { flexGrow: 1, backgroundColor: 'white', paddingBottom: 32 },
  column: {
    width: '100%',
    maxWidth: DESKTOP_SMALL_CONTAINER_WIDTH + 2 * PAGE_MARGIN,
    alignSelf: 'center',
    padding: PAGE_MARGIN,
    gap: 28,
  },
});
