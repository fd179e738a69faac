/*
 * Shows one filter in a modal and reports each press to its owner, without writing to the store.
 * It turns the owner's options and current value into the same shape that useContentFilters gives,
 * so FilterSection can draw it. A press does not close the modal; the new value has to come back
 * through `filters` before the chips change.
 */
import type { Map } from 'immutable';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SimpleModal } from '@/common/dialogs/SimpleModal';
import { getMainColor } from '@/core/context/design/designSelectors';
import { MAIN_FILTERS_DATA } from '@/core/learner-api/lists/filterTables';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import type { KnownKey } from '@/i18n/textKeys';
import { useTranslate } from '@/i18n/useTranslate';
import { FilterSection } from './ContentFilters';
import { type ContentFilterName, isOptionChosen } from './useContentFilters';

interface FilterOption {
  readonly value: unknown;
  readonly label?: string;
  /** Read where there is no label. */
  readonly labelKey?: KnownKey;
  readonly Icon?: IconComponent;
}

interface FilterModalProps {
  readonly filterName: ContentFilterName;
  readonly filters?: Map<string, unknown>;
  /** What can be chosen. */
  readonly activeFilters?: readonly FilterOption[];
  /** Told the new value, absent when an option is switched off, and the option that was pressed. */
  readonly onFilterChange: (next: unknown, pressed: unknown) => void;
  readonly onClose?: () => void;
  readonly onApply?: () => void;
  /**
   * Without this handler, or without onApply, the matching button is not drawn.
   */
  readonly onReset?: (filterName: ContentFilterName) => void;
}

/** One filter whose owner keeps what is chosen. */
export const FilterModal = ({
  filterName,
  filters,
  activeFilters = [],
  onFilterChange,
  onClose,
  onApply,
  onReset,
}: FilterModalProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Title and "all" label come from the shared table. A filterName that isn't in it leaves both
  // blank, while the options still work.
  const texts = MAIN_FILTERS_DATA.find(({ value }) => value === filterName);
  const title = texts ? t(texts.labelKey) : '';
  const chosen = filters?.get(filterName);
  // The key is the value as a string, so values have to differ as strings too: 1 and '1' would
  // clash.
  const options = activeFilters.map(({ value, label, labelKey, Icon }) => {
    const isSelected = isOptionChosen(value, chosen);
    return {
      key: String(value),
      label: label ?? (labelKey ? t(labelKey) : ''),
      Icon,
      isSelected,
      // A press toggles. 'tips' while off sends ('tips', 'tips'); while on it sends (undefined,
      // 'tips').
      select: () => onFilterChange(isSelected ? undefined : value, value),
    };
  });
  // isSet follows from the options and not from the stored value. If that value matches none of
  // them, the "all" chip appears selected.
  return (
    <SimpleModal showCloseBtn onClose={onClose} containerStyle={styles.card}>
      <ScrollView>
        <FilterSection
          mainColor={mainColor}
          filter={{
            name: filterName,
            title,
            allLabel: texts ? t(texts.defaultLabelKey) : '',
            options,
            isSet: options.some(({ isSelected }) => isSelected),
            // Both arguments are absent, as no single option was pressed.
            reset: () => onFilterChange(undefined, undefined),
          }}
        />
      </ScrollView>
      <View style={styles.buttons}>
        {onReset && (
          <APPLabelButtonDWQ
            size="large"
            variant="ghost-default"
            color={Look.color.danger}
            label={t('global-user:resetFilters')}
            onPress={() => onReset(filterName)}
          />
        )}
        {onApply && (
          <APPLabelButtonDWQ
            size="large"
            variant="primary-default"
            color={mainColor}
            label={t('global-user:applyFilters')}
            onPress={onApply}
          />
        )}
      </View>
    </SimpleModal>
  );
};

const styles = StyleSheet.create({
  card: { maxHeight: 500, justifyContent: 'flex-start', gap: 16 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12 },
});
