import { createContext, useContext } from 'react';

export const SideMenuContext = createContext(false);

/** Does the side menu lie over the screen? */
export const useIsSideMenuOpen = (): boolean => useContext(SideMenuContext);
