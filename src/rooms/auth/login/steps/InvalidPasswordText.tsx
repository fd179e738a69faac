/*
 * Shows an error in bold red and hands the same text to the accessibility wrapper. The
 * announcement is tied to mounting, so callers should render this only while there is an error, as
 * ChangePasswordValidation does.
 */
import { StyleSheet } from 'react-native';
import { AccessibilityWrapper } from '@/design-system/accessibility/AccessibilityWrapper';
import { palette } from '@/design-system/earlier/palette';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';

/** Read aloud as soon as it shows. */
export const InvalidPasswordText = ({ text }: { readonly text: string }) => (
  <AccessibilityWrapper accessibilityLabel={text} announceOnMount>
    <Body type="regular-2" style={styles.text}>
      {text}
    </Body>
  </AccessibilityWrapper>
);

const styles = StyleSheet.create({
  text: { ...Look.type.fact, fontWeight: 'bold', color: palette.dangerousRed500 },
});
