/*
 * Wraps its children in a white, rounded, softly shadowed column, 400 wide but never wider than
 * its parent; it holds no state of its own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Tokens } from '@/design-system/tokens/tokens';

export const SidebarCard = ({ children }: { readonly children: ReactNode }) => (
  <View style={styles.card}>{children}</View>
);

/**
 * The shadow is spread last, so a key it shares with the lines above would win over them.
 */
const styles = StyleSheet.create({
  card: {
    width: 400,
    maxWidth: '100%',
    gap: 16,
    marginBottom: 16,
    padding: 20,
    borderRadius: Tokens.radius.lg,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
});
