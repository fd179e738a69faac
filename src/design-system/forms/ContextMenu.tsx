import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { enterList, getListFocusProps } from '@/design-system/accessibility/listFocus';
import { useLayout } from '@/design-system/hooks/useLayout';
import { keepInLayer, useLayerSize } from '@/design-system/layout/layerRoom';
import { useWindowBox } from '@/design-system/layout/useWindowBox';
import { usePressOutside } from '@/design-system/press-outside/pressOutside';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { Tokens } from '@/design-system/tokens/tokens';
import { type ContextMenuEntry, ContextMenuItem } from './ContextMenuItem';

export interface ContextMenuOption extends ContextMenuEntry {
  readonly id: string;
}

interface MenuProps<Item extends ContextMenuOption> {
  readonly items: readonly Item[];
  readonly onClose: () => void;
  readonly onItemPress: (item: Item) => void;
}

interface ContextMenuProps<Item extends ContextMenuOption> extends MenuProps<Item> {
  /** What the menu opens beside. */
  readonly children?: ReactNode;
  readonly isOpen: boolean;
}

interface MenuPanelProps<Item extends ContextMenuOption> extends MenuProps<Item> {
  readonly left: number;
  readonly top: number;
}

/** How far the panel stands from the start of its anchor. */
const OFFSET = 48;

const MenuPanel = <Item extends ContextMenuOption>({
  left,
  top,
  items,
  onClose,
  onItemPress,
}: MenuPanelProps<Item>) => {
  const panel = useRef<View>(null);
  const { layout, onLayout } = useLayout();
  usePressOutside([panel], onClose, true);
  useEffect(() => enterList(panel.current), []);

  const layer = useLayerSize();
  return (
    <View
      ref={panel}
      onLayout={onLayout}
      {...getListFocusProps(() => panel.current)}
      style={[styles.panel, keepInLayer({ left, top }, layout, layer)]}
    >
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
  );
};

/** A small menu beside its anchor, above everything else. The owner opens and closes it. */
export const ContextMenu = <Item extends ContextMenuOption>({
  children,
  isOpen,
  ...menuProps
}: ContextMenuProps<Item>) => {
  const anchor = useRef<View>(null);
  const box = useWindowBox(anchor, isOpen);
  return (
    <View ref={anchor} collapsable={false}>
      {children}
      {box && (
        <GlobalPortal>
          <MenuPanel {...menuProps} left={box.left + OFFSET} top={box.top} />
        </GlobalPortal>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    padding: Tokens.spacing.sm,
    borderRadius: Tokens.radius.sm,
    backgroundColor: Tokens.color.background.white,
    ...Tokens.shadow.soft,
  },
});
