import { type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import { useInert } from '@/design-system/accessibility/useInert';

interface ShownOnlyProps {
  readonly isShownOnly: boolean;
  readonly children: ReactNode;
}

/** Lets an author see what readers will have, without anything happening when it is pressed. */
export const ShownOnly = ({ isShownOnly, children }: ShownOnlyProps) => {
  const view = useRef<View>(null);
  useInert(view, isShownOnly);
  return (
    <View ref={view} aria-hidden={isShownOnly} style={{ pointerEvents: isShownOnly ? 'none' : 'auto' }}>
      {children}
    </View>
  );
};
