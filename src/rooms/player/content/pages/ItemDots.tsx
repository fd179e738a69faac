/*
 * Draws a row of dots that shows which item is open and lets a press choose another. It keeps no
 * state: the position comes from the parent, and a press only reports the new one.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';

interface ItemDotsProps {
  /**
   * With 0 the row is empty.
   */
  readonly count: number;
  /**
   * Counts from 0, while the label counts from 1: position 0 of 5 is read as "1 / 5".
   */
  readonly position: number;
  readonly onSelect: (position: number) => void;
}

/** One dot an item. */
export const ItemDots = ({ count, position, onSelect }: ItemDotsProps) => {
  const mainColor = useAppSelector(getMainColor);
  return (
    <View style={styles.row}>
      {Array.from({ length: count }, (_, index) => String(index)).map((key) => {
        const isShown = Number(key) === position;
        return (
          <Pressable
            key={key}
            role="button"
            aria-label={`${Number(key) + 1} / ${count}`}
            aria-current={isShown}
            hitSlop={10}
            onPress={() => onSelect(Number(key))}
            style={styles.area}
          >
            <View style={[styles.dot, isShown && { backgroundColor: mainColor, width: 22 }]} />
          </Pressable>
        );
      })}
    </View>
  );
};

/**
 * A dot of 8 with a padding of 8 all round makes 24, and the hitSlop of 10 at each side brings the
 * height that takes a touch to 44.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', flexWrap: 'wrap' },
  area: { padding: 8 },
  dot: { width: 8, height: 8, borderRadius: Look.corner.round, backgroundColor: Look.color.faint },
});
