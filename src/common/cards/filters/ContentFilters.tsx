/*
 * Draws filters as titled groups of chips. ContentFilters takes them from useContentFilters, drops
 * those that don't apply and hands each to a FilterSection, which calls the filter's own `select`
 * or `reset`. FilterSection knows nothing of where the choice is kept, so FilterModal can use it
 * with a filter it builds itself.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Chip } from '@/design-system/forms/Chip';
import { Look } from '@/design-system/tokens/look';
import { type ContentFilter, type ContentFilterName, useContentFilters } from './useContentFilters';

interface FilterSectionProps {
  readonly filter: ContentFilter;
  readonly mainColor?: string;
  readonly onChosen?: () => void;
}

/** Every option of one filter, and one that chooses nothing. */
export const FilterSection = ({ filter, mainColor, onChosen }: FilterSectionProps) => (
  <View role="group" aria-label={filter.title} style={styles.section}>
    <Text role="heading" aria-level={3} style={styles.title}>
      {filter.title}
    </Text>
    <View style={styles.options}>
      <Chip
        variant="client"
        color={mainColor}
        isSelected={!filter.isSet}
        onPress={() => {
          // Reset first, then tell the owner, who may close the view in onChosen. The number on
          // this chip counts the options, not the results.
          filter.reset();
          onChosen?.();
        }}
      >
        {`${filter.allLabel} (${filter.options.length})`}
      </Chip>
      {filter.options.map(({ key, label, Icon, isSelected, select }) => (
        <Chip
          key={key}
          variant="client"
          color={mainColor}
          IconLeft={Icon}
          isSelected={isSelected}
          onPress={() => {
            // Same order as above: the choice is made before the owner hears of it.
            select();
            onChosen?.();
          }}
        >
          {label}
        </Chip>
      ))}
    </View>
  </View>
);

export interface ContentFiltersProps {
  readonly filterKey: string;
  /** Filters that this list does not have. */
  readonly hidden?: readonly ContentFilterName[];
  /** The one to show; absent: all of them. */
  readonly only?: ContentFilterName;
  /** Runs after a choice that leaves nothing more to choose. */
  readonly onChosen?: () => void;
}

/** Everything that narrows or sorts a list. A choice takes effect at once. */
export const ContentFilters = ({ filterKey, hidden, only, onChosen }: ContentFiltersProps) => {
  const mainColor = useAppSelector(getMainColor);
  // A filter without options is left out, title included. `hidden` wins over `only`: naming the
  // same filter in both shows nothing.
  const filters = useContentFilters(filterKey).filter(
    ({ name, options }) => options.length > 0 && !hidden?.includes(name) && (!only || name === only),
  );
  // onChosen is passed on only when a single filter is shown and it isn't contentTypes. Content
  // types are kept as a list, so after one press there may be more to choose and the view stays
  // open.
  return (
    <View style={styles.column}>
      {filters.map((filter) => (
        <FilterSection
          key={filter.name}
          filter={filter}
          mainColor={mainColor}
          onChosen={only && filter.name !== 'contentTypes' ? onChosen : undefined}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  column: { gap: 20 },
  section: { gap: 4 },
  title: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  options: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
});
