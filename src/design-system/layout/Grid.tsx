import type { ReactElement } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

interface GridProps<Item> {
  readonly items: readonly Item[];
  readonly keyOf: (item: Item) => string;
  /** At most. */
  readonly columns: number;
  /** What a card needs for its texts, in letters of the usual size. */
  readonly minWidth?: number;
  readonly renderItem: (item: Item) => ReactElement;
}

const GAP = 12;

/**
 * Cards of one width, row after row. A last row that isn't full keeps its cards as narrow as the others. Where letters are
 * large, fewer stand side by side.
 */
export const Grid = <Item,>({ items, keyOf, columns, minWidth = 150, renderItem }: GridProps<Item>) => {
  const window = useWindowDimensions();
  const fitting = Math.floor(window.width / (minWidth * window.fontScale));
  const width = `${100 / Math.max(1, Math.min(columns, fitting))}%` as const;
  return (
    <View style={styles.grid}>
      {items.map((item) => (
        <View key={keyOf(item)} style={[styles.cell, { width }]}>
          {renderItem(item)}
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -GAP / 2 },
  cell: { padding: GAP / 2 },
});
