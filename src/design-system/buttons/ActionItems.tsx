/*
 * Draws the list of actions as pills that slide and fade in one by one. ActionItems wraps each
 * pill in an ActionItemEntrance, which works out its own delay from its index and the number of
 * items and runs its own spring. The entrance knows nothing of the pills, so another list can use
 * it with a different side and distance.
 */
import { type ReactNode, useEffect } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { spring } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import type { IconComponent } from '@/design-system/icons/types';
import { Label } from '@/design-system/typography/Label';

export interface ActionItem<Value> {
  readonly label: string;
  readonly Icon?: IconComponent;
  /**
   * Also serves as the React key, so values must differ within one list.
   */
  readonly value: Value;
}

export interface ActionItemsProps<Value> {
  readonly items: readonly ActionItem<Value>[];
  readonly onItemPress: (value: Value) => void;
}

const ALL_ITEMS_DELAY = 400;

interface ActionItemEntranceProps {
  readonly index: number;
  readonly count: number;
  readonly from: 'left' | 'right';
  readonly distance: number;
  readonly children: ReactNode;
}

/** Items come in one after the other, the one nearest to the button first. */
export const ActionItemEntrance = ({ index, count, from, distance, children }: ActionItemEntranceProps) => {
  const progress = useAnimationValue(0);
  // With four items the step is 100 ms: index 3 starts at once, index 2 after 100 and index 0
  // after 300. Math.max keeps a count of zero from dividing by zero.
  const delay = (count - 1 - index) * (ALL_ITEMS_DELAY / Math.max(1, count));
  // A change in the number of items changes the delay, which stops the running spring and starts
  // another from the value reached.
  useEffect(() => {
    const entrance = spring(progress, {
      toValue: 1,
      tension: 45,
      friction: 7,
      delay,
      useNativeDriver: canUseNativeDriver,
    });
    entrance.start();
    return () => entrance.stop();
  }, [progress, delay]);
  const away = from === 'left' ? -distance : distance;
  // Interpolation goes on beyond 1, so a spring that overshoots carries the item slightly past its
  // place before it settles.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [away, 0] });
  return <Animated.View style={{ opacity: progress, transform: [{ translateX }] }}>{children}</Animated.View>;
};

/** The usual items: pills with an icon and a name. */
export const ActionItems = <Value extends string>({ items, onItemPress }: ActionItemsProps<Value>) =>
  items.map(({ label, Icon, value }, index) => (
    <ActionItemEntrance key={value} index={index} count={items.length} from="right" distance={100}>
      <Pressable
        role="button"
        aria-label={label}
        onPress={() => onItemPress(value)}
        style={({ pressed }) => [styles.item, pressed && styles.pressed]}
      >
        {Icon && <Icon size={24} color="black" />}
        <Label type="medium-2" style={styles.label}>
          {label}
        </Label>
      </Pressable>
    </ActionItemEntrance>
  ));

const styles = StyleSheet.create({
  item: {
    width: 270,
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    borderRadius: 30,
    backgroundColor: 'white',
  },
  label: { flex: 1, fontWeight: 'bold' },
  pressed: { opacity: 0.8 },
});
