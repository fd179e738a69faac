import { StyleSheet, View } from 'react-native';
import * as Animatable from '@/common/page/animatable';
import { Celebration } from '@/common/people/avatar/Celebration';
import { LessonRanking } from '@/common/people/ranking/LessonRanking';
import { isWideScreen } from '@/core/context/appContextSelectors';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { isAdaptiveLesson, isRankingActive } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { getLessonCompletionPercentage, isLessonSucceeded, pointsWon } from '@/core/model/progress/scoring';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppSelector } from '@/core/store/hooks';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { isMotionReduced } from '@/platform/reducedMotion/reducedMotion';
import { AchievementCard } from './AchievementCard';
import { EndPageCard } from './EndPageCard';
import { FailureCard } from './FailureCard';
import { getRankingWithAttempt, withNewcomer } from './labels';
import { UserProgressCard } from './UserProgressCard';

interface ValidationScreenProps {
  readonly lesson: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  readonly isSession: boolean;
  readonly isLive: boolean;
}

const ENTRANCE = 350;
/** The ranking comes when the points are counted. */
const RANKING_WAIT = 700;
const CELEBRATION = 3500;

/** Did it work out, what did it earn, and where does that put the learner? */
export const ValidationScreen = ({ lesson, lessonActive, isSession, isLive }: ValidationScreenProps) => {
  const design = useAppSelector(getDesign);
  const isWide = useAppSelector(isWideScreen);
  const isPreview = useAppSelector(isPreviewEnvironment);
  const user = useAppSelector(({ userProfile }) => userProfile);
  const rankings = useAppSelector(({ score }) => score.scoreByCapsule.get(lesson._id));

  const isSucceeded = isLessonSucceeded(lessonActive, lesson);
  const points = pointsWon(lesson, lessonActive);
  const isFirstAttempt = (lessonActive?.attemptNumber ?? 1) === 1;
  const shownRankings = getRankingWithAttempt(
    isFirstAttempt && points ? withNewcomer(rankings, user) : rankings,
    user._id,
    points,
    lesson.rankingMode,
  );
  const hasRanking =
    !isSession && !isAdaptiveLesson(lesson) && isRankingActive({ lesson, design }) && shownRankings?.length;

  const isPerfect = isSucceeded && getLessonCompletionPercentage(lesson, lessonActive) === 100;
  // In a session that nobody leads, the presenter says who passed.
  const hasResult = !isSession || isLive;
  const result = { lesson, lessonActive, isSucceeded };

  return (
    <Animatable.View
      animation="fadeInUp"
      duration={ENTRANCE}
      style={[styles.column, isWide && styles.wideColumn]}
    >
      {hasResult && isPerfect && !isMotionReduced() && (
        <GlobalPortal>
          <Celebration duration={CELEBRATION} />
        </GlobalPortal>
      )}
      <View style={isWide ? styles.pair : styles.cards}>
        {hasResult && <AchievementCard {...result} isWide={isWide} />}
        {!isWide && !isSucceeded && <FailureCard lesson={lesson} lessonActive={lessonActive} />}
        {!isPreview && <UserProgressCard points={points} isSucceeded={isSucceeded} isWide={isWide} />}
      </View>
      {hasRanking ? (
        <Animatable.View animation="fadeInUp" delay={RANKING_WAIT} duration={ENTRANCE}>
          <EndPageCard>
            <LessonRanking rankings={shownRankings} mode={lesson.rankingMode} />
          </EndPageCard>
        </Animatable.View>
      ) : null}
    </Animatable.View>
  );
};

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 572, alignSelf: 'center', gap: 16, marginVertical: 'auto' },
  wideColumn: { maxWidth: 856, gap: 32 },
  cards: { gap: 16 },
  pair: { minHeight: 380, flexDirection: 'row', justifyContent: 'center', gap: 32 },
});
