import { StyleSheet } from 'react-native';
import { alpha } from '@/design-system/design/colorRules';
import { palette } from '@/design-system/earlier/palette';
import { Look } from '@/design-system/tokens/look';

/** The fields of the sign-in pages. */
export const fieldStyles = StyleSheet.create({
  label: {
    marginStart: 0,
    marginBottom: 6,
    ...Look.type.fact,
    fontWeight: 'bold',
    textAlign: 'left',
    color: palette.darkBlue500,
  },
  field: {
    paddingHorizontal: 14,
    fontFamily: Look.type.text.fontFamily,
    fontSize: Look.type.text.fontSize,
    color: palette.darkBlue500,
    backgroundColor: 'white',
  },
});

/** The organisation's colour around a field, and a glow of it while one types. */
export const getFieldLook = (mainColor: string) => ({
  style: [fieldStyles.field, { borderColor: mainColor }],
  customClientStyle: { boxShadow: `0 0 0 1px ${mainColor}, 0 0 8px ${alpha(mainColor, 0.35)}` },
  selectionColor: mainColor,
  // Paler than what one types.
  placeholderTextColor: Look.color.hint,
});
