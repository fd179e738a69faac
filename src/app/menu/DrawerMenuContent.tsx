import { useState } from 'react';
import type { DrawerContentProps } from '@/app/navigators/createCustomDrawerNavigator';
import { SideMenu } from './SideMenu';

/** What the drawer holds. It is drawn when it is first opened: the first screen does not wait for it. */
export const DrawerMenuContent = ({ state, isOpen }: DrawerContentProps) => {
  const [hasBeenOpen, setHasBeenOpen] = useState(isOpen);
  if (isOpen && !hasBeenOpen) setHasBeenOpen(true);
  return hasBeenOpen ? <SideMenu currentPageName={state.routes[state.index]?.name} /> : null;
};
