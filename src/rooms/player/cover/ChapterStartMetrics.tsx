import { StyleSheet, Text, View } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { CardsIcon } from '@/design-system/icons/general/CardsIcon';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface LessonChapterUnitProps {
  readonly Icon: IconComponent;
  readonly unit: string;
  readonly value: string;
}

/** One figure with its unit. */
export const LessonChapterUnit = ({ Icon, unit, value }: LessonChapterUnitProps) => {
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  return (
    <View style={[styles.unit, { backgroundColor: mainColor }]}>
      <Text numberOfLines={1} style={[styles.name, { color: mainColorText }]}>
        {unit}
      </Text>
      <View style={styles.value}>
        <Icon size={20} color={mainColor} />
        <Text style={styles.valueText}>{value}</Text>
      </View>
    </View>
  );
};

interface ChapterStartMetricsProps {
  readonly duration: string;
  readonly activities: number;
  readonly points: number;
}

export const ChapterStartMetrics = ({ duration, activities, points }: ChapterStartMetricsProps) => {
  const t = useTranslate();
  const cover = 'global-user:lesson.chapter.coverPage';
  const durationUnit = t(`${cover}.duration`);
  const activityUnit = t(`${cover}.activity`, { count: activities });
  const earnUnit = t(`${cover}.toEarn`);
  const pointText = `${points} ${t(`${cover}.earnablePoint`, { count: points })}`;
  return (
    <View
      accessible
      aria-label={`${durationUnit}: ${duration}. ${activities}: ${activityUnit}. ${pointText}: ${earnUnit}`}
      style={styles.row}
    >
      <LessonChapterUnit Icon={ClockIcon} unit={durationUnit} value={duration} />
      <LessonChapterUnit Icon={CardsIcon} unit={activityUnit} value={String(activities)} />
      <LessonChapterUnit Icon={TrophyIcon} unit={earnUnit} value={pointText} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'stretch', gap: 10, paddingHorizontal: 20 },
  unit: { flex: 1, borderRadius: Look.corner.field, padding: 3 },
  name: {
    ...Look.type.fact,
    fontWeight: 'bold',
    textTransform: 'uppercase',
    textAlign: 'center',
    paddingVertical: 5,
  },
  value: {
    flexGrow: 1,
    minHeight: 60,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderRadius: Look.corner.field,
    backgroundColor: 'white',
  },
  valueText: { fontWeight: 'bold', ...Look.type.hint, textAlign: 'center', color: Look.color.text },
});
