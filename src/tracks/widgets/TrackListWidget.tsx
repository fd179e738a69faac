/*
 * Lists the tracks chosen for the home page, in a form that follows the screen's size. A large
 * screen gets vertical cards in rows that wrap; a small one gets horizontal cards under each
 * other. The same data goes to both kinds of card, so the two must accept the same props. Nothing
 * is drawn when the widget is off or has no tracks.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isLargeScreen } from '@/app/context/appContextSelectors';
import { TitleWithShowMore } from '@/catalog/base/TitleWithShowMore';
import { isWidgetTracksActive } from '@/config/homeConfig';
import { getMainColor } from '@/design-system/design/designSelectors';
import { useTranslate } from '@/i18n/useTranslate';
import { selectAllCategories } from '@/model/category/categories';
import { listOf } from '@/model/collections';
import { getAllAvailableLessons } from '@/model/lesson/sources';
import { getHomeWidgetTracks } from '@/model/track/learnerTracks';
import { useAppSelector } from '@/store/hooks';
import { TrackHorizontalCardItem } from '../cards/TrackHorizontalCardItem';
import { TrackVerticalCardItem } from '../cards/TrackVerticalCardItem';

/** The tracks that the organisation puts on everybody's home page. */
export const TrackListWidget = ({ style }: { readonly style?: StyleProp<ViewStyle> }) => {
  const t = useTranslate();
  const isActive = useAppSelector(isWidgetTracksActive);
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  const tracks = listOf(useAppSelector(getHomeWidgetTracks));
  const lessons = useAppSelector(getAllAvailableLessons);
  const categories = useAppSelector(selectAllCategories);
  // Stands after all the hooks, so that their number is the same whether or not the widget is
  // drawn.
  if (!isActive || !tracks.length) return null;
  // The capital letter matters: JSX would take a lower-case name for a built-in element.
  const Card = isLarge ? TrackVerticalCardItem : TrackHorizontalCardItem;
  return (
    <View style={[styles.widget, style]}>
      <TitleWithShowMore title={t('global-user:widgets.track.title')} color={mainColor} />
      <View style={isLarge ? styles.grid : styles.column}>
        {tracks.map((track) => (
          <Card
            key={track._id}
            track={track}
            lessons={lessons}
            categories={categories}
            style={isLarge && styles.card}
          />
        ))}
      </View>
    </View>
  );
};

/**
 * The fixed card width decides how many stand in a row: three need 3 * 190 + 2 * 16 = 602, so in a
 * width of 700 the fourth, which would need 808, wraps.
 */
const styles = StyleSheet.create({
  widget: { gap: 12 },
  column: { gap: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  card: { width: 190 },
});
