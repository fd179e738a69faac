import { ActivityIndicator, ScrollView, StyleSheet, Text, View } from 'react-native';
import { lazyScreen } from '@/common/navigation/lazyScreen';
import { goBack } from '@/common/navigation/navigationService';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { PageHeader } from '@/common/page/PageHeader';
import { LessonStartRankingContent } from '@/common/people/ranking/LessonStartRankingContent';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getIntegrationType } from '@/core/context/appParamsSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { isLessonActivated } from '@/core/model/lesson/access';
import { hasAnyDiagnosticQuizz, isRankingActive, isSessionLesson } from '@/core/model/lesson/getters';
import { activeLessonSelector, getLessonFromId } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isAchieved } from '@/core/model/progress/scoring';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonSeeDiagnosticBtn } from './LessonSeeDiagnosticBtn';
import { LessonStartActionBar } from './LessonStartActionBar';
import { LessonStartComments } from './LessonStartComments';
import { LessonStartHeaderImage } from './LessonStartHeaderImage';
import { LessonStartInfo } from './LessonStartInfo';
import { LessonStartRecommendations } from './LessonStartRecommendations';
import { useLessonFetch } from './useLessonFetch';

interface SessionPartProps {
  readonly lesson: DecoratedLesson;
}

const LessonStartSessionPanel = lazyScreen<SessionPartProps>(
  () => import('@/rooms/sessions/registration/LessonStartSessionPanel'),
);
const LessonStartSessionActionsButtons = lazyScreen<SessionPartProps>(
  () => import('@/rooms/sessions/registration/LessonStartSessionActionsButtons'),
  () => null,
);

interface LessonStartProps {
  readonly route: { readonly params?: { readonly lessonId?: Id } };
  /** The menu instead of the way back. */
  readonly showMenuButton?: boolean;
}

const FIRST_ROWS = 3;

/** What a lesson is about, and the button that starts it. */
export default function LessonStart({ route, showMenuButton = false }: LessonStartProps) {
  const t = useTranslate();
  const lessonId = route.params?.lessonId;
  const design = useAppSelector(getDesign);
  const isWide = useAppSelector(isDesktop);
  const lesson = useAppSelector((state) => getLessonFromId(state, lessonId));
  const rankings = useAppSelector(({ score }) => (lessonId ? score.scoreByCapsule.get(lessonId) : undefined));
  const isLocked = useAppSelector(
    (state) => !isLessonActivated(lesson, activeLessonSelector(state), getIntegrationType(state)),
  );
  const hasChapters = Boolean(lesson?.chapters?.length);

  const refusal = useLessonFetch(lessonId, hasChapters);

  if (!lesson)
    return (
      <View style={styles.page}>
        <PageHeader onBackPress={goBack} showMenuButton={showMenuButton} />
        <View style={styles.centre}>
          {refusal ? (
            <Text style={styles.refusal}>{t(refusal)}</Text>
          ) : (
            <ActivityIndicator size="large" color={design.mainColor} />
          )}
        </View>
      </View>
    );

  const hasRanking =
    !isLocked && !isSessionLesson(lesson) && isRankingActive({ lesson, design }) && rankings?.length;
  return (
    <View style={styles.page}>
      {isWide && <PageHeader title={lesson.title} showMenuButton={showMenuButton} />}
      <DesktopLayout>
        <ScrollView contentContainerStyle={styles.content}>
          <LessonStartHeaderImage
            lesson={lesson}
            isLocked={isLocked}
            hideBackButton={isWide}
            showMenuButton={showMenuButton}
          />
          <View style={styles.column}>
            <LessonStartInfo lesson={lesson} isLocked={isLocked} />
            {isAchieved(lesson) && hasAnyDiagnosticQuizz(lesson) && (
              <LessonSeeDiagnosticBtn lesson={lesson} design={design} />
            )}
            {!isLocked && isSessionLesson(lesson) && <LessonStartSessionPanel lesson={lesson} />}
            {!isLocked && !isSessionLesson(lesson) && <LessonStartComments lesson={lesson} />}
            {hasRanking ? (
              <LessonStartRankingContent rankings={rankings} numberOfRankings={FIRST_ROWS} />
            ) : null}
            {!isLocked && <LessonStartRecommendations lessonId={lesson._id} />}
          </View>
        </ScrollView>
        <LessonStartActionBar lesson={lesson} isLocked={isLocked} />
        {!isLocked && isSessionLesson(lesson) && <LessonStartSessionActionsButtons lesson={lesson} />}
      </DesktopLayout>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  refusal: { maxWidth: 420, ...Look.type.text, textAlign: 'center' },
  centre: { padding: 24, flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { flexGrow: 1, backgroundColor: 'white', paddingBottom: 32 },
  column: { width: '100%', maxWidth: 630, alignSelf: 'center', padding: 18, gap: 28 },
});
