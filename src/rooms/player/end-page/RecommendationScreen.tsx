import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LessonListItem } from '@/common/cards/lessons/LessonListItem';
import { pushStartLessonPage } from '@/common/navigation/navigationThunks';
import * as Animatable from '@/common/page/animatable';
import { areCommentsAllowed } from '@/core/context/configuration/socialLearning';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getRecommendedLessons } from '@/core/learner-api/lessons/recommendedLessons';
import { isForumActive } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { useTranslate } from '@/i18n/useTranslate';
import { EndPageCard } from './EndPageCard';
import { LessonEndPageComment } from './LessonEndPageComment';
import { LessonEndPageStarRating } from './LessonEndPageStarRating';

const FIRST_SHOWN = 2;

/** What did the learner think of it, and what could come next? */
export const RecommendationScreen = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const recommended = useAppSelector((state) => getRecommendedLessons(state, lesson._id));
  const mainColor = useAppSelector(getMainColor);
  const [showsAll, setShowsAll] = useState(false);
  const canComment = useAppSelector(areCommentsAllowed) && isForumActive(lesson);
  return (
    <Animatable.View animation="fadeInUp" duration={450} style={styles.column}>
      <EndPageCard title={t('global-user:lesson.finish.feedbackTitle')}>
        <View style={styles.centred}>
          <LessonEndPageStarRating lessonId={lesson._id} />
        </View>
      </EndPageCard>
      {canComment && (
        <EndPageCard title={t('global-user:lesson.finish.commentTitle')}>
          <LessonEndPageComment lessonId={lesson._id} />
        </EndPageCard>
      )}
      {recommended.length > 0 && (
        <EndPageCard title={t('global-user:lesson.finish.recommendationTitle')}>
          {(showsAll ? recommended : recommended.slice(0, FIRST_SHOWN)).map((item) => (
            <LessonListItem
              key={item._id}
              lesson={item}
              onPress={() => dispatch(pushStartLessonPage(item._id))}
            />
          ))}
          {recommended.length > FIRST_SHOWN && (
            <APPLabelButtonDWQ
              size="medium"
              variant="ghost-default"
              color={mainColor}
              label={t(`global-user:lesson.finish.${showsAll ? 'seeLess' : 'seeMore'}Recommendations`)}
              onPress={() => setShowsAll(!showsAll)}
            />
          )}
        </EndPageCard>
      )}
    </Animatable.View>
  );
};

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 572, alignSelf: 'center', gap: 16, marginVertical: 'auto' },
  centred: { alignItems: 'center' },
});
