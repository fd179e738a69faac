import { StyleSheet } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Tokens } from '@/design-system/tokens/tokens';

/** What the views of the sign-in steps have in common. */
export const stepStyles = StyleSheet.create({
  column: { width: '100%', gap: Tokens.spacing.xl },
  largeTitle: { fontSize: 25, lineHeight: 32, fontWeight: 'bold', color: palette.darkBlue500 },
  title: { fontSize: 20, lineHeight: 26, fontWeight: 'bold', color: palette.darkBlue500 },
  email: { fontSize: 16, lineHeight: 22, color: palette.darkBlue500 },
  info: { fontSize: 12, lineHeight: 18, fontWeight: 'bold', color: palette.darkBlue500 },
  passwordPicto: { width: 129, height: 58, alignSelf: 'center' },
});
