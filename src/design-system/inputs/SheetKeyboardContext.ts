import { createContext } from 'react';

/**
 * Tells the bottom sheet around a field that it should make room for the keyboard while the field has the focus.
 * Outside a sheet nobody listens.
 */
export const SheetKeyboardContext = createContext<(isTyping: boolean) => void>(() => {});
