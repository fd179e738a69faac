/*
 * Shows the result of an attempt one view at a time, while effects tell the rest of the app about
 * it. Several diagnostics come first, then the validation or the adaptive screen, and the footer's
 * onContinue moves on to the recommendations. The attempt is finished in a layout effect as soon
 * as there is a record, whichever view is showing. Requests for more data go out once after
 * mounting, and their failures are reported without taking the page away.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { CAPSULE_BOTTOM_BAR_HEIGHT, CAPSULE_BOTTOM_BAR_HEIGHT_SMALL } from '@/common/page/capsuleLayout';
import { KeyboardScrollView } from '@/common/page/KeyboardScrollView';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { isWideScreen } from '@/core/context/appContextSelectors';
import { getIntegrationType } from '@/core/context/appParamsSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { fetchLessonRecommandations } from '@/core/learner-api/lessons/requests';
import { fetchUser } from '@/core/learner-api/profile/requests';
import { finishLessonAndUpdateOfflineFiles } from '@/core/learner-api/progress/lessonLifeCycle';
import { PREVIEW_INTEGRATION_TYPE, RESTRICTED_ACCESS_INTEGRATION_TYPES } from '@/core/model/integrationTypes';
import { getLessonDiagnosticsQuizz, isAdaptiveLesson } from '@/core/model/lesson/getters';
import { getLessonProgression } from '@/core/model/lesson/progression';
import type { Id } from '@/core/model/records/common';
import { isLiveLessonSession } from '@/core/model/session/rules';
import { selectSession } from '@/core/model/session/sessions';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useNewStep } from '@/design-system/hooks/useNewStep';
import { Look } from '@/design-system/tokens/look';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';
import { DiagnosticResultsScreen } from '@/rooms/player/quiz/diagnostic/DiagnosticResultsScreen';
import { useLessonScreenProps } from '@/rooms/player/stack/lessonContext';
import { AdaptiveLessonEndPage } from './adaptive/AdaptiveLessonEndPage';
import { LessonEndPageFooter } from './LessonEndPageFooter';
import { RecommendationScreen } from './RecommendationScreen';
import { ValidationScreen } from './ValidationScreen';

/**
 * The footer spells out the same three strings in its own props and compares with 'validation' to
 * know whether a second page follows, so a changed value has to change there too.
 */
export const LESSON_END_PAGE_SCREENS = {
  VALIDATION: 'validation',
  RECOMMENDATIONS: 'recommendations',
  ADAPTIVE: 'adaptive',
} as const;
type LessonEndPageScreen = (typeof LESSON_END_PAGE_SCREENS)[keyof typeof LESSON_END_PAGE_SCREENS];

