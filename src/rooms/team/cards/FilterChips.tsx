import { ScrollView, StyleSheet } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Chip } from '@/design-system/forms/Chip';
import { XIcon } from '@/design-system/icons/general/XIcon';

interface FilterChipsProps<Filter extends string> {
  readonly items: readonly {
    readonly id: Filter;
    readonly label: string;
    /** Tells a screen reader what a press does. */
    readonly spokenLabel?: string;
  }[];
  readonly active: Filter | undefined;
  readonly onChange: (filter: Filter | undefined) => void;
  /** There is always one. */
  readonly isRequired?: boolean;
  /** The padding around the row: chips that don't fit leave at the edge of the page, not before it. */
  readonly edge?: number;
}

/** At most one of some filters. Pressing the active one shows everything again. */
export const FilterChips = <Filter extends string>({
  items,
  active,
  onChange,
  isRequired = false,
  edge = 0,
}: FilterChipsProps<Filter>) => {
  const mainColor = useAppSelector(getMainColor);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.scroller, { marginHorizontal: -edge }]}
      contentContainerStyle={[styles.row, { paddingHorizontal: edge }]}
    >
      {items.map(({ id, label, spokenLabel }) => (
        <Chip
          key={id}
          variant="client"
          color={mainColor}
          isSelected={id === active}
          accessibilityLabel={spokenLabel}
          IconRight={id === active && !isRequired ? XIcon : undefined}
          onPress={() => onChange(id === active && !isRequired ? undefined : id)}
        >
          {label}
        </Chip>
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({ scroller: { flexGrow: 0 }, row: { gap: 8 } });
