/*
 * Draws the bar above the search results and puts the cursor into its field soon after the screen
 * opens. The text belongs to the parent: it comes in as searchValue, and each edit or clearing
 * goes out through onSearchChange. The props that are not about the text pass untouched to
 * FiltersButton, which is drawn only when there is no sidebar.
 */
import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { ContentFiltersProps } from '@/common/cards/filters/ContentFilters';
import { FiltersButton } from '@/common/cards/filters/FiltersButton';
import { BackButton } from '@/common/page/BackButton';
import { HeaderBar } from '@/common/page/HeaderBar';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import type { TextInputHandle } from '@/design-system/inputs/TextInput';
import { useTranslate } from '@/i18n/useTranslate';

interface SearchHeaderProps extends Pick<ContentFiltersProps, 'filterKey' | 'hidden'> {
  /** How many capsules match the text under the filters. */
  readonly lessonCount: number;
  readonly searchValue: string;
  /**
   * Gets an empty string when the field is cleared.
   */
  readonly onSearchChange: (text: string) => void;
}

/** The way back, the field, and the filters where they have no place beside the list. */
export const SearchHeader = ({ searchValue, onSearchChange, ...filters }: SearchHeaderProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // With a sidebar, an empty view of the same width stands in for the button. It balances the back
  // button, so the field stays in the middle.
  const hasSidebar = useAppSelector(isDesktop);
  const field = useRef<TextInputHandle>(null);
  // The frame in which a screen opens still takes the focus to the screen itself.
  useEffect(() => {
    // The field may be gone when the frame comes, hence the optional call.
    const frame = requestAnimationFrame(() => field.current?.focus());
    // A screen left before that frame must not pull the focus back.
    return () => cancelAnimationFrame(frame);
  }, []);
  // Serves as placeholder and as accessible label: the placeholder vanishes with the first letter,
  // the label stays.
  const search = t('global-user:search.search');
  return (
    <HeaderBar style={styles.bar}>
      <BackButton color={mainColor} style={styles.side} />
      <View style={styles.field}>
        <SearchInput
          ref={field}
          size="medium"
          value={searchValue}
          placeholder={search}
          accessibilityLabel={search}
          onChange={onSearchChange}
          onClear={() => onSearchChange('')}
          onSubmitEditing={() => Keyboard.dismiss()}
        />
      </View>
      {hasSidebar ? (
        <View style={styles.side} />
      ) : (
        <FiltersButton {...filters} isIconOnly onPress={() => Keyboard.dismiss()} style={styles.side} />
      )}
    </HeaderBar>
  );
};

/**
 * The field fills what the two sides leave, up to 520.
 */
const styles = StyleSheet.create({
  bar: { height: 56 },
  side: { width: 52, height: '100%' },
  field: { flex: 1, maxWidth: 520 },
});