/** The result of an attempt, and what could come next. Being here finishes the attempt. */
export const LessonEndPage = ({ sessionId }: { readonly sessionId?: Id }) => {
  const dispatch = useAppDispatch();
  const { lesson, lessonActive, challenge } = useLessonScreenProps();
  const t = useTranslate();
  const design = useAppSelector(getDesign);
  const integrationType = useAppSelector(getIntegrationType) ?? '';
  // Only the lesson of the first render decides where the page starts. After that nothing but
  // setScreen moves it.
  const [screen, setScreen] = useState<LessonEndPageScreen>(
    isAdaptiveLesson(lesson) ? LESSON_END_PAGE_SCREENS.ADAPTIVE : LESSON_END_PAGE_SCREENS.VALIDATION,
  );
  // One self-evaluation showed its results in its chapter; several are worth a look together.
  const diagnostics = getLessonDiagnosticsQuizz(lesson);
  // With no quiz or one this starts as true and the results are skipped. With three it stays false
  // until the button of DiagnosticResultsScreen is pressed.
  const [hasSeenDiagnostics, setHasSeenDiagnostics] = useState(diagnostics.length <= 1);
  // The value is false while the diagnostics are up and the name of the screen afterwards, so each
  // change of view gives the hook a new value.
  useNewStep(hasSeenDiagnostics && screen);
  const scrollRef = useRef<ScrollViewInstance>(null);
  const isWide = useAppSelector(isWideScreen);
  // In a live session the page leaves out its own title bar, and ValidationScreen is told of it.
  const isLive = useAppSelector((state) => isLiveLessonSession(selectSession(state, sessionId)));
  const lessonId = lesson?._id;

  // An effect event reads the current lesson and integration type without making them
  // dependencies, so a later change of either does not send the requests again.
  const fetchMore = useEffectEvent(() => {
    if (!lessonId) return;
    // The page shows what the device knows, and says that there may be more.
    const report = { error: showRequestFailure };
    // Only the service knows what a course elsewhere has brought.
    if (lesson?.useExternalResults) dispatch(fetchUser()).subscribe(report);
    const isAlone =
      RESTRICTED_ACCESS_INTEGRATION_TYPES.has(integrationType) ||
      PREVIEW_INTEGRATION_TYPE.has(integrationType);
    // Restricted and preview integrations ask for no recommendations. The request for the user
    // above does not depend on this.
    if (!isAlone) dispatch(fetchLessonRecommandations(lessonId)).subscribe(report);
  });
  useEffect(() => fetchMore(), []);

  // In a challenge the time may have run out half-way.
  const isCutShort = Boolean(challenge) && getLessonProgression(lesson, lessonActive) < 100;
  // The layout effect depends on whether there is a record, not on the record itself. It runs on
  // mounting and again when a record first arrives, but an update to that record does not finish
  // the attempt a second time.
  const hasRecord = Boolean(lessonActive);
  const finish = useEffectEvent(() => {
    // At 60 percent in a challenge isCutShort is true and the attempt is not finished here. The
    // same 60 percent without a challenge is finished.
    if (!lesson || !lessonActive || isCutShort) return;
    dispatch(finishLessonAndUpdateOfflineFiles({ lesson, lessonActive }));
  });
  // Before anything is drawn: the points for the end belong to the result.
  // biome-ignore lint/correctness/useExhaustiveDependencies: again when the record comes.
  useLayoutEffect(() => finish(), [hasRecord]);

  // What was asked for is drawn first.
  const scrollToEnd = (): void => {
    // The ref is read when the timer fires, not when it is set, so nothing happens if the page has
    // gone in the meantime.
    setTimeout(() => scrollRef.current?.scrollToEnd({ animated: true }), 50);
  };
  // The early returns stand below all the hooks, because React needs the same hooks in the same
  // order on every render.
  if (!lesson) return null;
  if (!hasSeenDiagnostics)
    return (
      <DiagnosticResultsScreen
        lesson={lesson}
        quizz={diagnostics}
        design={design}
        btnLabel={t('global-user:lesson.chapter.button.continue')}
        onPress={() => setHasSeenDiagnostics(true)}
      />
    );
  return (
    <View style={styles.page}>
      {!isLive && (
        <View style={[styles.header, isWide && [styles.wideHeader, { backgroundColor: design.mainColor }]]}>
          <Heading
            namespace="Vedo"
            level={isWide ? 3 : 4}
            aria-level={1}
            numberOfLines={1}
            color={isWide ? design.mainColorText : Look.color.text}
            style={styles.title}
          >
            {lesson.title}
          </Heading>
        </View>
      )}
      <KeyboardScrollView ref={scrollRef} contentContainerStyle={styles.content}>
        {screen === LESSON_END_PAGE_SCREENS.ADAPTIVE && (
          <AdaptiveLessonEndPage lesson={lesson} lessonActive={lessonActive} onMoreShown={scrollToEnd} />
        )}
        {screen === LESSON_END_PAGE_SCREENS.VALIDATION && (
          <ValidationScreen
            lesson={lesson}
            lessonActive={lessonActive}
            isSession={Boolean(sessionId)}
            isLive={isLive}
            isCutShort={isCutShort}
          />
        )}
        {screen === LESSON_END_PAGE_SCREENS.RECOMMENDATIONS && (
          <RecommendationScreen lesson={lesson} onMoreShown={scrollToEnd} />
        )}
      </KeyboardScrollView>
      <LessonEndPageFooter
        lesson={lesson}
        lessonActive={lessonActive}
        screen={screen}
        challenge={challenge}
        isSession={Boolean(sessionId)}
        onContinue={() => {
          setScreen(LESSON_END_PAGE_SCREENS.RECOMMENDATIONS);
          // The screens share one scroll view. Without this the recommendations would open at the
          // offset where the result was left.
          scrollRef.current?.scrollTo({ y: 0, animated: false });
        }}
      />
    </View>
  );
};

/**
 * Later entries in a style array win, so wideHeader replaces the height and the border of header.
 * The flexGrow of content lets a short page fill the scroll view, which gives the automatic
 * margins of RecommendationScreen the spare height they need to centre it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  header: {
    minHeight: CAPSULE_BOTTOM_BAR_HEIGHT_SMALL,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: Look.color.line,
    backgroundColor: Look.color.surface,
  },
  wideHeader: { minHeight: CAPSULE_BOTTOM_BAR_HEIGHT, borderBottomWidth: 0 },
  title: { textAlign: 'center' },
  content: { flexGrow: 1, padding: 16 },
});
