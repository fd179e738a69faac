import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

interface GridProps<Item> {
  readonly items: readonly Item[];
  readonly keyOf: (item: Item) => string;
  readonly columns: number;
  readonly renderItem: (item: Item) => ReactElement;
}

const GAP = 12;

/** Cards of one width, row after row. A last row that isn't full keeps its cards as narrow as the others. */
export const Grid = <Item,>({ items, keyOf, columns, renderItem }: GridProps<Item>) => (
  <View style={styles.grid}>
    {items.map((item) => (
      <View key={keyOf(item)} style={[styles.cell, { width: `${100 / columns}%` }]}>
        {renderItem(item)}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -GAP / 2 },
  cell: { padding: GAP / 2 },
});
