/*
 * Shows the tracks chosen for the home page, as a grid of upright cards in large windows and as a
 * column of flat cards in others. Cards are drawn in portions: useDrawnCount gets the total and
 * the number in a row and says how many to draw now. While some are left, a further view with the
 * hook's own props stands below the cards.
 */
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { TrackHorizontalCardItem } from '@/common/cards/tracks/TrackHorizontalCardItem';
import { TrackVerticalCardItem } from '@/common/cards/tracks/TrackVerticalCardItem';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { useDrawnCount } from '@/common/page/useDrawnCount';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { isWidgetTracksActive } from '@/core/context/configuration/homeConfig';
import { getMainColor } from '@/core/context/design/designSelectors';
import { selectAllCategories } from '@/core/model/category/categories';
import { listOf } from '@/core/model/collections';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import { getHomeWidgetTracks } from '@/core/model/track/learnerTracks';
import { useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';

/** Windows from here on have room for four cards in a row. */
const FOUR_IN_A_ROW = 700;

/** The tracks that the organisation puts on everybody's home page. */
export const TrackListWidget = ({ style }: { readonly style?: StyleProp<ViewStyle> }) => {
  const t = useTranslate();
  const isActive = useAppSelector(isWidgetTracksActive);
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  // Read through the hook, so turning the device or resizing the window renders the widget again
  // with a new row size.
  const { width } = useWindowDimensions();
  const tracks = listOf(useAppSelector(getHomeWidgetTracks));
  const lessons = useAppSelector(getAllAvailableLessons);
  const categories = useAppSelector(selectAllCategories);
  // A width of 700 gives four cards, 699 gives three. This matters in large windows alone; the
  // column counts one card per row.
  const inRow = width >= FOUR_IN_A_ROW ? 4 : 3;
  // Called before the early return, with a length of 0 if need be, because hooks may not be
  // skipped between renders.
  const { drawn, onLayout, rest } = useDrawnCount(tracks.length, isLarge ? inRow : 1);
  if (!isActive || !tracks.length) return null;
  // Both cards are given the same props, so the choice can be made once here and not for each
  // track.
  const Card = isLarge ? TrackVerticalCardItem : TrackHorizontalCardItem;
  return (
    <View style={[styles.widget, style]}>
      <TitleWithShowMore title={t('global-user:widgets.track.title')} color={mainColor} />
      <View onLayout={onLayout} style={isLarge ? styles.grid : styles.column}>
        {tracks.slice(0, drawn).map((track) => (
          <Card
            key={track._id}
            track={track}
            lessons={lessons}
            categories={categories}
            style={isLarge && (inRow === 4 ? styles.quarter : styles.third)}
          />
        ))}
      </View>
      {drawn < tracks.length && <View {...rest} />}
    </View>
  );
};

/**
 * The widths must leave room for the gaps of 2%: four cards take 4 x 23.5 + 3 x 2 = 100%, three
 * take 3 x 31 + 2 x 2 = 97%. A wider card would push the last one of a row onto the next line.
 */
const styles = StyleSheet.create({
  widget: { gap: 12 },
  column: { gap: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '2%', rowGap: 16 },
  quarter: { width: '23.5%' },
  third: { width: '31%' },
});
