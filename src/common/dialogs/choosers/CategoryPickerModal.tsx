/*
 * Feeds categories to `ChooserDialog`, which searches them by name and draws each through a
 * `ChoiceRow`. Nothing is sorted or grouped here, so the order of the list is the order on screen.
 * A press goes through the dialog's `choose`, which holds `onChoose` back until the dialog has
 * closed.
 */
import { StyleSheet } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import type { Category } from '@/core/model/records/tracks';
import { useAppSelector } from '@/core/store/hooks';
import { TvlCategoryIcon } from '@/design-system/icons/product/TvlCategoryIcon';
import { SvgFromXml } from '@/design-system/media/SvgFromXml';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { ChoiceRow } from './ChoiceRow';
import { ChooserDialog } from './ChooserDialog';

interface CategoryPickerModalProps {
  /** Sub-categories follow the category that they belong to. */
  readonly categories?: readonly Category[];
  readonly activeCategoryId?: Id;
  /** Called without a category when the chosen one is pressed again. */
  readonly onChoose?: (category?: Category) => void;
  readonly onClose?: () => void;
}

/** One category or sub-category, or none. */
export const CategoryPickerModal = ({
  categories = [],
  activeCategoryId,
  onChoose,
  onClose,
}: CategoryPickerModalProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  return (
    <ChooserDialog
      title={t('global-user:catalog.categoryChooser.chooseCategory')}
      items={categories}
      getKey={({ _id }) => _id}
      getLabel={({ name }) => name}
      onClose={onClose}
      renderRow={(category, choose) => {
        const { _id, name, svgIcon, _parentIds = [] } = category;
        // At most one category is selected if the ids are unique, and pressing that one hands
        // `undefined` to `onChoose`, which clears the choice.
        const isSelected = _id === activeCategoryId;
        // Looks upward only: with 'food' active, a category whose `_parentIds` hold 'food' is
        // related, but with that sub-category active, 'food' itself is not. Without an active
        // category nothing is related.
        const isRelated = activeCategoryId !== undefined && _parentIds.includes(activeCategoryId);
        const color = isSelected || isRelated ? mainColor : Look.color.hint;
        // Serves twice: as the icon of a category that has no `svgIcon`, and as the fallback
        // handed to `SvgFromXml` for one that has. Both share the row's colour.
        const sign = <TvlCategoryIcon size={20} color={color} />;
        return (
          <ChoiceRow
            label={name}
            isSelected={isSelected}
            isRelated={isRelated}
            isIndented={_parentIds.length > 0}
            icon={
              svgIcon ? <SvgFromXml xml={svgIcon} fill={color} style={styles.icon} fallback={sign} /> : sign
            }
            onPress={() => choose(() => onChoose?.(isSelected ? undefined : category))}
          />
        );
      }}
    />
  );
};

const styles = StyleSheet.create({ icon: { width: 20, height: 20 } });
