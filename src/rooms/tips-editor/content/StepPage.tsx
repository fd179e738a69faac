/*
 * Puts the children in a centered column inside a scrolling view. The column fills a narrow window
 * and stops growing at a shared maximum width; a large screen only widens its gaps and padding.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DESKTOP_SMALL_CONTAINER_WIDTH } from '@/common/page/desktopLayout';
import { KeyboardScrollView } from '@/common/page/KeyboardScrollView';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';

/** One step of the editor: a column that scrolls. */
export const StepPage = ({ children }: { readonly children: ReactNode }) => {
  const isLarge = useAppSelector(isLargeScreen);
  // With "handled", a tap on a button works at once while the keyboard is open, instead of only
  // closing it.
  return (
    <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <View style={[styles.column, isLarge && styles.largeColumn]}>{children}</View>
    </KeyboardScrollView>
  );
};

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 16 },
  column: { width: '100%', maxWidth: DESKTOP_SMALL_CONTAINER_WIDTH, gap: 20, paddingVertical: 20 },
  largeColumn: { gap: 24, paddingVertical: 32 },
});
