/*
 * Puts together the page that follows the result: a card for the rating, one for a comment where
 * that is allowed, and the recommended lessons below. It keeps no state of its own and hands the
 * id of the lesson to its children, which do their own work with it. onMoreShown goes through to
 * the recommendations, so that the page holding the scroll view can move when their list is
 * opened.
 */
import { StyleSheet, View } from 'react-native';
import * as Animatable from '@/common/page/animatable';
import { isWideScreen } from '@/core/context/appContextSelectors';
import { areCommentsAllowed } from '@/core/context/configuration/socialLearning';
import { isForumActive } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { EndPageCard } from './EndPageCard';
import { LessonEndPageComment } from './LessonEndPageComment';
import { LessonEndPageStarRating } from './LessonEndPageStarRating';
import { LessonRecommendations } from './LessonRecommendations';

interface RecommendationScreenProps {
  readonly lesson: DecoratedLesson;
  readonly onMoreShown: () => void;
}

/** What did the learner think of it, and what could come next? */
export const RecommendationScreen = ({ lesson, onMoreShown }: RecommendationScreenProps) => {
  const t = useTranslate();
  const isWide = useAppSelector(isWideScreen);
  // The general setting and the lesson must both allow it. The hook stands on the left of && so
  // that it runs on every render; the other way round it would depend on the lesson.
  const canComment = useAppSelector(areCommentsAllowed) && isForumActive(lesson);
  return (
    <Animatable.View animation="fadeInUp" duration={350} style={[styles.column, isWide && styles.wideColumn]}>
      <View style={[styles.opinion, isWide && styles.wideOpinion]}>
        <EndPageCard takesFocus title={t('global-user:lesson.finish.feedbackTitle')}>
          <LessonEndPageStarRating lessonId={lesson._id} />
        </EndPageCard>
        {canComment && (
          <EndPageCard title={t('global-user:lesson.finish.commentTitle')}>
            <LessonEndPageComment lessonId={lesson._id} />
          </EndPageCard>
        )}
      </View>
      <LessonRecommendations lessonId={lesson._id} isWide={isWide} onOpen={onMoreShown} />
    </Animatable.View>
  );
};

/**
 * The column fills a narrow window and stops at 572, or at 856 in a wide one, where the opinions
 * keep to a narrower 504 in its middle.
 */
const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 572, alignSelf: 'center', gap: 24, marginVertical: 'auto' },
  wideColumn: { maxWidth: 856, gap: 32 },
  opinion: { gap: 16 },
  wideOpinion: { width: 504, alignSelf: 'center' },
});
