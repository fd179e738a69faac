/*
 * Draws the end of an attempt: the result, the points and, below them, the ranking. Success and
 * points are worked out once from the lesson and its record and handed to the cards, so the cards
 * agree with each other. The ranking comes from useRankingWithAttempt, which adds the attempt's
 * points on the device until the service's own ranking has been fetched. The session, live, sprint
 * and preview flags decide which of the parts appear.
 */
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
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';
import { isMotionReduced } from '@/platform/reducedMotion/reducedMotion';
import { AchievementCard } from './AchievementCard';
import { EndPageCard } from './EndPageCard';
import { FailureCard } from './FailureCard';
import { UserProgressCard } from './UserProgressCard';
import { useRankingWithAttempt } from './useRankingWithAttempt';

interface ValidationScreenProps {
  readonly lesson: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  /**
   * A session hides the ranking, and hides the result and the celebration too unless it is live.
   */
  readonly isSession: boolean;
  readonly isLive: boolean;
  /** The time of a sprint is up: the next one goes on with the lesson. */
  readonly isCutShort: boolean;
}

const ENTRANCE = 350;
/** The ranking comes when the points are counted. */
const RANKING_WAIT = 700;
const CELEBRATION = 3500;

/** Did it work out, what did it earn, and where does that put the learner? */
export const ValidationScreen = ({
  lesson,
  lessonActive,
  isSession,
  isLive,
  isCutShort,
}: ValidationScreenProps) => {
  const t = useTranslate();
  const design = useAppSelector(getDesign);
  const isWide = useAppSelector(isWideScreen);
  const isPreview = useAppSelector(isPreviewEnvironment);

  const isSucceeded = isLessonSucceeded(lessonActive, lesson);
  const points = pointsWon(lesson, lessonActive);
  // A sprint that ran out of time and a lesson with external results are not finished by this
  // page. Without isLeftOpen the hook would wait for a finished record before asking for the
  // service's ranking.
  const rankings = useRankingWithAttempt({
    lesson,
    lessonActive,
    isLeftOpen: isCutShort || Boolean(lesson.useExternalResults),
  });
  // This holds a length or undefined rather than a plain boolean, so the markup tests it with a
  // ternary. With && an empty ranking would leave a bare 0 in the view, which React Native does
  // not accept outside a text element.
  const hasRanking =
    !isSession && !isAdaptiveLesson(lesson) && isRankingActive({ lesson, design }) && rankings?.length;

  // Passing is not enough: a learner who passes with 80 percent gets the result card but no
  // celebration.
  const isPerfect = isSucceeded && getLessonCompletionPercentage(lesson, lessonActive) === 100;
  // In a session that nobody leads, the presenter says who passed.
  const hasResult = !isCutShort && (!isSession || isLive);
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
        {isCutShort && (
          <EndPageCard>
            <Heading namespace="Vedo" level={5} aria-level={2}>
              {t('global-user:challenge.finishMessage')}
            </Heading>
          </EndPageCard>
        )}
        {!isWide && !isCutShort && !isSucceeded && (
          <FailureCard lesson={lesson} lessonActive={lessonActive} />
        )}
        {!isPreview && <UserProgressCard points={points} isSucceeded={isSucceeded} isWide={isWide} />}
      </View>
      {hasRanking ? (
        <Animatable.View animation="fadeInUp" delay={RANKING_WAIT} duration={ENTRANCE}>
          <EndPageCard>
            <LessonRanking rankings={rankings} mode={lesson.rankingMode} />
          </EndPageCard>
        </Animatable.View>
      ) : null}
    </Animatable.View>
  );
};

/**
 * Later styles win, so wideColumn lifts the maximum width from 572 to 856 and the gap from 16 to
 * 32 while the rest of column stays. The automatic vertical margins centre the content when the
 * parent has height to spare.
 */
const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 572, alignSelf: 'center', gap: 16, marginVertical: 'auto' },
  wideColumn: { maxWidth: 856, gap: 32 },
  cards: { gap: 16 },
  pair: { minHeight: 380, flexDirection: 'row', justifyContent: 'center', gap: 32 },
});
