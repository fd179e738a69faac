import { type RefObject, useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { closeDrawer } from '@/common/navigation/navigationService';
import type { DrawerContentProps } from '@/common/navigation/navigators/createCustomDrawerNavigator';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { SideMenu } from './SideMenu';

/** Longer than the drawer takes to slide out. */
const SLIDE_MS = 500;

/** While the menu is open the keyboard stays in it, and Escape closes it. */
const MenuLayer = ({ menu }: { readonly menu: RefObject<ViewInstance | null> }) => {
  useDialogLayer(menu, closeDrawer);
  return null;
};

/** What the drawer holds. It is drawn when it is first opened: the first screen does not wait for it. */
export const DrawerMenuContent = ({ state, isOpen }: DrawerContentProps) => {
  const [isDrawn, setIsDrawn] = useState(isOpen);
  const [isOut, setIsOut] = useState(!isOpen);
  const menu = useRef<ViewInstance>(null);
  if (isOpen && !isDrawn) setIsDrawn(true);
  if (isOpen && isOut) setIsOut(false);

  useEffect(() => {
    if (isOpen) return undefined;
    const timer = setTimeout(() => setIsOut(true), SLIDE_MS);
    return () => clearTimeout(timer);
  }, [isOpen]);

  if (!isDrawn) return null;
  // The Tab key would walk through a menu that nobody sees. On phones a swipe must find it drawn.
  const isUnreachable = isBrowserBuild && isOut;
  return (
    <View ref={menu} tabIndex={-1} role="navigation" style={[styles.menu, isUnreachable && styles.out]}>
      {isOpen && <MenuLayer menu={menu} />}
      <SideMenu currentPageName={state.routes[state.index]?.name} />
    </View>
  );
};

const styles = StyleSheet.create({ menu: { flex: 1 }, out: { display: 'none' } });
