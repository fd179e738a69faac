/*
 * Shows the daily average and the total of a learning time with a bar chart, under a picker for
 * the period. The period comes from the parent, while the figures carry dates of their own;
 * comparing the two tells whether the figures belong to the period chosen. Old figures stay in
 * view, faded, until the right ones come, and a failure is shown only in that state.
 */
import { StyleSheet, Text, View } from 'react-native';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import type { Refreshing } from '@/common/page/useRefreshes';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Iso, Ms } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import type { TimeSpentStats } from '@/core/store/state/users';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import dayjs from '@/i18n/dates';
import { humanize } from '@/i18n/durations';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { TimeSpentBarChart } from './TimeSpentBarChart';
import { TimeSpentPeriodPicker } from './TimeSpentPeriodPicker';

interface TimeSpentStatsCardProps {
  /**
   * Undefined counts as stale too, so a first load that fails also shows the failure and its
   * retry.
   */
  readonly stats: TimeSpentStats | undefined;
  /**
   * Compared as text with the dates in the stats: the same moment written in another way counts as
   * another period and leaves the figures faded.
   */
  readonly startDate: Iso;
  readonly endDate: Iso;
  readonly onPeriodChange: (period: { readonly startDate: Iso; readonly endDate: Iso }) => void;
  readonly refreshing: Refreshing;
}

/**
 * The loader is as high as the plot, so the card changes less in size when the chart takes its
 * place.
 */
const CHART_HEIGHT = 200;

/** How long somebody learned in a period that can be chosen. */
export const TimeSpentStatsCard = ({
  stats,
  startDate,
  endDate,
  onPeriodChange,
  refreshing: { isLoading, hasFailed, isOffline, retry },
}: TimeSpentStatsCardProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const language = useLanguage();
  /** Until the period chosen has come, the figures are those of another one. */
  const isStale = stats?.startDate !== startDate || stats.endDate !== endDate;
  // 'LL' is the long date of the language, in English like March 5, 2026.
  const writeOut = (date: Iso): string => dayjs(date).locale(language).format('LL');
  // A missing duration is written as 0, as when the stats have a total but no average.
  const renderTotal = (key: string, duration: Ms = 0) => (
    <View style={styles.total}>
      <Text style={styles.label}>{t(`global-user:team.users.timeStats.${key}`)}</Text>
      <Text style={[styles.value, { color: mainColor }]}>{humanize(duration, language)}</Text>
    </View>
  );
  // Items with a total give the chart, items with a total of 0 or none give the text that there is
  // no data, and no items while loading give the loader. These three exclude one another.
  return (
    <View style={styles.card}>
      <TitleWithShowMore title={t('global-user:team.users.timeSpent')} color={mainColor} />
      <TimeSpentPeriodPicker startDate={startDate} endDate={endDate} onChange={onPeriodChange} />
      {isStale && hasFailed && <LoadFailure isOffline={isOffline} onRetry={retry} />}
      {stats?.totalDuration ? (
        <View style={isStale && styles.stale}>
          {renderTotal('dailyAverage', stats.averageDuration)}
          {renderTotal('totalTime', stats.totalDuration)}
        </View>
      ) : null}
      {stats?.items && !stats.totalDuration && (
        <Text style={[styles.label, isStale && styles.stale]}>
          {t('global-user:team.users.timeStats.noData')}
        </Text>
      )}
      {stats?.items && Boolean(stats.totalDuration) && (
        <View style={isStale && styles.stale}>
          <TimeSpentBarChart
            stats={stats}
            startDate={writeOut(startDate)}
            endDate={writeOut(endDate)}
            height={CHART_HEIGHT}
          />
        </View>
      )}
      {!stats?.items && isLoading && (
        <ActivityIndicator size="large" color={mainColor} style={styles.loader} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    gap: 16,
    padding: 16,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  total: {
    minHeight: 30,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  label: { flexShrink: 1, ...Look.type.text, color: Look.color.hint },
  value: { ...Look.type.text, fontWeight: 'bold' },
  stale: { opacity: 0.4 },
  loader: { height: CHART_HEIGHT },
});
