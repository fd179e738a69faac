/*
 * Puts the filter head and all filter groups in one card that stays in view. It passes no
 * lessonCount, `only` or onChosen, so no count is shown and a choice simply takes effect with
 * nothing to close.
 */
import { StyleSheet, View } from 'react-native';
import { Tokens } from '@/design-system/tokens/tokens';
import { ContentFilters, type ContentFiltersProps } from './ContentFilters';
import { FilterHead } from './ContentFiltersBottomSheet';

/** The filters of a list beside it, where the window is wide enough. */
export const FiltersSidebar = (filters: Pick<ContentFiltersProps, 'filterKey' | 'hidden'>) => (
  <View style={styles.card}>
    <FilterHead filterKey={filters.filterKey} />
    <ContentFilters {...filters} />
  </View>
);

const styles = StyleSheet.create({
  card: {
    width: 400,
    maxWidth: '100%',
    gap: 12,
    padding: 20,
    borderRadius: Tokens.radius.lg,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
});
