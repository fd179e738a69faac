import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePressOutside } from '@/design-system/press-outside/pressOutside';
import { Tokens } from '@/design-system/tokens/tokens';
import { type ContextMenuEntry, ContextMenuItem } from './ContextMenuItem';

export interface ContextMenuOption extends ContextMenuEntry {
  readonly id: string;
}

interface ContextMenuProps<Item extends ContextMenuOption> {
  /** What the menu opens beside. */
  readonly children?: ReactNode;
  readonly items: readonly Item[];
  readonly isOpen: boolean;
  readonly onClose: () => void;
  readonly onItemPress: (item: Item) => void;
}

/** A small menu beside its anchor. The owner opens and closes it. */
export const ContextMenu = <Item extends ContextMenuOption>({
  children,
  items,
  isOpen,
  onClose,
  onItemPress,
}: ContextMenuProps<Item>) => {
  const panel = useRef<View>(null);
  usePressOutside([panel], onClose, isOpen);

  return (
    <View style={isOpen && styles.above}>
      {children}
      {isOpen && (
        <View ref={panel} style={styles.panel}>
          {items.map((item) => (
            <ContextMenuItem
              key={item.id}
              type={item.type}
              label={item.label}
              isDisabled={item.isDisabled}
              Icon={item.Icon}
              onPress={() => {
                onItemPress(item);
                onClose();
              }}
            />
          ))}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  above: { zIndex: 1 },
  panel: {
    position: 'absolute',
    top: 0,
    start: 48,
    padding: Tokens.spacing.sm,
    borderRadius: Tokens.radius.sm,
    backgroundColor: Tokens.color.background.white,
    ...Tokens.shadow.soft,
  },
});
