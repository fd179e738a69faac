/*
 * Draws a category's progress as a bar in the main colour, with the percentage beside it unless
 * the label is hidden.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getCategoryBadgeProgress } from '@/core/model/category/categoryProgression';
import type { CategoryProgress } from '@/core/model/records/profiles';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';

interface BadgeCategoryProgressionBarProps {
  readonly categoryProgression: CategoryProgress;
  readonly hideLabel?: boolean;
}

/** The way to the next level of a category. */
export const BadgeCategoryProgressionBar = ({
  categoryProgression,
  hideLabel = false,
}: BadgeCategoryProgressionBarProps) => {
  const mainColor = useAppSelector(getMainColor);
  // Rounded once for both uses, so bar and label agree: 66.6 gives a width of 67% and the text
  // 67%. The progress has to be on a scale of 0 to 100, as it becomes the width directly.
  const percentage = Math.round(getCategoryBadgeProgress(categoryProgression));
  return (
    <View style={styles.row}>
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${percentage}%`, backgroundColor: mainColor }]} />
      </View>
      {!hideLabel && <Text style={styles.percentage}>{percentage}%</Text>}
    </View>
  );
};

/**
 * The track clips the bar to its round ends. The label's minimum width keeps tracks equally long
 * in cards below each other, whether they read 5% or 50%.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  track: {
    flex: 1,
    height: 8,
    overflow: 'hidden',
    borderRadius: Look.corner.round,
    backgroundColor: Look.color.softLine,
  },
  bar: { height: '100%', borderRadius: Look.corner.chip },
  percentage: {
    minWidth: 36,
    ...Look.type.fact,
    fontWeight: '600',
    textAlign: 'right',
    color: Look.color.text,
  },
});
