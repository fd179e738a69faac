/*
 * A button that opens a searchable list of the categories found in the revision questions, and
 * reports the chosen ids when the learner confirms. The choice and the search text live here; the
 * list gets the filtered items and a set of the chosen ids. Closing empties the choice, by
 * confirming or otherwise, so each opening begins with nothing chosen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SelectionModalOrSheet } from '@/common/page/choosers/SelectionModalOrSheet';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getCategoriesFromRevisionQuestions } from '@/core/model/category/categories';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { searchItems } from '@/design-system/selects/selection';
import { Body } from '@/design-system/typography/Body';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';

interface CategoryFilterButtonProps {
  /**
   * Gets at least one id, as the confirm button is disabled while nothing is chosen.
   */
  readonly onConfirm: (filters: { readonly categoryIds: readonly Id[] }) => void;
}

/** Starts a session on the chosen categories alone. */
export const CategoryFilterButton = ({ onConfirm }: CategoryFilterButtonProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const mainColor = useAppSelector(getMainColor);
  const categories = useAppSelector(getCategoriesFromRevisionQuestions);
  const [isOpen, setIsOpen] = useState(false);
  const [search, setSearch] = useState('');
  // Kept apart from the items on view: a chosen category that the search hides remains chosen and
  // is confirmed with the others.
  const [chosenIds, setChosenIds] = useState<readonly Id[]>([]);

  // The selection list wants `id` and `label`. The search narrows a copy of this list for display,
  // so clearing it brings the whole list back.
  const items = [...categories.values()].map(({ _id, name }) => ({ id: _id, label: name }));
  const placeholder = t('global-user:memorize.filterModal.searchPlaceholder');
  const close = (): void => {
    setChosenIds([]);
    setIsOpen(false);
  };
  // Adds an id or takes it away, in a new array each time so that React sees the change. From [a,
  // b], pressing a leaves [b], and pressing c then gives [b, c].
  const toggle = (id: Id): void =>
    setChosenIds(chosenIds.includes(id) ? chosenIds.filter((other) => other !== id) : [...chosenIds, id]);

  return (
    <>
      <APPLabelButtonDWQ
        variant="secondary-default"
        size="large"
        color={mainColor}
        label={t('global-user:memorize.filterQuizzes')}
        onPress={() => setIsOpen(true)}
        containerStyle={styles.wide}
        style={styles.wide}
      />
      <SelectionModalOrSheet
        useBottomSheet={!isLarge}
        isVisible={isOpen}
        size="large"
        type="multi-select"
        mainColor={mainColor}
        items={searchItems(items, search)}
        selectedIds={new Set(chosenIds)}
        onItemPress={({ id }) => toggle(String(id))}
        searchValue={search}
        onSearch={setSearch}
        onSearchClear={() => setSearch('')}
        placeholder={placeholder}
        accessibilityLabel={`${t('global-user:fields.search')}. ${placeholder}`}
        HeaderComponent={
          <View style={styles.header}>
            <Heading namespace="Vedo" level={isLarge ? 3 : 4}>
              {t('global-user:memorize.filterModal.title')}
            </Heading>
            <Body type="medium-3" accessibilityHint={t('global-user:memorize.filterModal.accessibilityHint')}>
              {t('global-user:memorize.filterModal.subtitle')}
            </Body>
          </View>
        }
        confirmBtnLabel={t('global-user:start')}
        isConfirmBtnDisabled={chosenIds.length === 0}
        onConfirm={() => {
          // Closing first loses nothing: `chosenIds` in this handler is the array of the current
          // render, and the reset shows up only in the next one.
          close();
          onConfirm({ categoryIds: chosenIds });
        }}
        onClose={close}
      />
    </>
  );
};

const styles = StyleSheet.create({ wide: { width: '100%' }, header: { gap: 4, paddingBottom: 12 } });
