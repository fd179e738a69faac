/*
 * Lets someone search through categories and tick several of them in a dialog. The ticks live in
 * local state that starts from the ids passed in, and the parent hears of them when the confirm
 * button is pressed. Search narrows the visible rows without touching the selection, so a ticked
 * category stays ticked while it is filtered out. When the keyboard takes up the room, the title
 * and the buttons give way to the list.
 */
import { useState } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { DialogOrSheet } from '@/common/dialogs/DialogOrSheet';
import { getDesign } from '@/core/context/design/designSelectors';
import type { CategoriesById } from '@/core/model/category/categories';
import { listOf } from '@/core/model/collections';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { AppHeading4 } from '@/design-system/earlier/typography';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { TvlCategoryIcon } from '@/design-system/icons/product/TvlCategoryIcon';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { useIsKeyboardCrowding } from '@/design-system/layout/layerRoom';
import { SvgFromXml } from '@/design-system/media/SvgFromXml';
import { Look } from '@/design-system/tokens/look';
import { searchEqual } from '@/i18n/searchHelpers';
import { useTranslate } from '@/i18n/useTranslate';

interface CategoryChooserModalProps {
  readonly categories: CategoriesById;
  /**
   * Read once, when the dialog mounts. A later change of this prop does not reach the selection.
   */
  readonly selectedCategories: readonly Id[];
  /**
   * Receives the whole selection, not the difference from before. The dialog does not close
   * itself, so the parent has to unmount it here.
   */
  readonly onValidate: (ids: readonly Id[]) => void;
  /**
   * Leaves without reporting the selection, which is lost when the parent unmounts the dialog.
   */
  readonly onClose: () => void;
}

/**
 * Returns a new array and leaves the given one alone, which matters because the first selection is
 * the parent's own array. With ids a and b, toggling a gives [b]; toggling it again gives [b, a],
 * so a category ticked anew goes to the end.
 */
const toggle = (ids: readonly Id[], id: Id): readonly Id[] =>
  ids.includes(id) ? ids.filter((one) => one !== id) : [...ids, id];

/** Categories of both levels in one list, chosen together. */
export const CategoryChooserModal = ({
  categories,
  selectedCategories,
  onValidate,
  onClose,
}: CategoryChooserModalProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const [search, setSearch] = useState('');
  // While this is true neither the title nor the footer is rendered, so there is no confirm button
  // until the keyboard is gone.
  const isCrowded = useIsKeyboardCrowding();
  // Kept apart from the tip so that cancelling has nothing to undo.
  const [selection, setSelection] = useState(selectedCategories);

  return (
    <DialogOrSheet height={560} onClose={onClose}>
      <View style={styles.content}>
        {!isCrowded && (
          <AppHeading4 style={styles.title}>{t('global-user:category.chooseMultiple')}</AppHeading4>
        )}
        <SearchInput
          value={search}
          onChange={setSearch}
          onClear={() => setSearch('')}
          placeholder={t('global-user:search.search')}
          accessibilityLabel={t('global-user:search.search')}
        />
        <ScrollView
          style={styles.list}
          contentContainerStyle={styles.rows}
          keyboardShouldPersistTaps="handled"
        >
          {listOf(categories)
            .filter(({ name }) => searchEqual(name, search))
            .map(({ _id, name, svgIcon }) => {
              // Looked up by id, so the tick does not depend on the search or on the order of the
              // rows.
              const isSelected = selection.includes(_id);
              // A ticked row is filled with the main colour, so its text and check mark need the
              // colour meant to go on top of it. The check mark also takes the place of the
              // category's icon; a row that is not ticked shows its own SVG, or the general icon
              // if it has none.
              const ink = isSelected ? mainColorText : Look.color.text;
              return (
                <Pressable
                  key={_id}
                  role="checkbox"
                  aria-checked={isSelected}
                  aria-label={name}
                  onPress={() => {
                    // Putting the keyboard away brings the footer back, so the choice can be
                    // confirmed right after the press. The list keeps handled taps while the
                    // keyboard is open, so this same press also ticks the row.
                    if (isCrowded) Keyboard.dismiss();
                    setSelection(toggle(selection, _id));
                  }}
                  style={({ pressed }) => [
                    styles.row,
                    isSelected && { backgroundColor: mainColor, borderColor: mainColor },
                    pressed && styles.pressed,
                  ]}
                >
                  {isSelected && <CheckIcon size={20} color={ink} />}
                  {!isSelected && svgIcon && <SvgFromXml xml={svgIcon} style={styles.icon} />}
                  {!isSelected && !svgIcon && <TvlCategoryIcon size={20} color={ink} />}
                  <Text numberOfLines={1} style={[styles.name, { color: ink }]}>
                    {name}
                  </Text>
                </Pressable>
              );
            })}
        </ScrollView>
        {!isCrowded && (
          <View style={styles.footer}>
            <APPLabelButtonDWQ
              variant="secondary-default"
              size="large"
              color={mainColor}
              label={t('global-user:cancel')}
              onPress={onClose}
            />
            <APPLabelButtonDWQ
              variant="primary-default"
              size="large"
              color={mainColor}
              label={t('global-user:validate')}
              onPress={() => onValidate(selection)}
            />
          </View>
        )}
      </View>
    </DialogOrSheet>
  );
};

const styles = StyleSheet.create({
  content: { flex: 1, gap: 12, padding: 16 },
  title: { textAlign: 'center' },
  list: { flex: 1 },
  rows: { gap: 8 },
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: Look.color.line,
    borderRadius: Look.corner.round,
  },
  icon: { width: 20, height: 20 },
  pressed: { opacity: 0.6 },
  name: { flex: 1, ...Look.type.text },
  footer: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
});
