/*
 * Builds up to three figures from the lesson and its entry in the activity state, then draws those
 * whose count is above zero. Each figure has a short text to see and a full phrase to hear. The
 * phrase labels the whole figure, so a screen reader doesn't read the bare number.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getLessonActivity } from '@/core/model/learner/loading';
import {
  getLessonNbrOfRatings,
  getLessonRating,
  getLessonShare,
  getLessonViews,
} from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import { EyeIcon } from '@/design-system/icons/general/EyeIcon';
import { ShareNetworkIcon } from '@/design-system/icons/general/ShareNetworkIcon';
import { StarIcon } from '@/design-system/icons/general/StarIcon';
import { Look } from '@/design-system/tokens/look';
import { useNumberWithUnits, writeDecimal } from '@/i18n/numbers';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';

/** What others made of a lesson: stars, shares, views. What nobody did yet is left out. */
export const LessonMetrics = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const formatNumberWithUnits = useNumberWithUnits();
  // Picks this lesson's entry only; the getters below all take the same one, so the figures belong
  // to one state.
  const activity = useAppSelector(({ lessonsActivity }) =>
    getLessonActivity(lessonsActivity.lessonsActivity, lesson._id),
  );
  const ratings = getLessonNbrOfRatings(lesson, activity);
  const shares = getLessonShare(lesson, activity);
  const views = getLessonViews(lesson, activity);
  // useLanguage is a hook even as an argument, so this line must stay above the early return.
  const score = writeDecimal(getLessonRating(lesson, activity), useLanguage());
  // The key is put together at run time: 'share' becomes
  // global-user:lessonStart.lessonInfo.shareAccessibility. Searching for the full key won't lead
  // here, so rename both sides together.
  const say = (key: string, values: Readonly<Record<string, string | number>>): string =>
    t(`global-user:lessonStart.lessonInfo.${key}Accessibility`, values);

  // Stars are kept or dropped by the number of ratings, not by the score. With 12 ratings, 0
  // shares and 340 views, the star and the eye remain. The labels get the plain counts, the texts
  // the formatted ones.
  const figures = [
    {
      Icon: StarIcon,
      count: ratings,
      text: `${score} (${formatNumberWithUnits({ num: ratings })})`,
      label: say('rating', { score, ratings }),
    },
    {
      Icon: ShareNetworkIcon,
      count: shares,
      text: formatNumberWithUnits({ num: shares }),
      label: say('share', { shares }),
    },
    {
      Icon: EyeIcon,
      count: views,
      text: formatNumberWithUnits({ num: views }),
      label: say('view', { views }),
    },
  ].filter(({ count }) => count > 0);
  // Avoids an empty View, which would still take up a gap in the card around it.
  if (!figures.length) return null;
  return (
    <View style={styles.line}>
      {figures.map(({ Icon, text, label }) => (
        <View key={label} accessible role="img" aria-label={label} style={styles.figure}>
          <Icon size={14} color={Look.color.hint} />
          <Text style={styles.text}>{text}</Text>
        </View>
      ))}
    </View>
  );
};

/**
 * The gaps between figures equal those of LessonFactsLine, which stands right above this line in
 * the wide card.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 4 },
  figure: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { ...Look.type.fact, color: Look.color.hint },
});
