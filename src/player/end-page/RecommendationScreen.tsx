/*
 * Asks for a rating of one to five stars and lists related lessons below it. The rating is kept
 * locally and dispatched at once, while the list is derived from two parts of the store: the
 * related content for this lesson and the lessons available to the learner. Without any match the
 * second card is left out.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { pushStartLessonPage } from '@/app/navigation/navigationThunks';
import * as Animatable from '@/app/page/animatable';
import { LessonListItem } from '@/catalog/cards/LessonListItem';
import { StarIcon } from '@/design-system/icons/general/StarIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { rateLesson } from '@/learner-api/lessons/requests';
import { getAllAvailableLessons, type LessonsById } from '@/model/lesson/sources';
import type { DecoratedLesson } from '@/model/lesson/types';
import { memo } from '@/store/helpers/memo';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { RelatedContent } from '@/store/state/lessons';
import { EndPageCard } from './EndPageCard';

const STARS = [1, 2, 3, 4, 5];
/**
 * Applied last, after unavailable and achieved lessons are gone. Of 7 related lessons with 2
 * unavailable and 1 achieved, 4 remain and all are shown; cutting to 4 first could leave fewer.
 */
const SHOWN = 4;

/**
 * One shared array for the case without related content. A new empty array each time would look
 * like a change to useAppSelector.
 */
const NONE: readonly DecoratedLesson[] = [];

/** Related lessons that are still to do. */
const getRelatedLessons = memo(
  (related: RelatedContent | undefined, available: LessonsById): readonly DecoratedLesson[] =>
    related?.lessons
      ?.flatMap(({ _id }) => (_id && available.get(_id)) || [])
      .filter(({ lessonAchieved }) => !lessonAchieved)
      .slice(0, SHOWN) ?? NONE,
);

/** What did the learner think of it, and what could come next? */
export const RecommendationScreen = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const memberId = useAppSelector(({ userProfile }) => userProfile._id);
  // Ids missing from the available lessons turn into empty arrays, which flatMap drops. Filtering
  // and slicing build new arrays, so the memoised function matters here: a new reference would
  // make the component render again.
  const related = useAppSelector((state) =>
    getRelatedLessons(
      state.lessonRecommandations.relatedContent.get(lesson._id),
      getAllAvailableLessons(state),
    ),
  );
  // 0 means not rated. With 3, the stars 1 to 3 are filled but only the third is checked, because
  // a radio group has a single choice.
  const [stars, setStars] = useState(0);

  const rate = (score: number): void => {
    // The stars fill before the answer arrives, so the press is felt at once; an error takes them
    // back to 0.
    setStars(score);
    dispatch(rateLesson({ _memberId: memberId, type: 'review', score, _lessonId: lesson._id })).subscribe({
      error: () => setStars(0),
    });
  };
  return (
    <Animatable.View animation="fadeInUp" duration={450} style={styles.column}>
      <EndPageCard title={t('global-user:lesson.finish.feedbackTitle')}>
        <View role="radiogroup" style={styles.stars}>
          {STARS.map((score) => (
            <Pressable
              key={score}
              role="radio"
              aria-checked={score === stars}
              aria-label={String(score)}
              onPress={() => rate(score)}
              style={styles.star}
            >
              <StarIcon
                size={36}
                weight={score <= stars ? 'fill' : 'regular'}
                color={score <= stars ? '#f0b429' : '#9795a3'}
              />
            </Pressable>
          ))}
        </View>
      </EndPageCard>
      {related.length > 0 && (
        <EndPageCard title={t('global-user:lesson.finish.recommendationTitle')}>
          {related.map((item) => (
            <LessonListItem
              key={item._id}
              lesson={item}
              onPress={() => dispatch(pushStartLessonPage(item._id))}
            />
          ))}
        </EndPageCard>
      )}
    </Animatable.View>
  );
};

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 572, alignSelf: 'center', gap: 16, marginVertical: 'auto' },
  stars: { flexDirection: 'row', justifyContent: 'center' },
  star: { padding: 8 },
});
