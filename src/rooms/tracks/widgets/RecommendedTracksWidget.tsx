/*
 * Shows a short preview of the recommended tracks as cards under a title. The preview and the
 * complete set of recommendations are read separately from the store: the first is drawn, the
 * second is used for its size, to decide whether a link to the full list is worth showing.
 * Pressing that link dispatches the navigation to the page with the whole list.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TrackHorizontalCardItem } from '@/common/cards/tracks/TrackHorizontalCardItem';
import { goToTrackRecommendedList } from '@/common/navigation/navigationThunks';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { isRecommendedTracksEnabled } from '@/core/context/configuration/homeConfig';
import { getMainColor } from '@/core/context/design/designSelectors';
import { selectAllCategories } from '@/core/model/category/categories';
import { getAllLessons } from '@/core/model/lesson/sources';
import {
  getPreviewTracksRecommandationList,
  getTrackRecommendations,
} from '@/core/model/track/learnerTracks';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';

/** One or two tracks that are recommended to the learner's groups. */
export const RecommendedTracksWidget = ({ style }: { readonly style?: StyleProp<ViewStyle> }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isEnabled = useAppSelector(isRecommendedTracksEnabled);
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  const tracks = useAppSelector(getPreviewTracksRecommandationList);
  // Compared with the length of the preview: 2 recommended and 2 drawn hide the link, 5
  // recommended and 2 drawn show it.
  const nbRecommended = useAppSelector(getTrackRecommendations).size;
  const lessons = useAppSelector(getAllLessons);
  const categories = useAppSelector(selectAllCategories);
  // Stands after the hooks, which React needs to run in the same order on each render. Returning
  // null also drops the title, so no heading is left above an empty space.
  if (!isEnabled || !tracks.length) return null;
  return (
    <View style={[styles.widget, style]}>
      <TitleWithShowMore
        title={t('global-user:widgets.recommendedTracks.title')}
        color={mainColor}
        onShowMorePress={() => dispatch(goToTrackRecommendedList())}
        hideShowMore={nbRecommended <= tracks.length}
      />
      {tracks.map((track) => (
        <TrackHorizontalCardItem
          key={track._id}
          track={track}
          lessons={lessons}
          categories={categories}
          showLessonImages
          small={!isLarge}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ widget: { gap: 12 } });
