/*
 * Shows the catalogue in one of two forms, chosen by the filters in the store: a list of category
 * cards, or the full contents of one category. Lessons, tracks and tips are read through the same
 * filter key, so a change of filter reaches both forms. Pressing "show more" on a card dispatches
 * chooseCategory, and the new filter value switches the form; no navigation takes place. Without
 * the sidebar of desktop windows, a bar on top offers the filters and the way back.
 */
import { useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { AllContents } from '@/common/cards/AllContents';
import { FiltersButton } from '@/common/cards/filters/FiltersButton';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { startExploreActivity } from '@/core/activity/activityActions';
import { useScreenActivity } from '@/core/activity/useActivity';
import { getFilters, isDesktop, isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { canShowLoader } from '@/core/model/category/categories';
import { getUsedRootCategories } from '@/core/model/category/contentCounts';
import { countItems, listOf } from '@/core/model/collections';
import { areLessonsAwaited, hasFetchMainLessons } from '@/core/model/learner/loading';
import { filterLessonsOnlyAvailableInTracks, getAllFilteredLessons } from '@/core/model/lesson/lists';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import { getFilteredTips } from '@/core/model/tip/learnerTips';
import { getAllFilteredTracks } from '@/core/model/track/learnerTracks';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { alpha } from '@/design-system/design/colorRules';
import { Chip } from '@/design-system/forms/Chip';
import { CaretLeftIcon } from '@/design-system/icons/general/CaretLeftIcon';
import { TvlFolderIcon } from '@/design-system/icons/product/TvlFolderIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { NoLessonsMessage } from '../widgets/NoLessonsMessage';
import { type CatalogContents, CategoryCard, hasContents } from './CategoryCard';
import { catalogFilterKey, chooseCategory, useHiddenCatalogFilters } from './catalogFilters';
import { refreshCatalog } from './refreshCatalog';

/**
 * All three must use the same key, or the tabs of a card would count contents under different
 * filters.
 */
const useCatalogContents = (): CatalogContents => {
  const lessons = useAppSelector((state) => getAllFilteredLessons(state, catalogFilterKey));
  const tracks = useAppSelector((state) => getAllFilteredTracks(state, catalogFilterKey));
  const tips = useAppSelector((state) => getFilteredTips(state, catalogFilterKey));
  return { lessons, tracks, tips };
};

/**
 * The bar only stands in for the sidebar, so it is drawn only where there is none.
 */
interface FilterBarProps {
  readonly hasCategory: boolean;
  readonly lessonCount: number;
}

/** The filters, and the way back from a category to all of them. */
const FilterBar = ({ hasCategory, lessonCount }: FilterBarProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Takes the shorter rule, not that of the sidebar: here the types of content stay hidden inside
  // a category as well.
  const hidden = useHiddenCatalogFilters();
  const dispatch = useAppDispatch();
  const isLarge = useAppSelector(isLargeScreen);
  return (
    <View style={[styles.bar, isLarge && styles.largeBar]}>
      <FiltersButton filterKey={catalogFilterKey} hidden={hidden} lessonCount={lessonCount} />
      {hasCategory && (
        <Chip
          variant="client"
          color={mainColor}
          IconLeft={CaretLeftIcon}
          onPress={() => dispatch(chooseCategory(null))}
        >
          {t('global-user:catalog.filterModal.categories.subtitle')}
        </Chip>
      )}
    </View>
  );
};

const CategoryCards = ({ contents }: { readonly contents: CatalogContents }) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  // Separate from isLarge: that one decides how the cards look, this one only the margins of the
  // list.
  const isWide = useAppSelector(isDesktop);
  const mainColor = useAppSelector(getMainColor);
  const categories = useAppSelector(getUsedRootCategories);
  const hasFetch = useAppSelector(hasFetchMainLessons);
  const isLoading = useAppSelector(areLessonsAwaited);
  // Read without the filter key. It tells a catalogue that has no lessons from one whose filters
  // leave nothing.
  const hasLessons = useAppSelector((state) => !getAllAvailableLessons(state).isEmpty());
  const dispatch = useAppDispatch();
  // Keeps the messages for an empty list back while lessons may still arrive, so nobody reads that
  // there is nothing when it is merely loading.
  const isWaiting = canShowLoader({ data: categories, hasFetch, isLoading });
  // Categories without any match are dropped before the list sees them, since a card that draws
  // nothing would still count as a row and keep ListEmptyComponent away. When the list is empty,
  // exactly one of three things shows: the spinner while waiting, the message for no lessons at
  // all, or the hint that no category has contents.
  return (
    <FlatList
      data={listOf(categories).filter((category) => hasContents(contents, category))}
      keyExtractor={({ _id }) => _id}
      initialNumToRender={isLarge ? 3 : 4}
      maxToRenderPerBatch={4}
      contentContainerStyle={[styles.cards, isLarge && styles.largeCards, isWide && styles.wideCards]}
      ListEmptyComponent={
        <>
          {isWaiting && <ActivityIndicator size="large" color={mainColor} style={styles.waiting} />}
          {!isWaiting && !hasLessons && <NoLessonsMessage />}
          {!isWaiting && hasLessons && (
            <ListMessage
              Icon={TvlFolderIcon}
              title={t('global-user:category.emptyContent')}
              text={t('global-user:category.emptyContentDescription')}
            />
          )}
        </>
      }
      renderItem={({ item }) => (
        <CategoryCard
          category={item}
          contents={contents}
          isLarge={isLarge}
          onSeeMore={({ _id }) => dispatch(chooseCategory(_id))}
        />
      )}
    />
  );
};

/** The catalogue: a look into every category, or all that one of them holds. */
export default function ExploreTab() {
  useScreenActivity(startExploreActivity);
  const dispatch = useAppDispatch();
  // Desktop windows have the filters beside the catalogue. Elsewhere the page gets the filter bar
  // and a light tint of the main colour.
  const hasSidebar = useAppSelector(isDesktop);
  const mainColor = useAppSelector(getMainColor);
  const filters = useAppSelector((state) => getFilters(state, catalogFilterKey));
  const contents = useCatalogContents();
  // Used for the open category and for the number at the filter button. The cards get the
  // unreduced contents instead, as their tracks look up lessons there.
  const lessons = filterLessonsOnlyAvailableInTracks(contents.lessons);
  // A sub-category alone counts as well. This value picks the form of the page and decides whether
  // the bar offers the way back.
  const hasCategory = Boolean(filters.get('subCategoryId') || filters.get('categoryId'));

  // Runs when the tab mounts, as dispatch keeps its identity. Changing a filter works on what the
  // store holds and doesn't refresh.
  useEffect(() => {
    dispatch(refreshCatalog());
  }, [dispatch]);

  // In AllContents the lessons prop must follow the spread, or contents.lessons would replace the
  // reduced list.
  return (
    <View style={[styles.page, !hasSidebar && { backgroundColor: alpha(mainColor, 0.06) }]}>
      {!hasSidebar && <FilterBar hasCategory={hasCategory} lessonCount={countItems(lessons)} />}
      {hasCategory ? (
        <AllContents {...contents} lessons={lessons} filterKey={catalogFilterKey} />
      ) : (
        <CategoryCards contents={contents} />
      )}
    </View>
  );
}

/**
 * The list applies cards, largeCards and wideCards in this order, and later ones win: where all
 * three apply, the side padding is 4, not 30 or 16. The flexGrow of cards stretches the content to
 * the height of the list, which gives the spinner space to fill.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16, paddingTop: 6 },
  largeBar: { paddingHorizontal: 30 },
  cards: { flexGrow: 1, padding: 16, paddingTop: 6 },
  largeCards: { paddingHorizontal: 30 },
  wideCards: { paddingHorizontal: 4, paddingTop: 30 },
  waiting: { flexGrow: 1 },
});
