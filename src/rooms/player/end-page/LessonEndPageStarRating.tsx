/*
 * Lets the learner rate a lesson with one to five stars. A press first sets the local score and
 * then dispatches the rating, so the stars fill without waiting for an answer. The score starts
 * empty and is not read from the store, so a rating given earlier does not show here.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { addLessonRating } from '@/core/learner-api/lessons/rating';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { StarIcon } from '@/design-system/icons/general/StarIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

const STARS = [1, 2, 3, 4, 5];
/**
 * Used twice with opposite signs: it widens the area to press around each star, and the row moves
 * back by the same amount.
 */
const STAR_PADDING = 6;

/** Each press rates the lesson anew. */
export const LessonEndPageStarRating = ({ lessonId }: { readonly lessonId: Id }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const memberId = useAppSelector(({ userProfile }) => userProfile._id);
  // Scores begin at 1, so 0 means that no star is filled and no radio is checked.
  const [stars, setStars] = useState(0);
  const rate = (score: number): void => {
    setStars(score);
    dispatch(addLessonRating({ _memberId: memberId, type: 'review', score, _lessonId: lessonId }));
  };
  const label = t('global-user:lesson.finish.feedbackSubtitle');
  // A score of 3 fills the stars 1 to 3 but checks only the third radio, since a radio group has
  // one choice. The visible label is hidden from screen readers because the group already carries
  // the same words.
  return (
    <View style={styles.block}>
      <Text aria-hidden style={styles.label}>
        {label}
      </Text>
      <View role="radiogroup" aria-label={label} style={styles.stars}>
        {STARS.map((score) => (
          <Pressable
            key={score}
            role="radio"
            aria-checked={score === stars}
            aria-label={`${score} ${t('global-user:on')} ${STARS.length} ${t('global-user:stars')}`}
            onPress={() => rate(score)}
            style={styles.star}
          >
            <StarIcon
              size={36}
              weight={score <= stars ? 'fill' : 'regular'}
              color={score <= stars ? Look.color.gold : Look.color.faint}
            />
          </Pressable>
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { gap: 8 },
  label: { ...Look.type.hint, color: Look.color.hint },
  // The first star stands in line with the words above it.
  stars: { flexDirection: 'row', marginStart: -STAR_PADDING },
  star: { padding: STAR_PADDING },
});
