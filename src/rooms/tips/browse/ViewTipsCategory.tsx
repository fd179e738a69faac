/*
 * Shows the tips of the category named in the route, with chips to narrow them to one of its child
 * categories. The full sorted list is cut down twice: first to the category of the page, then to
 * the chosen chip. The choice is local state, while the categories and tips come from the store.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ParamsOf } from '@/common/navigation/screenParams';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { PageHeader } from '@/common/page/PageHeader';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getChildCategories, selectAllCategories, selectCategory } from '@/core/model/category/categories';
import type { Id } from '@/core/model/records/common';
import { getTipsListSortByDateAndCompleted } from '@/core/model/tip/learnerTips';
import { getTipsFromCategory } from '@/core/model/tip/storedTips';
import { getTipsWithoutCategoriesList, OTHERS_ID } from '@/core/model/tip/tipSections';
import { useAppSelector } from '@/core/store/hooks';
import type { StoredCategory } from '@/core/store/state/lessons';
import { Chip } from '@/design-system/forms/Chip';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { NoTips } from './NoTips';
import { TipGrid } from './TipGrid';
import { useFreshTips } from './useFreshTips';

interface TipsCategoryChipsProps {
  readonly categories: readonly StoredCategory[];
  readonly selectedId?: Id;
  /** Undefined: all of them. */
  readonly onChoose: (id: Id | undefined) => void;
}

/**
 * Puts an undefined entry before the categories, which becomes the "all" chip. It is selected
 * while selectedId is undefined, and pressing it sends undefined back. Without child categories
 * the whole row is left out, since "all" alone would offer no choice.
 */
const TipsCategoryChips = ({ categories, selectedId, onChoose }: TipsCategoryChipsProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  if (!categories.length) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.chips}
      contentContainerStyle={styles.chipList}
    >
      {[undefined, ...categories].map((category) => (
        <Chip
          key={category?._id ?? 'all'}
          variant="client"
          color={mainColor}
          isSelected={category?._id === selectedId}
          onPress={() => onChoose(category?._id)}
        >
          {`#${category?.name || t('global-user:all')}`}
        </Chip>
      ))}
    </ScrollView>
  );
};

/** The tips of one category and of those below it. */
export default function ViewTipsCategory() {
  useFreshTips();
  const t = useTranslate();
  // Params may be absent, so an empty object stands in and categoryId is then undefined.
  const { categoryId } = (useRoute().params ?? {}) as ParamsOf<'ViewTipsCategory'>;
  const categories = useAppSelector(selectAllCategories);
  const category = useAppSelector((state) => selectCategory(state, categoryId));
  const allTips = useAppSelector(getTipsListSortByDateAndCompleted);
  // Starts undefined, which selects the "all" chip. The id is kept rather than the category, so
  // the category is read anew from the store.
  const [chosenId, setChosenId] = useState<Id>();
  const chosen = useAppSelector((state) => selectCategory(state, chosenId));

  // OTHERS_ID stands for tips without a category, so they are picked by that lack and not by a
  // lookup. The list is then narrowed once more in the grid below; with no chip chosen this relies
  // on getTipsFromCategory leaving the list whole for an undefined category.
  const tips =
    categoryId === OTHERS_ID
      ? getTipsWithoutCategoriesList(allTips)
      : getTipsFromCategory(allTips, category, true);
  return (
    <View style={styles.page}>
      <PageHeader title={category?.name ?? t('global-user:other')} />
      <DesktopLayout>
        <TipsCategoryChips
          categories={getChildCategories(categories, category)}
          selectedId={chosenId}
          onChoose={setChosenId}
        />
        <TipGrid tips={getTipsFromCategory(tips, chosen)} ListEmptyComponent={<NoTips />} />
      </DesktopLayout>
    </View>
  );
}

/**
 * A ScrollView grows by default. Without flexGrow 0 the chips would take height from the grid
 * below them.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  chips: { flexGrow: 0 },
  chipList: { alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingTop: 8 },
});
