/*
 * Lays up to two overlays on the home banner: a row of figures about the organisation and a
 * passing ranking. The default component reads one flag per overlay and mounts it only if that
 * flag is set, so an overlay's server data is asked for only by a mounted overlay. Each overlay
 * fetches its own data with useServerWidget and draws nothing until there is some, which leaves
 * the bare picture or colour. Both are positioned absolutely inside HomeBannerImage, so neither
 * changes the banner's height.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  isWidgetGlobalStatsSmallActive,
  isWidgetRankingSmallActive,
} from '@/core/context/configuration/homeConfig';
import { useAppSelector } from '@/core/store/hooks';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { TvlTeamIcon } from '@/design-system/icons/product/TvlTeamIcon';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { useServerWidget } from '../widgets/serverWidgets';
import { HomeBannerImage } from './HomeBannerImage';
import { Ticker } from './Ticker';

/**
 * The order here is the order on screen. Because of "as const" the fields and labels stay literal
 * types, so stats[field] and the composed translation key can be checked against the known names.
 * A new figure needs a field that the widget delivers and a label under globalStatsSmall.labels.
 */
const FIGURES = [
  {
    field: 'nbrOfConnectedUsers',
    label: 'connectedPeopleWithCount',
    Icon: TvlTeamIcon,
    color: Look.kind.green,
  },
  { field: 'nbrOfTips', label: 'availableTipsWithCount', Icon: TvlTipsIcon, color: Look.kind.blue },
  {
    field: 'nbrOfLessons',
    label: 'availableCapsulesWithCount',
    Icon: TvlCapsuleIcon,
    color: Look.kind.ochre,
  },
] as const;

const GlobalStatsSmallBanner = () => {
  const t = useTranslate();
  const stats = useServerWidget('globalStatsSmall');
  // This return has to stay below the hooks, which must run in the same order on every render. A
  // figure missing from stats that did arrive is shown as 0 and doesn't hide its pill.
  if (!stats) return null;
  return (
    <View style={styles.figures}>
      {FIGURES.map(({ field, label, Icon, color }) => (
        <View key={field} accessible style={styles.figure}>
          <Icon size={16} color={color} />
          <Text numberOfLines={1} style={styles.text}>
            {t(`global-user:widgets.globalStatsSmall.labels.${label}`, { count: stats[field] ?? 0 })}
          </Text>
        </View>
      ))}
    </View>
  );
};

const RankingSmallBanner = () => {
  const t = useTranslate();
  const ranking = useServerWidget('rankingSmall');
  // Covers both a ranking that hasn't arrived and an empty one; otherwise the white strip would
  // pass by with nothing but its title. An entry's rank is its place in the list plus 1, so the
  // list must come sorted. An entry without a score counts as 0.
  if (!ranking?.length) return null;
  const title = t('global-user:widgets.rankingSmall.title');
  return (
    <View style={styles.ranking}>
      <Ticker label={title}>
        <Text style={styles.text}>{title} :</Text>
        {ranking.map(({ name, score = 0 }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an entry is its rank, whoever holds it
          <View key={index} accessible style={[styles.entry, index > 0 && styles.ruled]}>
            <Text style={styles.text}>{index + 1}.</Text>
            <Text style={styles.plain}>{name}</Text>
            <Text style={styles.text}>
              {score} {t('global-user:pointShort', { count: score })}
            </Text>
          </View>
        ))}
      </Ticker>
    </View>
  );
};

/** Large windows: the organisation's picture, and what is going on in it. */
export default function HomeStatsBanner() {
  // Both flags can be on at once: the figures hang from the top edge and the ranking sits on the
  // bottom one.
  const hasStats = useAppSelector(isWidgetGlobalStatsSmallActive);
  const hasRanking = useAppSelector(isWidgetRankingSmallActive);
  return (
    <HomeBannerImage>
      {hasStats && <GlobalStatsSmallBanner />}
      {hasRanking && <RankingSmallBanner />}
    </HomeBannerImage>
  );
}

/**
 * The strip of the ranking hides its overflow because the row in the ticker begins and ends its
 * way outside the strip. The figures wrap onto a second line when they don't fit beside each
 * other. Only entries after the first get a rule at their start, so rules stand between entries.
 */
const styles = StyleSheet.create({
  figures: {
    position: 'absolute',
    top: 12,
    start: 12,
    end: 12,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 10,
  },
  figure: {
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    borderRadius: Look.corner.round,
    backgroundColor: 'white',
  },
  text: { ...Look.type.fact, fontWeight: 'bold', color: Look.color.text },
  plain: { ...Look.type.fact, color: Look.color.text },
  ranking: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.88)',
  },
  entry: { flexDirection: 'row', gap: 6, paddingHorizontal: 14 },
  ruled: { borderStartWidth: 1, borderStartColor: Look.color.text },
});
