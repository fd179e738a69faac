/*
 * Lists the product sheets in sections by category and narrows them by the text typed in the
 * header. The sections come from the store and the search text is local state; the filter runs
 * during rendering, so the stored sections stay whole. When nothing is left to show, NoSheets
 * tells a search without results from a list that is empty in itself.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { TipsRowWithTitle } from '@/common/cards/tips/TipsRowWithTitle';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { desktopCard } from '@/common/page/desktopLayout';
import { MainScreenHeader } from '@/common/page/MainScreenHeader';
import { EmptyList } from '@/common/page/messages/EmptyList';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { type Refreshing, useRefreshes } from '@/common/page/useRefreshes';
import { isDesktop } from '@/core/context/appContextSelectors';
import { refreshProductSheets } from '@/core/learner-api/product-sheets/requests';
import { getProductSheetListSortedByCreationDateAndCategory } from '@/core/model/tip/tipSections';
import { useAppSelector } from '@/core/store/hooks';
import { BarcodeIcon } from '@/design-system/icons/general/BarcodeIcon';
import { MagnifyingGlassIcon } from '@/design-system/icons/general/MagnifyingGlassIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { searchSheets } from './searchSheets';

interface NoSheetsProps {
  readonly isSearching: boolean;
  readonly refreshing: Refreshing;
}

/**
 * Rendered by the list only when it has no sections. Both reasons for that look alike from the
 * list's side, hence the flag.
 */
const NoSheets = ({ isSearching, refreshing }: NoSheetsProps) => {
  const t = useTranslate();
  // A search without results says nothing about whether sheets are loaded, so the refresh state
  // plays no part in this case.
  if (isSearching)
    return <ListMessage Icon={MagnifyingGlassIcon} title={t('global-user:search.noResults')} />;
  return (
    <EmptyList refreshing={refreshing}>
      <ListMessage Icon={BarcodeIcon} title={t('global-user:productSheets.empty')} />
    </EmptyList>
  );
};

/** Every product that the organisation describes, by category. */
export default function ProductSheetList() {
  const t = useTranslate();
  const isCard = useAppSelector(isDesktop);
  // A section without a category name gets an empty key and the title for "other", so there should
  // be no more than one of them, or the keys would clash.
  const sections = useAppSelector(getProductSheetListSortedByCreationDateAndCategory);
  // Kept as typed. It is trimmed only to choose the empty message, so typing nothing but spaces
  // doesn't count as searching.
  const [searchText, setSearchText] = useState('');

  const refreshing = useRefreshes('productSheets', '', () => [refreshProductSheets()]);

  return (
    <View style={styles.page}>
      <MainScreenHeader
        title={t('global-user:productSheets.title')}
        searchInputPlaceholder={t('global-user:productSheets.searchPlaceholder')}
        onSearch={setSearchText}
      />
      <DesktopLayout>
        <FlatList
          data={searchSheets(sections, searchText)}
          keyExtractor={({ categoryName }) => categoryName ?? ''}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          contentContainerStyle={[styles.content, isCard && desktopCard, isCard && styles.card]}
          ListEmptyComponent={<NoSheets isSearching={Boolean(searchText.trim())} refreshing={refreshing} />}
          renderItem={({ item }) => (
            <TipsRowWithTitle title={item.categoryName ?? t('global-user:other')} tips={item.productSheets} />
          )}
        />
      </DesktopLayout>
    </View>
  );
}

/**
 * flexGrow lets the empty message use the full height. `card` comes last in the style array, so on
 * a desktop its padding of 24 replaces the 16.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  content: { flexGrow: 1, gap: 24, padding: 16 },
  card: { padding: 24 },
});
