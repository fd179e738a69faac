/** A browser makes room for the keyboard by itself. */
export const useKeyboardRoom = (): number => 0;
