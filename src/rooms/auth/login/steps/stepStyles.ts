import { StyleSheet } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';

/** What the views of the sign-in steps have in common. */
export const stepStyles = StyleSheet.create({
  column: { width: '100%', gap: Tokens.spacing.xl },
  title: { ...Look.type.title, fontWeight: 'bold', color: palette.darkBlue500 },
  email: { ...Look.type.text, color: palette.darkBlue500 },
  info: { ...Look.type.fact, fontWeight: 'bold', color: palette.darkBlue500 },
  passwordPicto: { width: 129, height: 58, alignSelf: 'center' },
});
