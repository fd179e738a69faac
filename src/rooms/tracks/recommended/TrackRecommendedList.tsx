/*
 * Shows the page of recommended tracks as one scrolling list of cards. Tracks, lessons and
 * categories come from the store, and nothing is fetched here. When there are no tracks, the
 * loading state of both tracks and lessons decides between a spinner, a message about lost data
 * and a plain message that nothing was found. Tracks that are present are shown even while
 * something is still loading.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { TrackHorizontalCardItem } from '@/common/cards/tracks/TrackHorizontalCardItem';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { LostLessons } from '@/common/page/messages/LostLessons';
import { PageHeader } from '@/common/page/PageHeader';
import { isDesktop, isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { selectAllCategories } from '@/core/model/category/categories';
import { areLessonsAwaited, areLessonsLost, hasFetchMainLessons } from '@/core/model/learner/loading';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import {
  areTracksLost,
  getRecommandedTracksSortByMandatory,
  hasFetchTracks,
} from '@/core/model/track/learnerTracks';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { TvlTrackIcon } from '@/design-system/icons/product/TvlTrackIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/** All tracks that are recommended to the learner's groups, mandatory ones first. */
export default function TrackRecommendedList() {
  const t = useTranslate();
  const tracks = useAppSelector(getRecommandedTracksSortByMandatory);
  // Passed whole to each card along with its track; no list per track is built here.
  const lessons = useAppSelector(getAllAvailableLessons);
  const categories = useAppSelector(selectAllCategories);
  const mainColor = useAppSelector(getMainColor);
  // Tracks are recommended for the lessons in them.
  const isWaiting = useAppSelector(
    (state) => !hasFetchTracks(state) || !hasFetchMainLessons(state) || areLessonsAwaited(state),
  );
  // One loss is enough. An empty list proves nothing when either the tracks or their lessons
  // failed to arrive.
  const areLost = useAppSelector((state) => areTracksLost(state) || areLessonsLost(state));
  const isLarge = useAppSelector(isLargeScreen);
  // Sets the padding around the cards, while isLarge sets their size. The two are asked separately
  // and need not agree.
  const isCard = useAppSelector(isDesktop);
  // The order of the checks matters. Waiting comes first, so a failure is not announced while an
  // answer may still come, and "nothing found" comes last, once loading has ended without a loss.
  const renderEmpty = () => {
    if (isWaiting) return <ActivityIndicator size="large" color={mainColor} style={styles.waiting} />;
    if (areLost) return <LostLessons />;
    return <ListMessage Icon={TvlTrackIcon} title={t('global-user:recommendation.noRecommendationFound')} />;
  };
  // The list gets the element that renderEmpty returns. Passing the function itself would hand
  // over a new component type on each render, and the spinner would be mounted afresh each time.
  return (
    <View style={styles.page}>
      <PageHeader title={t('global-user:widgets.recommendedTracks.title')} />
      <DesktopLayout>
        <FlatList
          data={tracks}
          keyExtractor={({ _id }) => _id}
          initialNumToRender={4}
          maxToRenderPerBatch={4}
          contentContainerStyle={[styles.content, isCard && styles.card]}
          ListEmptyComponent={renderEmpty()}
          renderItem={({ item }) => (
            <TrackHorizontalCardItem
              track={item}
              lessons={lessons}
              categories={categories}
              showLessonImages
              small={!isLarge}
            />
          )}
        />
      </DesktopLayout>
    </View>
  );
}

/**
 * The content grows to the height of the list so that the spinner, which grows too, can fill it.
 * Without that the spinner would sit at the top in its own height.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  content: { flexGrow: 1, gap: 12, padding: 16 },
  card: { paddingVertical: 30, paddingHorizontal: 4 },
  waiting: { flexGrow: 1 },
});
