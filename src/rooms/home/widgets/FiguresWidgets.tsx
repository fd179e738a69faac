/*
 * Two small widgets fed by the server: key figures of the organisation and the top of the ranking.
 * Both go through the same three states: grey rows while the answer is awaited, nothing if it
 * brought no content, and otherwise a titled card with one row per entry. TitledCard and Awaited
 * hold the parts they share, and the outer style is passed on in each state so the side padding
 * does not jump. Neither checks whether it is switched on; ExploringWidgets does that.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { GreyRows } from '@/common/page/GreyRows';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { TvlTeamIcon } from '@/design-system/icons/product/TvlTeamIcon';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useNumberWithUnits } from '@/i18n/numbers';
import { useTranslate } from '@/i18n/useTranslate';
import { isServerWidgetAwaited, useServerWidget } from './serverWidgets';

// Small figures for phones; the banner of large windows has them too.

interface WidgetProps {
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * Reads the main colour itself, so the widgets need not pass it. The hook call sits in the props
 * but still runs on each render, as no condition stands before it.
 */
const TitledCard = ({ title, style, children }: WidgetProps & { title: string; children: ReactNode }) => (
  <View style={style}>
    <TitleWithShowMore title={title} color={useAppSelector(getMainColor)} />
    <View style={styles.card}>{children}</View>
  </View>
);

/**
 * Has no title, so nothing is announced that may turn out to be empty.
 */
const Awaited = ({ style }: WidgetProps) => (
  <View style={style}>
    <GreyRows count={3} />
  </View>
);

/**
 * The order here is the order on screen. As const keeps the field and label names as literal
 * types, so a field can index the server's answer and a label can complete a translation key.
 */
const FIGURES = [
  { field: 'nbrOfConnectedUsers', label: 'connectedPeople', Icon: TvlTeamIcon },
  { field: 'nbrOfTips', label: 'availableTips', Icon: TvlTipsIcon },
  { field: 'nbrOfLessons', label: 'availableCapsules', Icon: TvlCapsuleIcon },
] as const;

/** How much is going on in the organisation. */
export const GlobalStatsSmallWidget = ({ style }: WidgetProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const stats = useServerWidget('globalStatsSmall');
  // Drops figures that are missing and also those that are 0. With 12 people, 0 tips and 30
  // lessons, two rows remain, and lessons moves to index 1 and gets the dividing line.
  const figures = FIGURES.filter(({ field }) => stats?.[field]);
  const isAwaited = useAppSelector((state) => isServerWidgetAwaited(state, 'globalStatsSmall'));
  // The figures are asked first and the waiting second, so content that is already there is shown
  // even if an answer is still awaited.
  if (!figures.length) return isAwaited ? <Awaited style={style} /> : null;
  return (
    <TitledCard title={t('global-user:widgets.globalStatsSmall.title')} style={style}>
      {figures.map(({ field, label, Icon }, index) => {
        // The filter above let through only fields with a value; the 0 is there for the type. The
        // count also goes to the translation, so the label can follow the number.
        const count = stats?.[field] ?? 0;
        return (
          <View key={field} accessible style={[styles.row, styles.figure, index > 0 && styles.ruled]}>
            <Icon size={26} color={mainColor} />
            <Text style={[styles.number, { color: mainColor }]}>{count}</Text>
            <Text style={styles.label}>
              {t(`global-user:widgets.globalStatsSmall.labels.${label}`, { count })}
            </Text>
          </View>
        );
      })}
    </TitledCard>
  );
};

/** The first of the ranking. */
export const RankingSmallWidget = ({ style }: WidgetProps) => {
  const t = useTranslate();
  const formatNumberWithUnits = useNumberWithUnits();
  const mainColor = useAppSelector(getMainColor);
  const ranking = useServerWidget('rankingSmall');
  const isAwaited = useAppSelector((state) => isServerWidgetAwaited(state, 'rankingSmall'));
  // Covers both a missing answer and an empty list. Only the wait for the answer keeps the grey
  // rows in place.
  if (!ranking?.length) return isAwaited ? <Awaited style={style} /> : null;
  // The rank is the position in the server's list, so the order has to arrive ready and equal
  // scores still get different ranks. A score that is undefined counts as 0.
  return (
    <TitledCard title={t('global-user:widgets.rankingSmall.title')} style={style}>
      {ranking.map(({ name, score = 0 }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a row is its rank, whoever holds it
        <View key={index} accessible style={[styles.row, index > 0 && styles.ruled]}>
          <Text style={[styles.rank, { color: mainColor }]}>{index + 1}</Text>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Text style={styles.score}>
            {formatNumberWithUnits({ num: score })} {t('global-user:pointShort', { count: score })}
          </Text>
        </View>
      ))}
    </TitledCard>
  );
};

/**
 * The ruled style goes to each row but the first, so lines stand between rows and not at the
 * card's top edge. The minimum widths of number and rank keep the texts beside them aligned while
 * the digits are few.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: 8,
    paddingHorizontal: 16,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  figure: { minHeight: 60 },
  ruled: { borderTopWidth: 1, borderTopColor: Look.color.softLine },
  number: { minWidth: 32, ...Look.type.title, fontWeight: 'bold' },
  label: { flex: 1, ...Look.type.text, color: Look.color.text },
  rank: { minWidth: 26, ...Look.type.title, fontWeight: 'bold' },
  name: { flex: 1, ...Look.type.text, color: Look.color.text },
  score: { ...Look.type.hint, fontWeight: '600', color: Look.color.text },
});
