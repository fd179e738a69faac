import { FlatList, StyleSheet, Text, View } from 'react-native';
import { TrackHorizontalCardItem } from '@/common/cards/tracks/TrackHorizontalCardItem';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { PageHeader } from '@/common/page/PageHeader';
import { isDesktop, isLargeScreen } from '@/core/context/appContextSelectors';
import { selectAllCategories } from '@/core/model/category/categories';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import { getRecommandedTracksSortByMandatory } from '@/core/model/track/learnerTracks';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/** All tracks that are recommended to the learner's groups, mandatory ones first. */
export default function TrackRecommendedList() {
  const t = useTranslate();
  const tracks = useAppSelector(getRecommandedTracksSortByMandatory);
  const lessons = useAppSelector(getAllAvailableLessons);
  const categories = useAppSelector(selectAllCategories);
  const isLarge = useAppSelector(isLargeScreen);
  const isCard = useAppSelector(isDesktop);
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
          ListEmptyComponent={<Text style={styles.empty}>{t('global-user:category.emptyContent')}</Text>}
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

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  content: { gap: 12, padding: 16 },
  card: { paddingVertical: 30, paddingHorizontal: 4 },
  empty: { padding: 32, ...Look.type.text, textAlign: 'center', color: Look.color.hint },
});
