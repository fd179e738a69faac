/*
 * Shows the tips as a vertical list of category rows. The sections come ready from a selector,
 * each row gets its own tips, and its "show more" press opens the page of that category. Without
 * sections NoTips takes the place of the rows.
 */
import { FlatList, StyleSheet } from 'react-native';
import { TipsRowWithTitle } from '@/common/cards/tips/TipsRowWithTitle';
import { goToViewTipsCategory } from '@/common/navigation/navigationThunks';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getTipsListByCategories, type TipsOfCategory } from '@/core/model/tip/tipSections';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { NoTips } from './NoTips';
import { ROOM_FOR_BUTTON } from './roomForButton';
import { useFreshTips } from './useFreshTips';

/**
 * The limit handed to each row; the row still receives its full list of tips.
 */
const MOST_CARDS = 8;

const CategoryRow = ({ categoryId, categoryName, list }: TipsOfCategory) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // An empty name falls back to the "other" title too, which ?? would let through. The row gets
  // this same text as its category name.
  const title = categoryName || t('global-user:other');
  return (
    <TipsRowWithTitle
      title={title}
      tips={list}
      maxNbrOfItems={MOST_CARDS}
      categoryName={title}
      onShowMorePress={() => dispatch(goToViewTipsCategory(categoryId))}
    />
  );
};

/** A look into every category that has tips. */
export const TipsGroupByCategory = () => {
  useFreshTips();
  const isWide = useAppSelector(isDesktop);
  const sections = useAppSelector(getTipsListByCategories);
  return (
    <FlatList
      data={sections}
      keyExtractor={({ categoryId }) => categoryId}
      initialNumToRender={4}
      maxToRenderPerBatch={4}
      bounces={false}
      contentContainerStyle={[styles.content, isWide && styles.wide]}
      ListEmptyComponent={<NoTips />}
      renderItem={({ item }) => <CategoryRow {...item} />}
    />
  );
};

/**
 * flexGrow lets the content fill the page even when it is short, so the message for an empty list
 * has the full height. The bottom padding keeps the last row clear of the creation button.
 */
const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    gap: 20,
    paddingHorizontal: 16,
    paddingTop: 16,
    paddingBottom: ROOM_FOR_BUTTON,
  },
  wide: { paddingHorizontal: 12, paddingTop: 30 },
});
