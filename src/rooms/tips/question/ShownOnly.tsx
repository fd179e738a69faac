import { type ReactNode, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useInert } from '@/design-system/accessibility/useInert';

interface ShownOnlyProps {
  readonly isShownOnly: boolean;
  readonly children: ReactNode;
}

/** Lets an author see what readers will have, without anything happening when it is pressed. */
export const ShownOnly = ({ isShownOnly, children }: ShownOnlyProps) => {
  const view = useRef<ViewInstance>(null);
  useInert(view, isShownOnly);
  return (
    <View ref={view} aria-hidden={isShownOnly} style={[styles.content, isShownOnly && styles.untouchable]}>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  // On a small phone a list of suggestions inside makes room for the field below it.
  content: { flexShrink: 1 },
  untouchable: { pointerEvents: 'none' },
});
