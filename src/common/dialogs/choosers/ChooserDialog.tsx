/*
 * Shows a title, a search field for longer lists and the matching rows inside a `SimpleModal`. The
 * search text lives here, while the rows come from the caller's `renderRow`. Each row receives the
 * modal's `closeAndThen` as `choose`, so a choice first closes the dialog and then takes effect.
 * `onClose` is not called on that path, so the caller's action must itself see to it that the
 * dialog is no longer drawn.
 */
import { type ReactElement, useState } from 'react';
import { FlatList, StyleSheet, Text } from 'react-native';
import { SimpleModal } from '@/common/dialogs/SimpleModal';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { useIsKeyboardCrowding } from '@/design-system/layout/layerRoom';
import { Look } from '@/design-system/tokens/look';
import { searchEqual } from '@/i18n/searchHelpers';
import { useTranslate } from '@/i18n/useTranslate';

/** A list this long can't be read at one look. */
const MOST_WITHOUT_SEARCH = 15;

interface ChooserDialogProps<Item> {
  readonly title: string;
  readonly items: readonly Item[];
  /**
   * Must be unique in the list, since `FlatList` uses it to tell rows apart while the search adds
   * and removes them.
   */
  readonly getKey: (item: Item) => string;
  readonly getLabel: (item: Item) => string | undefined;
  readonly onClose?: () => void;
  /** Draws a row. What it gives to `choose` is done once the dialog is gone. */
  readonly renderRow: (item: Item, choose: (act: () => void) => void) => ReactElement;
}

/** A list to choose one thing from. */
export const ChooserDialog = <Item,>({
  title,
  items,
  getKey,
  getLabel,
  onClose,
  renderRow,
}: ChooserDialogProps<Item>) => {
  const t = useTranslate();
  // Narrows the rows only. Whether the field is shown depends on the full `items`, so it doesn't
  // vanish while typing leaves fewer matches: 15 items have no field, 16 have one.
  const [search, setSearch] = useState('');
  // With little room above the keyboard, the title and the close button give way to the field and
  // the rows. A press beside the card still closes the dialog.
  const isCrowded = useIsKeyboardCrowding();
  const searchLabel = t('global-user:search.search');
  return (
    <SimpleModal showCloseBtn={!isCrowded} onClose={onClose} containerStyle={styles.card}>
      {({ closeAndThen }) => (
        <>
          {!isCrowded && (
            <Text role="heading" aria-level={2} style={styles.title}>
              {title}
            </Text>
          )}
          {items.length > MOST_WITHOUT_SEARCH && (
            <SearchInput
              value={search}
              onChange={setSearch}
              onClear={() => setSearch('')}
              placeholder={searchLabel}
              accessibilityLabel={searchLabel}
            />
          )}
          <FlatList
            data={items.filter((item) => searchEqual(getLabel(item), search))}
            keyExtractor={getKey}
            keyboardShouldPersistTaps="handled"
            renderItem={({ item }) => renderRow(item, closeAndThen)}
          />
        </>
      )}
    </SimpleModal>
  );
};

/**
 * `SimpleModal` applies `card` after its own styles, so 500 replaces its height limit of 280, and
 * the content starts at the top instead of being centred. The padding at the title's end keeps
 * long words out from under the close button.
 */
const styles = StyleSheet.create({
  card: { maxHeight: 500, justifyContent: 'flex-start', gap: 12 },
  title: { paddingEnd: 32, ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
});
