/*
 * Shows a limited number of root categories as tiles that open the catalogue. The store's lessons,
 * tips and tracks decide both the order of the categories and the count on each tile. A tile opens
 * the catalogue with its category as filter, while the title's link opens it with the filters
 * reset; both act on the same filter key.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isLargeScreen } from '@/app/context/appContextSelectors';
import { resetFilters, updateFilter } from '@/app/context/filterActions';
import { goToExplore } from '@/app/navigation/navigationThunks';
import { TitleWithShowMore } from '@/catalog/base/TitleWithShowMore';
import {
  getCatalogMaxElementCountOnLargeScreen,
  getCatalogMaxElementCountOnSmallScreen,
  isCatalogWidgetEnabled,
} from '@/config/homeConfig';
import { getDesign } from '@/design-system/design/designSelectors';
import { useTranslate } from '@/i18n/useTranslate';
import { MAIN_FILTERS } from '@/learner-api/lists/filterKeys';
import { selectAllCategories, selectRootCategories } from '@/model/category/categories';
import {
  getNbrOfUsedRootCategories,
  getNumberOfAllContentInCategory,
  sortCategoryByNbrOfContent,
} from '@/model/category/contentCounts';
import { getAllAvailableLessons } from '@/model/lesson/sources';
import type { Id } from '@/model/records/common';
import { getTips } from '@/model/tip/learnerTips';
import { getTracksWithContent } from '@/model/track/learnerTracks';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { CatalogItem } from './CatalogItem';
import { catalogFilterKey } from './catalogFilters';

/** The catalogue's main categories, as ways into it. */
export const CatalogWidget = ({ style }: { readonly style?: StyleProp<ViewStyle> }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isEnabled = useAppSelector(isCatalogWidgetEnabled);
  const design = useAppSelector(getDesign);
  const isLarge = useAppSelector(isLargeScreen);
  const roots = useAppSelector(selectRootCategories);
  const categories = useAppSelector(selectAllCategories);
  const nbUsed = useAppSelector(getNbrOfUsedRootCategories);
  const lessons = useAppSelector(getAllAvailableLessons);
  const tips = useAppSelector(getTips);
  const tracks = useAppSelector(getTracksWithContent);
  // Comes after the last hook, so their order stays the same whether or not the widget shows.
  if (!isEnabled || !nbUsed) return null;

  // The chosen selector is called directly with the design. A useAppSelector here would break the
  // rules of hooks, since it would follow an early return.
  const maximum = (isLarge ? getCatalogMaxElementCountOnLargeScreen : getCatalogMaxElementCountOnSmallScreen)(
    design,
  );
  // Mind the argument order: tips, lessons, tracks here, but tracks, lessons, tips in the count
  // for each tile.
  const fullestFirst = sortCategoryByNbrOfContent(roots, categories, tips, lessons, tracks);
  // The set compares by identity, so the alphabetical branch relies on the sort giving back the
  // very records that roots holds. A copied record would not be found and its category would
  // vanish.
  const filled = new Set(fullestFirst);
  // The roots stand in the order of their names.
  const ordered =
    design.sortMode === 'alphabetical'
      ? [...roots.values()].filter((root) => filled.has(root))
      : fullestFirst;
  // Cut after ordering, so the sort mode also decides which categories appear and not just their
  // sequence.
  const shown = ordered.slice(0, maximum);

  const openCategory = (categoryId: Id): void => {
    dispatch(goToExplore());
    dispatch(updateFilter({ filterKey: catalogFilterKey, filter: MAIN_FILTERS.CATEGORY, value: categoryId }));
  };
  // The reset clears a category chosen earlier through a tile, which would otherwise still narrow
  // the full catalogue.
  const openAll = (): void => {
    dispatch(goToExplore());
    dispatch(resetFilters({ filterKey: catalogFilterKey }));
  };
  // With 12 used categories and 8 shown, 4 remain. Math.max keeps the number from going below 0,
  // as the two figures are worked out separately.
  return (
    <View style={[styles.widget, style]}>
      <TitleWithShowMore
        title={t('global-user:widgets.catalog.title')}
        color={design.mainColor}
        onShowMorePress={openAll}
        nbrOfRemainingItems={Math.max(0, nbUsed - shown.length)}
      />
      <View style={styles.grid}>
        {shown.map((category) => (
          <CatalogItem
            key={category._id}
            category={category}
            nbrOfContent={getNumberOfAllContentInCategory(tracks, lessons, tips, category, true)}
            onPress={() => openCategory(category._id)}
          />
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  widget: { gap: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
