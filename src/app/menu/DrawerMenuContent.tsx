import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DrawerContentProps } from '@/app/navigators/createCustomDrawerNavigator';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { SideMenu } from './SideMenu';

/** Longer than the drawer takes to slide out. */
const SLIDE_MS = 500;

/** What the drawer holds. It is drawn when it is first opened: the first screen does not wait for it. */
export const DrawerMenuContent = ({ state, isOpen }: DrawerContentProps) => {
  const [isDrawn, setIsDrawn] = useState(isOpen);
  const [isOut, setIsOut] = useState(!isOpen);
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
    <View style={[styles.menu, isUnreachable && styles.out]}>
      <SideMenu currentPageName={state.routes[state.index]?.name} />
    </View>
  );
};

const styles = StyleSheet.create({ menu: { flex: 1 }, out: { display: 'none' } });
