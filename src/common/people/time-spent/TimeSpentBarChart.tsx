/*
 * Draws time spent as bars over a grid of lines, with durations beside them and dates or names
 * beneath. Entries without a date or a duration are dropped first, and the longest of the rest
 * decides through getScaleEnd where the scale ends. That one end sets the lines, their labels and
 * the heights of the bars, so the three agree. The grouping decides how long the present bar lasts
 * and what is written underneath.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import type { TimeSpentStats } from '@/core/store/state/users';
import { alpha } from '@/design-system/design/colorRules';
import { Look } from '@/design-system/tokens/look';
import dayjs from '@/i18n/dates';
import { getReadableDuration } from '@/i18n/durations';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { getScaleEnd, getScaleTicks } from './timeScale';

interface TimeSpentBarChartProps {
  readonly stats: TimeSpentStats;
  /** Written out, for scales on which not every bar is named. */
  readonly startDate: string;
  readonly endDate: string;
  readonly height: number;
}

const NOTHING: NonNullable<TimeSpentStats['items']> = [];

/** A bar for each day, week or month; the present one stands out. */
export const TimeSpentBarChart = ({ stats, startDate, endDate, height }: TimeSpentBarChartProps) => {
  const t = useTranslate();
  const language = useLanguage();
  const mainColor = useAppSelector(getMainColor);
  const { groupBy = 'days', dateFormat } = stats;
  // An entry with a duration of 0 stays: it holds its slot, so the other bars keep their places in
  // the row.
  const items = (stats.items ?? NOTHING).filter(({ date, duration }) => date && duration !== undefined);
  // The 0 keeps Math.max from giving -Infinity for an empty list. getScaleEnd answers at least a
  // minute, so the bar heights are never divided by zero. With a longest time of 25 minutes the
  // end is an hour, and that bar takes 25 / 60, about 42%, of the height.
  const end = getScaleEnd(Math.max(0, ...items.map(({ duration }) => duration)));
  const now = dayjs();
  const hasDays = groupBy === 'days';
  /** A week may be named by its number or by its first day. */
  const isPresent = (date: string): boolean => {
    const start = dayjs(date, dateFormat);
    // The start counts and the end doesn't: with weeks, a date read as Monday the 2nd holds from
    // that midnight until just before Monday the 9th.
    const isWithin = !now.isBefore(start) && now.isBefore(start.add(1, groupBy));
    return isWithin || date === now.format(dateFormat);
  };
  const nameDay = (date: string): string => dayjs(date, dateFormat).locale(language).format('D MMM');
  return (
    <View style={styles.chart}>
      <Text style={styles.title}>{t(`global-user:team.users.timeStats.xAxisLabel.${groupBy}`)}</Text>
      <View style={[styles.plot, { height }]}>
        <View style={styles.area}>
          {getScaleTicks(end).map((tick) => (
            <View key={tick} style={styles.line} />
          ))}
          <View style={styles.bars}>
            {items.map(({ date, duration }) => (
              <View
                key={date}
                accessible
                role="img"
                aria-label={`${hasDays ? nameDay(date) : date}: ${getReadableDuration({ durationInMs: duration })}`}
                style={styles.slot}
              >
                <View
                  style={[
                    styles.bar,
                    {
                      height: `${(duration / end) * 100}%`,
                      backgroundColor: isPresent(date) ? mainColor : alpha(mainColor, 0.45),
                    },
                  ]}
                />
              </View>
            ))}
          </View>
        </View>
        <View aria-hidden style={styles.scale}>
          {getScaleTicks(end).map((tick) => (
            <Text key={tick} allowFontScaling={false} style={styles.tick}>
              {tick ? getReadableDuration({ durationInMs: tick }) : NO_TEXT}
            </Text>
          ))}
        </View>
      </View>
      <View aria-hidden style={styles.names}>
        {hasDays ? (
          items.map(({ date }) => (
            <Text key={date} allowFontScaling={false} style={[styles.tick, styles.name]}>
              {nameDay(date)}
            </Text>
          ))
        ) : (
          <>
            <Text style={styles.tick}>{startDate}</Text>
            <Text style={styles.tick}>{endDate}</Text>
          </>
        )}
      </View>
    </View>
  );
};

/**
 * Width of the labels' column and also the end margin of the row of names. The two must stay
 * equal, or the names no longer stand under their bars.
 */
const SCALE = 62;
/** As high as the other texts of the scale, which stand beside their lines so. */
const NO_TEXT = '\u00a0';

/**
 * The bars lie over the whole area of the lines, so their percentages are measured on the same
 * height as the lines. The negative margin lets the labels' column reach 7 beyond the plot at both
 * ends, which moves the outer labels towards their lines.
 */
const styles = StyleSheet.create({
  chart: { gap: 10 },
  title: { ...Look.type.hint, color: Look.color.hint },
  plot: { flexDirection: 'row' },
  area: { flex: 1, justifyContent: 'space-between' },
  line: { height: 1, backgroundColor: Look.color.softLine },
  bars: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  slot: { flex: 1, height: '100%', alignItems: 'center', justifyContent: 'flex-end' },
  bar: {
    width: '60%',
    maxWidth: 36,
    borderTopLeftRadius: Look.corner.chip,
    borderTopRightRadius: Look.corner.chip,
  },
  scale: { width: SCALE, marginVertical: -7, paddingStart: 8, justifyContent: 'space-between' },
  tick: { ...Look.type.fact, color: Look.color.hint },
  names: { flexDirection: 'row', justifyContent: 'space-between', marginEnd: SCALE },
  name: { flex: 1, textAlign: 'center' },
});
