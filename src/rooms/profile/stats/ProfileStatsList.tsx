/*
 * Turns the figures of a profile into a titled grid of cards. Each key is looked up in
 * `getStatLook`, which supplies icon, colour and text keys; what has no look or no value drops out
 * before the grid sees it. `failure` stands below the grid and doesn't take its place, so figures
 * and an explanation can appear together.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { ProfileStats } from '@/core/model/records/profiles';
import { useAppSelector } from '@/core/store/hooks';
import { alpha } from '@/design-system/design/colorRules';
import { Grid } from '@/design-system/layout/Grid';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { formatNumberWithSpaces } from '@/helpers/numberHelpers';
import { useTranslate } from '@/i18n/useTranslate';
import { getStatLook, type StatLook } from './profileStats';

interface ProfileStatsListProps {
  readonly stats: ProfileStats;
  /** Says why there are none. */
  readonly failure?: ReactNode;
  /**
   * Chooses the title and, where a look has one, the owner's label: the owner reads
   * `nbrOfViewsOwn` for the views, but the common label for the points, which have no other.
   */
  readonly isOwn: boolean;
  /**
   * Four columns of upright cards with centred texts, in place of two columns with the icon beside
   * the text.
   */
  readonly isLarge: boolean;
}

interface StatCardProps {
  readonly look: StatLook;
  /**
   * Numbers are grouped with spaces, strings are shown as they come. The same text goes into the
   * spoken label, so eye and ear get one figure.
   */
  readonly value: number | string;
  readonly label: string;
  readonly isLarge: boolean;
}

/** Of the longest words. Where there is less beside the icon, the texts stand below it. */
const TEXT_WIDTH = 104;

const StatCard = ({ look: { Icon, color }, value, label, isLarge }: StatCardProps) => {
  // The room that the texts ask for grows with the user's font size. A small card needs 32 for the
  // icon, 6 for the gap and 104 for the texts, 142 inside its padding; at a scale of 1.5 the texts
  // ask for 156, and the same card wraps sooner.
  const { fontScale } = useWindowDimensions();
  const text = typeof value === 'number' ? formatNumberWithSpaces(value) : value;
  const tile = isLarge ? 52 : 32;
  return (
    <View
      accessible
      aria-label={`${label}, ${text}`}
      style={[styles.card, isLarge ? styles.upright : styles.wrapping]}
    >
      <View style={[styles.icon, { width: tile, height: tile, backgroundColor: alpha(color, 0.1) }]}>
        <Icon size={tile / 2} color={color} weight="fill" />
      </View>
      <View
        style={[styles.texts, isLarge ? styles.centred : { flexGrow: 1, flexBasis: TEXT_WIDTH * fontScale }]}
      >
        <Text numberOfLines={2} style={[styles.value, isLarge && styles.largeValue]}>
          {text}
        </Text>
        <Text numberOfLines={2} style={[styles.label, isLarge && styles.centredText]}>
          {label}
        </Text>
      </View>
    </View>
  );
};

/** Figures of a profile, in the order in which the service gives them. */
export const ProfileStatsList = ({ stats, failure, isOwn, isLarge }: ProfileStatsListProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // The test is against undefined, so a 0 keeps its card: `{ nbrOfPoints: 0, other: 3 }` gives one
  // card, for the 0.
  const known = Object.entries(stats).flatMap(([statKey, value]) => {
    const look = getStatLook(statKey);
    return look && value !== undefined ? [{ statKey, value, look }] : [];
  });
  return (
    <View style={styles.section}>
      <TitleWithShowMore
        title={t(`global-user:userProfile.stats.${isOwn ? 'ownTitle' : 'title'}`)}
        color={mainColor}
      />
      <Grid
        items={known}
        keyOf={({ statKey }) => statKey}
        columns={isLarge ? 4 : 2}
        renderItem={({ value, look }) => (
          <StatCard
            look={look}
            value={value}
            label={t((isOwn && look.ownLabelKey) || look.labelKey)}
            isLarge={isLarge}
          />
        )}
      />
      {failure}
    </View>
  );
};

/**
 * `upright` turns the row of `card` into a column because it stands later in the style array. Its
 * vertical padding of 16 leaves the 8 at the sides as it was.
 */
const styles = StyleSheet.create({
  section: { gap: 10 },
  card: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    padding: 8,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  wrapping: { flexWrap: 'wrap' },
  upright: { flexDirection: 'column', paddingVertical: 16 },
  icon: { alignItems: 'center', justifyContent: 'center', borderRadius: Look.corner.chip },
  texts: { flexShrink: 1 },
  centred: { alignItems: 'center' },
  value: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  largeValue: Look.type.headline,
  label: { ...Look.type.fact, color: Look.color.hint },
  centredText: { textAlign: 'center' },
});
