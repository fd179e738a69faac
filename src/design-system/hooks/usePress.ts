import { useState } from 'react';

interface Press {
  readonly isPress: boolean;
  readonly onPressIn?: () => void;
  readonly onPressOut?: () => void;
}

/** Tells whether the pressable that takes the two handlers is held down. */
export const usePress = ({ disablePress = false }: { readonly disablePress?: boolean } = {}): Press => {
  const [isPress, setIsPress] = useState(false);
  if (disablePress) return { isPress: false };
  return { isPress, onPressIn: () => setIsPress(true), onPressOut: () => setIsPress(false) };
};
