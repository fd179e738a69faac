/*
 * Prints one line with a lesson's rating as five stars and its number of views. Both values are
 * worked out from the lesson together with its activity, which is looked up in the store by lesson
 * id. Each half is a single image to a screen reader, with a label that spells out its value,
 * since the icons alone say nothing.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getLessonActivity } from '@/core/model/learner/loading';
import { getLessonRating, getLessonViews } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import { EyeIcon } from '@/design-system/icons/general/EyeIcon';
import { StarIcon } from '@/design-system/icons/general/StarIcon';
import { Look } from '@/design-system/tokens/look';
import { useNumberWithUnits, writeDecimal } from '@/i18n/numbers';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * Supplies the keys and positions of the stars; its length is also the maximum read out in the
 * label.
 */
const STARS = [1, 2, 3, 4, 5];

/** What others think of a lesson, and how many have seen it. */
export const LessonOpinion = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const formatNumberWithUnits = useNumberWithUnits();
  const language = useLanguage();
  const mainColor = useAppSelector(getMainColor);
  // Passed to both getters below, so rating and views rest on the same activity.
  const activity = useAppSelector(({ lessonsActivity }) =>
    getLessonActivity(lessonsActivity.lessonsActivity, lesson._id),
  );
  const rating = getLessonRating(lesson, activity);
  // The label reads out this plain number; the visible text runs it through the unit formatter.
  const views = getLessonViews(lesson, activity);
  return (
    <View style={styles.line}>
      <View
        accessible
        role="img"
        aria-label={`${writeDecimal(rating, language)} ${t('global-user:on')} ${STARS.length} ${t('global-user:stars')}.`}
        style={styles.stars}
      >
        {STARS.map((star) => {
          // Rounded to whole stars: 3.4 fills three and 3.5 fills four. The label starts from the
          // unrounded rating instead.
          const isFull = star <= Math.round(rating);
          return (
            <StarIcon
              key={star}
              size={16}
              color={isFull ? mainColor : Look.color.faint}
              weight={isFull ? 'fill' : 'regular'}
            />
          );
        })}
      </View>
      <View
        accessible
        role="img"
        aria-label={`${views} ${t('global-user:view', { count: views })}`}
        style={styles.views}
      >
        <EyeIcon size={16} color={Look.color.hint} />
        <Text style={styles.count}>{formatNumberWithUnits({ num: views })}</Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  stars: { flexDirection: 'row', gap: 2 },
  views: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  count: { ...Look.type.fact, color: Look.color.hint },
});
