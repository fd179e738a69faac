/*
 * Draws three figures about a chapter side by side: how long it takes, how many activities it has
 * and how many points it can bring. The row translates the units and hands each card finished
 * text, so the cards do no counting or formatting. For screen readers the row speaks as a whole,
 * with one label built from the same words.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { CardsIcon } from '@/design-system/icons/general/CardsIcon';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { useIsLargeFontSizeEnabled } from '@/design-system/typography/fontTokens';
import { useTranslate } from '@/i18n/useTranslate';

interface LessonChapterUnitProps {
  readonly Icon: IconComponent;
  readonly unit: string;
  /**
   * Already formatted text: numbers are turned into strings by the caller.
   */
  readonly value: string;
}

/** One figure with its unit. */
export const LessonChapterUnit = ({ Icon, unit, value }: LessonChapterUnitProps) => {
  // The icon takes the main colour of the current design, read from the store, so a card has to be
  // drawn under the store's provider.
  const { mainColor } = useAppSelector(getDesign);
  return (
    <View style={styles.unit}>
      <Icon size={22} color={mainColor} />
      <Text style={styles.value}>{value}</Text>
      <Text style={styles.name}>{unit}</Text>
    </View>
  );
};

interface ChapterStartMetricsProps {
  /**
   * Ready to show, in the reader's language; the two numbers below are still raw.
   */
  readonly duration: string;
  readonly activities: number;
  readonly points: number;
}

export const ChapterStartMetrics = ({ duration, activities, points }: ChapterStartMetricsProps) => {
  const t = useTranslate();
  const hasLargeFont = useIsLargeFontSizeEnabled();
  const cover = 'global-user:lesson.chapter.coverPage';
  const durationUnit = t(`${cover}.duration`);
  // The count picks singular or plural; the number itself is shown apart, as the value of the
  // card.
  const activityUnit = t(`${cover}.activity`, { count: activities });
  const earnUnit = t(`${cover}.toEarn`);
  // Here the number and its word stand together as the value: 40 points give "40" followed by the
  // plural word, and the unit below says that they are to be earned.
  const pointText = `${points} ${t(`${cover}.earnablePoint`, { count: points })}`;
  return (
    <View
      accessible
      aria-label={`${durationUnit}: ${duration}. ${activities}: ${activityUnit}. ${pointText}: ${earnUnit}`}
      style={[styles.row, hasLargeFont && styles.column]}
    >
      <LessonChapterUnit Icon={ClockIcon} unit={durationUnit} value={duration} />
      <LessonChapterUnit Icon={CardsIcon} unit={activityUnit} value={String(activities)} />
      <LessonChapterUnit Icon={TrophyIcon} unit={earnUnit} value={pointText} />
    </View>
  );
};

/**
 * In the style list `column` comes after `row`, so with large letters its direction wins while gap
 * and padding stay.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'stretch', gap: 10, paddingHorizontal: 16 },
  // Large letters need the whole width.
  column: { flexDirection: 'column' },
  unit: {
    flex: 1,
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: 6,
    paddingVertical: 12,
    borderRadius: Look.corner.card,
    backgroundColor: Look.color.surface,
  },
  value: { ...Look.type.text, fontWeight: 'bold', textAlign: 'center', color: Look.color.text },
  name: { ...Look.type.fact, textAlign: 'center', color: Look.color.hint },
});
