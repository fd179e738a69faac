/*
 * Shows the desktop and the mobile select in their sizes and states, all over the same seven
 * items. The selections are owned here and handed down with their setters. The single selects
 * share one and the two multiple ones share another, so a choice in one field shows in its
 * siblings, in the list and the sheet alike.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SelectDesktop } from '@/design-system/selects/SelectDesktop';
import { SelectMobile } from '@/design-system/selects/SelectMobile';
import type { SelectId } from '@/design-system/selects/selection';
import { CatalogueRow, CatalogueSection, type SectionProps } from '@/shell/catalogue/CatalogueSection';

const SIZES = ['large', 'medium', 'small'] as const;
/**
 * Starts from 250 along the main axis and grows from there.
 */
const COLUMN = { flexGrow: 1, flexBasis: 250 } as const;
/**
 * The id is the index, from 0 for 'Lift' to 6 for 'Workshop', so a name inserted in between shifts
 * the ids behind it. Only 'Office' is disabled.
 */
const ITEMS = ['Lift', 'Shop floor', 'Office', 'Warehouse', 'Reception', 'Canteen', 'Workshop'].map(
  (label, id) => ({ id, label, isDisabled: label === 'Office' }),
);

export const SelectsSection = ({ color }: SectionProps) => {
  // A single choice is kept as a list too, empty at first.
  const [one, setOne] = useState<readonly SelectId[]>([]);
  // Starts with 'Reception' and 'Shop floor', deliberately not in the order of the items.
  const [several, setSeveral] = useState<readonly SelectId[]>([4, 1]);
  const single = {
    items: ITEMS,
    selectedIds: one,
    onSelectedIdsChange: setOne,
    placeholder: 'Choose a place',
  };
  // Without the const assertion, type would widen to string and no longer match the literal that
  // the selects expect.
  const multiple = {
    items: ITEMS,
    selectedIds: several,
    onSelectedIdsChange: setSeveral,
    type: 'multi-select',
    placeholder: 'Choose places',
  } as const;

  return (
    <CatalogueSection title="Selects">
      <CatalogueRow title="With a list under the field">
        {SIZES.map((size) => (
          <SelectDesktop key={size} {...single} size={size} label={size} containerStyle={COLUMN} />
        ))}
        <SelectDesktop {...multiple} size="medium" label="Several" containerStyle={COLUMN} />
        <SelectDesktop
          {...single}
          size="medium"
          label="Not searchable"
          searchable={false}
          containerStyle={COLUMN}
        />
        <SelectDesktop {...single} size="medium" label="Disabled" isDisabled containerStyle={COLUMN} />
        <SelectDesktop {...single} size="medium" label="Wrong" state="error" containerStyle={COLUMN} />
      </CatalogueRow>
      <CatalogueRow title="With a sheet">
        <View style={COLUMN}>
          <SelectMobile {...single} size="medium" label="One" mainColor={color} />
        </View>
        <View style={COLUMN}>
          <SelectMobile {...multiple} size="medium" label="Several" mainColor={color} />
        </View>
      </CatalogueRow>
    </CatalogueSection>
  );
};
