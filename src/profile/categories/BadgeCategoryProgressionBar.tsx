/*
 * Draws a horizontal track filled to the share that getCategoryBadgeProgress works out, in the
 * main colour of the design, and writes the figure beside it unless the caller hides it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/design-system/design/designSelectors';
import { useAppSelector } from '@/store/hooks';
import type { CategoryProgress } from '../profileTypes';
import { getCategoryBadgeProgress } from './categoryProgression';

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
  // Rounded once, so that the width and the label agree: 66.6 gives a bar of 67% and the text 67%.
  // The figure is taken to be on a scale of 0 to 100 already.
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  track: { flex: 1, height: 8, overflow: 'hidden', borderRadius: 4, backgroundColor: '#e8eaed' },
  bar: { height: '100%', borderRadius: 4 },
  percentage: { minWidth: 36, fontSize: 13, fontWeight: '600', textAlign: 'right', color: '#272241' },
});
