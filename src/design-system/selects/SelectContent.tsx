import { type ComponentType, type ReactElement, useEffect, useRef } from 'react';
import { FlatList, type FlatListProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type ControlSize, Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { ITEM_MIN_SIZE } from './SelectItem';
import type { SelectOption } from './selection';

/** Any list that scrolls where the select is shown. */
export type SelectListComponent = ComponentType<FlatListProps<SelectOption>>;

interface SelectContentProps {
  readonly size: ControlSize;
  /** "dimmed" is the list inside a sheet: without a border, and as high as the sheet lets it be. */
  readonly variant?: 'default' | 'dimmed';
  readonly items: readonly SelectOption[];
  readonly renderItem: (item: SelectOption, index: number) => ReactElement;
  readonly Separator?: ComponentType<{ readonly leadingItem: SelectOption }>;
  readonly header?: ReactElement;
  readonly listStyle?: StyleProp<ViewStyle>;
  readonly ListComponent?: SelectListComponent;
  readonly style?: StyleProp<ViewStyle>;
  readonly maxVisibleItems?: number;
  /** The row that the list opens at: the one chosen so far. */
  readonly startIndex?: number;
  /** What the items were searched for: the best matches are the first ones. */
  readonly search?: string;
}

/** So many rows with their separators, and half a row more as a sign that the list scrolls. */
export const getListHeight = (size: ControlSize, visibleItems: number): number =>
  (visibleItems + 0.5) * ITEM_MIN_SIZE[size] + visibleItems - 1;

const NoResults = () => {
  const t = useTranslate();
  return (
    <View style={styles.empty} aria-live="polite">
      <Body type="regular-3">{t('design-system:search.noResults')}</Body>
    </View>
  );
};

const SEPARATOR = 1;
/** They tell that the list goes on upwards. */
const ROWS_BEFORE_START = 2;

export const SelectContent = ({
  size,
  variant = 'default',
  items,
  renderItem,
  Separator,
  header,
  listStyle,
  ListComponent = FlatList,
  style,
  maxVisibleItems = 5,
  startIndex = 0,
  search,
}: SelectContentProps) => {
  const list = useRef<FlatList<SelectOption>>(null);
  const hasStarted = useRef(false);
  const height = getListHeight(size, maxVisibleItems);
  const isDimmed = variant === 'dimmed';
  // Custom lists scroll as this one does.
  const List = ListComponent as typeof FlatList<SelectOption>;

  const showStart = (): void => {
    if (hasStarted.current) return;
    hasStarted.current = true;
    const rowHeight = ITEM_MIN_SIZE[size] + (isDimmed ? Tokens.spacing.xs : SEPARATOR);
    const offset = (startIndex - ROWS_BEFORE_START) * rowHeight;
    if (offset > 0) list.current?.scrollToOffset({ offset, animated: false });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new search has a first match.
  useEffect(() => {
    if (hasStarted.current) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [search]);
  return (
    <View
      style={[styles.box, isDimmed ? [styles.dimmed, { minHeight: height }] : { maxHeight: height }, style]}
    >
      {items.length ? (
        <List
          ref={list}
          onContentSizeChange={showStart}
          data={items}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item, index }) => renderItem(item, index)}
          ItemSeparatorComponent={Separator}
          ListHeaderComponent={header}
          contentContainerStyle={listStyle}
          initialNumToRender={startIndex + 10}
          maxToRenderPerBatch={10}
          windowSize={5}
          keyboardShouldPersistTaps="handled"
        />
      ) : (
        <NoResults />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    width: '100%',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: Tokens.color.border.neutral.tertiary,
    borderRadius: Tokens.radius.sm,
    backgroundColor: Tokens.color.background.white,
  },
  dimmed: { flexShrink: 1, borderWidth: 0 },
  empty: { padding: Tokens.spacing.md },
});
