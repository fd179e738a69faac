/*
 * Shows the filters of a list in a bottom sheet, either all of them under a head or just one. The
 * choices go straight to the filters through ContentFilters, so the sheet holds no draft and its
 * button merely closes it. FilterHead also serves the sidebar; it reads the number of set filters
 * and can reset them all.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getNbFilters } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { resetFilters } from '@/core/context/filterActions';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { AppBottomSheet, BottomSheetScrollView } from '@/design-system/bottom-sheet/AppBottomSheet';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { ContentFilters, type ContentFiltersProps } from './ContentFilters';

interface FilterHeadProps {
  readonly filterKey: string;
  /** How many capsules the filters leave. */
  readonly lessonCount?: number;
}

export const FilterHead = ({ filterKey, lessonCount }: FilterHeadProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // At zero there is nothing to clear and the button is disabled. Otherwise it resets the whole
  // set under filterKey, including filters that the list hides.
  const count = useAppSelector((state) => getNbFilters(state, filterKey));
  return (
    <View style={styles.head}>
      <View>
        <Text role="heading" aria-level={2} style={styles.title}>
          {t('global-user:filters')}
        </Text>
        {lessonCount !== undefined && (
          <Text role="status" style={styles.count}>
            {t('global-user:track.capsule', { count: lessonCount })}
          </Text>
        )}
      </View>
      <APPLabelButtonDWQ
        size="small"
        variant="ghost-default"
        color={mainColor}
        label={t('global-user:clearAll')}
        isDisabled={count === 0}
        onPress={() => dispatch(resetFilters({ filterKey }))}
      />
    </View>
  );
};

/**
 * onChosen is no prop here because the sheet ties it to onClose.
 */
type ContentFiltersBottomSheetProps = Omit<ContentFiltersProps, 'onChosen'> &
  FilterHeadProps & {
    readonly onClose: () => void;
  };

/**
 * The action button, the sheet's own closing and a finished choice all call the same onClose.
 * lessonCount is taken out of the rest, which goes to ContentFilters as it is. With `only` the
 * sheet fits its content and has no head, since "clear all" would reach filters that are not in
 * view.
 */
export const ContentFiltersBottomSheet = ({
  onClose,
  lessonCount,
  ...filters
}: ContentFiltersBottomSheetProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  return (
    <AppBottomSheet
      enableDynamicSizing={Boolean(filters.only)}
      actionButtonText={t('global-user:applyFilters')}
      actionButtonVariant="primary"
      actionButtonColor={mainColor}
      onActionButtonPress={onClose}
      onClose={onClose}
    >
      <BottomSheetScrollView contentContainerStyle={styles.content}>
        {!filters.only && <FilterHead filterKey={filters.filterKey} lessonCount={lessonCount} />}
        <ContentFilters {...filters} onChosen={onClose} />
      </BottomSheetScrollView>
    </AppBottomSheet>
  );
};

const styles = StyleSheet.create({
  content: { gap: 20, paddingHorizontal: 16, paddingBottom: 16 },
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  count: { ...Look.type.hint, color: Look.color.hint },
  title: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
});
