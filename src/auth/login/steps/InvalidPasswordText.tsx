/*
 * Shows a password error as bold red text and gives the same string to the accessibility wrapper,
 * so what is read aloud cannot differ from what is seen.
 */
import { StyleSheet, Text } from 'react-native';
import { AccessibilityWrapper } from '@/design-system/accessibility/AccessibilityWrapper';
import { palette } from '@/design-system/earlier/palette';

/** Read aloud as soon as it shows. */
export const InvalidPasswordText = ({ text }: { readonly text: string }) => (
  <AccessibilityWrapper accessibilityLabel={text} announceOnMount>
    <Text style={styles.text}>{text}</Text>
  </AccessibilityWrapper>
);

const styles = StyleSheet.create({
  text: { fontSize: 12, lineHeight: 18, fontWeight: 'bold', color: palette.dangerousRed500 },
});
