import { type ReactNode, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';

interface WholeWindowProps {
  readonly children: ReactNode;
  /** What the way back does. Without it the page stays. */
  readonly onLeave?: () => void;
}

/** A page that stands before the whole app until it is done with. */
export const WholeWindow = ({ children, onLeave }: WholeWindowProps) => {
  const page = useRef<ViewInstance>(null);
  useDialogLayer(page, onLeave);
  return (
    <View ref={page} tabIndex={-1} role="dialog" aria-modal style={styles.page}>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, zIndex: 10, backgroundColor: 'white' },
});
