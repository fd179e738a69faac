/*
 * Sums up an attempt in cards: the achievement, advice after a failure, the learner's progress and
 * a ranking. Success and points are worked out once and passed down, so the cards agree with each
 * other. A session drops everything but the progress card, and a preview drops that one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isPreviewEnvironment } from '@/app/context/appParamsSelectors';
import * as Animatable from '@/app/page/animatable';
import { LessonStartRankingContent } from '@/catalog/ranking/LessonStartRankingContent';
import { getDesign } from '@/design-system/design/designSelectors';
import { isAdaptiveLesson, isRankingActive } from '@/model/lesson/getters';
import type { DecoratedLesson } from '@/model/lesson/types';
import { isLessonSucceeded, pointsWon } from '@/model/progress/scoring';
import type { LessonActive } from '@/model/records/progress';
import { useAppSelector } from '@/store/hooks';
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

/**
 * Both the number of rows while closed and the threshold for the link: 3 rankings show no link, 4
 * show three rows and the link.
 */
const FIRST_ROWS = 3;

/** Did it work out, what did it earn, and where does that put the learner? */
export const ValidationScreen = ({ lesson, lessonActive, isSession }: ValidationScreenProps) => {
  const design = useAppSelector(getDesign);
  const isPreview = useAppSelector(isPreviewEnvironment);
  const userId = useAppSelector(({ userProfile }) => userProfile._id);
  const rankings = useAppSelector(({ score }) => score.scoreByCapsule.get(lesson._id));
  // Opening the ranking passes undefined instead of a row count, and the same link closes it
  // again.
  const [isRankingOpen, setIsRankingOpen] = useState(false);

  const isSucceeded = isLessonSucceeded(lessonActive, lesson);
  const points = pointsWon(lesson, lessonActive);
  // The points of this attempt go in along with the stored rankings, so the list and the progress
  // card rest on the same figure.
  const shownRankings = getRankingWithAttempt(rankings, userId, points, lesson.rankingMode);
  // Holds a length rather than a boolean when the other conditions are met. That is why the markup
  // below uses a ternary: with "&&", a length of 0 would itself be rendered as a child.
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
