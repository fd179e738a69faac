/*
 * Draws three rings side by side: started capsules, completed ones and the rate of success. Each
 * ring is derived from the group's stats as a count to print and a percentage to fill, and the two
 * differ for the first two rings. A missing figure prints a dash over an empty ring, so it can't
 * be mistaken for a real zero.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { GroupStats } from '@/core/model/records/team';
import { useAppSelector } from '@/core/store/hooks';
import { ProgressRing } from '@/design-system/controls/ProgressRing';
import { Look } from '@/design-system/tokens/look';
import { BAR_MAX_FONT_MULTIPLIER } from '@/design-system/typography/fontTokens';
import { getPercentage } from '@/helpers/numberHelpers';
import { useTranslate } from '@/i18n/useTranslate';

const LARGEST = 96;
/** What stands beside and between three rings on a phone. */
const ROOM = 84;

/** What a group did with its capsules. Without figures the rings are empty. */
export const StatRings = ({ stats = {} }: { readonly stats?: GroupStats['groupStats'] }) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const { width } = useWindowDimensions();
  // A third of what is left of the window, at most 96. A width of 320 gives (320 - 84) / 3,
  // rounded down to 78; from 372 on the maximum holds.
  const size = Math.min(LARGEST, Math.floor((width - ROOM) / 3));
  const { started, completed, validatedRate } = stats;
  // Undefined is kept apart from 0: the first prints a dash, the second 0%. A rate of 66.6 becomes
  // 67.
  const rate = validatedRate === undefined ? undefined : Math.round(validatedRate);
  // Started is the reference for completed, so its own ring is full as soon as there is one and
  // empty at zero.
  const rings = [
    { key: 'started', count: started, percentage: started ? 100 : 0 },
    { key: 'done', count: completed, percentage: getPercentage(completed, started) },
    { key: 'success', count: rate, percentage: rate ?? 0, unit: '%' },
  ];
  return (
    <View style={styles.row}>
      {rings.map(({ key, count, percentage, unit = '' }) => {
        // The translation needs a number to choose its plural form, so a missing count passes as 0
        // here only; the label and the ring still show the dash.
        const legend = t(`global-user:team.summary.${key}`, { count: count ?? 0 });
        // The figure and its legend are read out as one element, with the unit included.
        return (
          <View
            key={key}
            accessible
            role="img"
            aria-label={`${legend}: ${count ?? '–'}${unit}`}
            style={styles.stat}
          >
            <ProgressRing
              size={size}
              thickness={6}
              percentage={percentage}
              tintColor={mainColor}
              trackColor={Look.color.softLine}
            >
              <Text allowFontScaling={false} style={styles.value}>
                {count === undefined ? '–' : `${count}${unit}`}
              </Text>
            </ProgressRing>
            <Text maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER} style={styles.legend}>
              {legend}
            </Text>
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  stat: { flex: 1, alignItems: 'center', gap: 8 },
  value: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  // Under the ring: in it the longer words of other languages would touch it.
  legend: { ...Look.type.fact, textAlign: 'center', color: Look.color.hint },
});
