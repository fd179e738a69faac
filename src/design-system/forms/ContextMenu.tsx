import { type ReactNode, type RefObject, useEffect, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { enterList, getListFocusProps } from '@/design-system/accessibility/listFocus';
import { useLayout } from '@/design-system/hooks/useLayout';
import { keepInLayer, LAYER_MARGIN, useLayerSize } from '@/design-system/layout/layerRoom';
import { useWindowBox, type WindowBox } from '@/design-system/layout/useWindowBox';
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
  readonly anchor: RefObject<ViewInstance | null>;
  /** Where the anchor lies. */
  readonly box: WindowBox;
}

/** How far the panel stands from the start of its anchor. */
const OFFSET = 48;

type Size = ReturnType<typeof useLayerSize>;

/** Beside its anchor, else under or over it: a second press there must close the menu, and choose nothing. */
const getPlace = (box: WindowBox, panel: Size, layer: Size) => {
  const left = box.left + OFFSET;
  if (left + panel.width + LAYER_MARGIN <= layer.width) return { left, top: box.top };
  const under = box.top + box.height;
  const fitsUnder = under + panel.height + LAYER_MARGIN <= layer.height;
  return { left, top: fitsUnder ? under : box.top - panel.height };
};

const MenuPanel = <Item extends ContextMenuOption>({
  anchor,
  box,
  items,
  onClose,
  onItemPress,
}: MenuPanelProps<Item>) => {
  const panel = useRef<ViewInstance>(null);
  const { layout, onLayout } = useLayout();
  // The anchor opens and closes it by itself.
  usePressOutside([panel, anchor], onClose, true);
  useEffect(() => enterList(panel.current), []);

  const layer = useLayerSize();
  const maxWidth = layer.width - 2 * LAYER_MARGIN;
  return (
    <View
      ref={panel}
      onLayout={onLayout}
      {...getListFocusProps(() => panel.current)}
      style={[
        styles.panel,
        { maxWidth },
        layout.width ? keepInLayer(getPlace(box, layout, layer), layout, layer) : styles.measured,
      ]}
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
  const anchor = useRef<ViewInstance>(null);
  const box = useWindowBox(anchor, isOpen);
  return (
    <View ref={anchor} collapsable={false}>
      {children}
      {box && (
        <GlobalPortal>
          <MenuPanel {...menuProps} anchor={anchor} box={box} />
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
  // At the edge each label has room for its one line, if the window has. It isn't seen there.
  measured: { left: 0, top: 0, opacity: 0 },
});
