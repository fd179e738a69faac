/*
 * Puts the end of an adaptive lesson on one page: the result, a feedback card with stars and
 * perhaps a comment field, and recommendations underneath. The success flag is computed here for
 * the result card, while rating, comment and recommendations work from the lesson's id alone. On
 * wide screens result and feedback stand side by side, otherwise they are stacked.
 */
import { StyleSheet, View } from 'react-native';
import * as Animatable from '@/common/page/animatable';
import { isWideScreen } from '@/core/context/appContextSelectors';
import { isStandaloneEnvironment } from '@/core/context/appParamsSelectors';
import { areCommentsAllowed } from '@/core/context/configuration/socialLearning';
import { getDesign } from '@/core/context/design/designSelectors';
import { isForumActive } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isLessonSucceeded } from '@/core/model/progress/scoring';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppSelector } from '@/core/store/hooks';
import { Tokens } from '@/design-system/tokens/tokens';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';
import { AchievementCard } from '../AchievementCard';
import { EndPageCard } from '../EndPageCard';
import { LessonEndPageComment } from '../LessonEndPageComment';
import { LessonEndPageStarRating } from '../LessonEndPageStarRating';
import { LessonRecommendations } from '../LessonRecommendations';

interface AdaptiveLessonEndPageProps {
  readonly lesson: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  /**
   * Handed to the recommendations as their onOpen callback; this page does not call it itself.
   */
  readonly onMoreShown: () => void;
}

/** An adaptive lesson ends on one page: no ranking and no points, for everybody went another way. */
export const AdaptiveLessonEndPage = ({ lesson, lessonActive, onMoreShown }: AdaptiveLessonEndPageProps) => {
  const t = useTranslate();
  // The width also moves the feedback question. On a narrow screen it is the card's title; on a
  // wide one the coloured band carries a title of its own and the question becomes a heading
  // inside the card.
  const isWide = useAppSelector(isWideScreen);
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // This governs the whole feedback card, so a standalone environment shows no comment field
  // either, whatever canComment says.
  const canRate = !useAppSelector(isStandaloneEnvironment);
  // The configuration and the lesson must both allow comments. The selector hook has to stay on
  // the left of &&: on the right it would be skipped for some lessons, and React needs the same
  // hooks in the same order on every render.
  const canComment = useAppSelector(areCommentsAllowed) && isForumActive(lesson);
  return (
    <Animatable.View
      animation="fadeInUp"
      duration={350}
      style={[styles.column, isWide ? styles.wide : styles.narrow]}
    >
      <View style={isWide ? styles.row : styles.cards}>
        <View style={isWide && styles.half}>
          <AchievementCard
            lesson={lesson}
            lessonActive={lessonActive}
            isSucceeded={isLessonSucceeded(lessonActive, lesson)}
            isWide={isWide}
          />
        </View>
        {canRate && (
          <EndPageCard
            title={t(`global-user:lesson.finish.${isWide ? 'cardFeedbackTitle' : 'feedbackTitle'}`)}
            band={isWide ? mainColor : undefined}
            bandText={mainColorText}
            style={isWide && styles.half}
          >
            {isWide && (
              <Heading namespace="Vedo" level={5}>
                {t('global-user:lesson.finish.feedbackTitle')}
              </Heading>
            )}
            <LessonEndPageStarRating lessonId={lesson._id} />
            {canComment && (
              <>
                <View style={styles.divider} />
                <Heading namespace="Vedo" level={5}>
                  {t('global-user:lesson.finish.commentTitle')}
                </Heading>
                <LessonEndPageComment lessonId={lesson._id} />
              </>
            )}
          </EndPageCard>
        )}
      </View>
      <LessonRecommendations lessonId={lesson._id} isWide={isWide} onOpen={onMoreShown} />
    </Animatable.View>
  );
};

/**
 * At full width the row is 1032 with a gap of 32, so two halves get 500 each. Without the feedback
 * card the remaining half stretches over the whole row.
 */
const styles = StyleSheet.create({
  column: { width: '100%', alignSelf: 'center', gap: 24, marginVertical: 'auto' },
  wide: { maxWidth: 1032 },
  narrow: { maxWidth: 572 },
  cards: { gap: 16 },
  row: { flexDirection: 'row', gap: 32 },
  half: { flex: 1 },
  divider: { height: 0.7, marginVertical: 4, backgroundColor: Tokens.color.border.neutral.tertiary },
});
