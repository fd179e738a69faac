/*
 * Shows a short preview of the recommended tracks, with a link to the full list. The preview and
 * the full set come from two selectors, and comparing their sizes decides whether the link is of
 * use. Lessons and categories are read once here and passed to each card. Nothing is drawn when
 * the feature is off or no track is recommended.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isLargeScreen } from '@/app/context/appContextSelectors';
import { goToTrackRecommendedList } from '@/app/navigation/navigationThunks';
import { TitleWithShowMore } from '@/catalog/base/TitleWithShowMore';
import { isRecommendedTracksEnabled } from '@/config/homeConfig';
import { getMainColor } from '@/design-system/design/designSelectors';
import { useTranslate } from '@/i18n/useTranslate';
import { selectAllCategories } from '@/model/category/categories';
import { getAllLessons } from '@/model/lesson/sources';
import { getPreviewTracksRecommandationList, getTrackRecommendations } from '@/model/track/learnerTracks';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { TrackHorizontalCardItem } from '../cards/TrackHorizontalCardItem';

/** One or two tracks that are recommended to the learner's groups. */
export const RecommendedTracksWidget = ({ style }: { readonly style?: StyleProp<ViewStyle> }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isEnabled = useAppSelector(isRecommendedTracksEnabled);
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  const tracks = useAppSelector(getPreviewTracksRecommandationList);
  // The size of the full set, against which the preview is measured: with 5 recommended and 2
  // shown, 5 <= 2 is false and the link appears; with 2 and 2 it is hidden, as the list would hold
  // nothing more.
  const nbRecommended = useAppSelector(getTrackRecommendations).size;
  const lessons = useAppSelector(getAllLessons);
  const categories = useAppSelector(selectAllCategories);
  // Must stay below the hooks, which React needs to be called in the same order at each drawing.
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
