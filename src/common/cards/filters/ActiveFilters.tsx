/*
 * Shows one chip for each filter that is set under filterKey, with the chosen labels on it. A
 * press stores the filter's name in `edited`, which opens the bottom sheet for that filter alone.
 * The choice made there returns through useContentFilters and changes the chips.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Chip } from '@/design-system/forms/Chip';
import { PenIcon } from '@/design-system/icons/general/PenIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { ContentFiltersBottomSheet } from './ContentFiltersBottomSheet';
import { type ContentFilterName, useContentFilters } from './useContentFilters';

/** The filters that are set, each a press away from another choice. */
export const ActiveFilters = ({ filterKey }: { readonly filterKey: string }) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const filters = useContentFilters(filterKey).filter(({ isSet }) => isSet);
  // Name of the filter whose sheet is open; undefined while none is.
  const [edited, setEdited] = useState<ContentFilterName>();
  // Clearing the last filter in the sheet empties `filters` while the sheet may still be open.
  // Without the check on `edited` the sheet would vanish with the chips. The return has to stay
  // below the hooks.
  if (!filters.length && !edited) return null;
  return (
    <View>
      <Text style={styles.label}>{t('global-user:activeFilters')}</Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.row}
      >
        {filters.map(({ name, options, allLabel }) => {
          // Several selected options share one chip, their labels joined by commas. If a filter is
          // set but none of its options is selected, the chip falls back to the filter's label for
          // "all".
          const chosen = options.filter(({ isSelected }) => isSelected).map(({ label }) => label);
          return (
            <Chip
              key={name}
              variant="client"
              color={mainColor}
              IconLeft={PenIcon}
              isSelected
              onPress={() => setEdited(name)}
            >
              {chosen.join(', ') || allLabel}
            </Chip>
          );
        })}
      </ScrollView>
      {edited && (
        <ContentFiltersBottomSheet filterKey={filterKey} only={edited} onClose={() => setEdited(undefined)} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  label: { ...Look.type.hint, fontWeight: '600', color: Look.color.hint },
  row: { gap: 8 },
});
