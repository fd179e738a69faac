import { type PropsWithChildren, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';

/** A page that stands before the whole app until it is done with. */
export const WholeWindow = ({ children }: PropsWithChildren) => {
  const page = useRef<View>(null);
  useDialogLayer(page, undefined);
  return (
    <View ref={page} tabIndex={-1} role="dialog" aria-modal style={styles.page}>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, zIndex: 10, backgroundColor: 'white' },
});
