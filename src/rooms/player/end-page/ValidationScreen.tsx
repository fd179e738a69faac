import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import * as Animatable from '@/common/page/animatable';
import { LessonStartRankingContent } from '@/common/people/ranking/LessonStartRankingContent';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { isAdaptiveLesson, isRankingActive } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isLessonSucceeded, pointsWon } from '@/core/model/progress/scoring';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppSelector } from '@/core/store/hooks';
import { AchievementCard } from './AchievementCard';
import { EndPageCard } from './EndPageCard';
import { FailureCard } from './FailureCard';
import { getRankingWithAttempt } from './labels';
import { UserProgressCard } from './UserProgressCard';

interface ValidationScreenProps {
  readonly lesson: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  readonly isSession: boolean;
}

const FIRST_ROWS = 3;

/** Did it work out, what did it earn, and where does that put the learner? */
export const ValidationScreen = ({ lesson, lessonActive, isSession }: ValidationScreenProps) => {
  const design = useAppSelector(getDesign);
  const isPreview = useAppSelector(isPreviewEnvironment);
  const userId = useAppSelector(({ userProfile }) => userProfile._id);
  const rankings = useAppSelector(({ score }) => score.scoreByCapsule.get(lesson._id));
  const [isRankingOpen, setIsRankingOpen] = useState(false);

  const isSucceeded = isLessonSucceeded(lessonActive, lesson);
  const points = pointsWon(lesson, lessonActive);
  const shownRankings = getRankingWithAttempt(rankings, userId, points, lesson.rankingMode);
  const hasRanking =
    !isSession && !isAdaptiveLesson(lesson) && isRankingActive({ lesson, design }) && shownRankings?.length;

  return (
    <Animatable.View animation="fadeInUp" duration={450} style={styles.column}>
      {!isSession && (
        <AchievementCard lesson={lesson} lessonActive={lessonActive} isSucceeded={isSucceeded} />
      )}
      {!isSucceeded && !isSession && <FailureCard lesson={lesson} lessonActive={lessonActive} />}
      {!isPreview && <UserProgressCard points={points} isSucceeded={isSucceeded} />}
      {hasRanking ? (
        <EndPageCard>
          <LessonStartRankingContent
            rankings={shownRankings}
            numberOfRankings={isRankingOpen ? undefined : FIRST_ROWS}
            showRankingLink={shownRankings.length > FIRST_ROWS}
            seeMoreRankings={isRankingOpen}
            onLinkPress={() => setIsRankingOpen(!isRankingOpen)}
          />
        </EndPageCard>
      ) : (
        <View />
      )}
    </Animatable.View>
  );
};

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 572, alignSelf: 'center', gap: 16, marginVertical: 'auto' },
});
