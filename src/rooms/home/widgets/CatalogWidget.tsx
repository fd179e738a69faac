/*
 * Shows the root categories that hold content as tiles, up to a configured maximum, and leads from
 * them to the explore page. Categories, lessons, tips and tracks come from the store; the ones
 * with content are sorted by how much they hold, put into name order if the design asks for it,
 * and then cut. The title opens the whole catalogue, a tile opens it with that category chosen,
 * and both paths clear earlier filters first.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { goToExplore } from '@/common/navigation/navigationThunks';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import {
  getCatalogMaxElementCountOnLargeScreen,
  getCatalogMaxElementCountOnSmallScreen,
  isCatalogWidgetEnabled,
} from '@/core/context/configuration/homeConfig';
import { getDesign } from '@/core/context/design/designSelectors';
import { resetFilters } from '@/core/context/filterActions';
import { selectAllCategories, selectRootCategories } from '@/core/model/category/categories';
import {
  getNbrOfUsedRootCategories,
  getNumberOfAllContentInCategory,
  sortCategoryByNbrOfContent,
} from '@/core/model/category/contentCounts';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import { getTips } from '@/core/model/tip/learnerTips';
import { getTracksWithContent } from '@/core/model/track/learnerTracks';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { CatalogItem, TILE_GAP } from '../explore/CatalogItem';
import { catalogFilterKey, chooseCategory } from '../explore/catalogFilters';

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
  // Stands after the hooks, since they have to run in the same order on each render. With no root
  // category in use the widget takes no room.
  if (!isEnabled || !nbUsed) return null;

  // Picks one of two getters by window size, then calls it with the design rather than the whole
  // state.
  const maximum = (isLarge ? getCatalogMaxElementCountOnLargeScreen : getCatalogMaxElementCountOnSmallScreen)(
    design,
  );
  const fullestFirst = sortCategoryByNbrOfContent(roots, categories, tips, lessons, tracks);
  // Membership goes by object identity, so the sorting has to hand back the same category objects
  // that stand in the roots, not copies.
  const filled = new Set(fullestFirst);
  // The roots stand in the order of their names.
  const ordered =
    design.sortMode === 'alphabetical'
      ? [...roots.values()].filter((root) => filled.has(root))
      : fullestFirst;
  // Cut only after ordering, so the maximum keeps the first names or the fullest categories,
  // whichever order applies. With 12 used categories and a maximum of 8, the title is told of 4
  // remaining; Math.max keeps that number from going below zero.
  const shown = ordered.slice(0, maximum);

  // Filters that were set there earlier would hide what the widget counts.
  const openAll = (): void => {
    dispatch(goToExplore());
    dispatch(resetFilters({ filterKey: catalogFilterKey }));
  };
  const openCategory = (categoryId: Id): void => {
    // Has to come before the choice: openAll resets the filters, and a category chosen earlier
    // would be cleared along with them.
    openAll();
    dispatch(chooseCategory(categoryId));
  };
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
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: TILE_GAP },
});
