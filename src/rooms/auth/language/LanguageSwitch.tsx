/*
 * Draws a button with the name of the present language, and the sheet for choosing another. The
 * sheet's code sits behind a dynamic import, so it is drawn only while useFetchedSheet gives a
 * Sheet, and the close of that hook is what the sheet gets as onClose.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { CaretDownIcon } from '@/design-system/icons/general/CaretDownIcon';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { useFetchedSheet } from '@/rooms/auth/useFetchedSheet';
import type { LanguageSheetProps } from './LanguageSheet';

/**
 * Takes the sheet's own props except onClose. They are spread on to the sheet, so a prop added
 * there needs no change here.
 */
interface LanguageSwitchProps extends Omit<LanguageSheetProps, 'onClose'> {
  /** The present language. */
  readonly name: string;
  readonly style?: StyleProp<ViewStyle>;
}

/** Says which language is spoken, and opens the list of the others. */
export const LanguageSwitch = ({ name, style, ...sheetProps }: LanguageSwitchProps) => {
  const t = useTranslate();
  const { Sheet, open, close } = useFetchedSheet(() => import('./LanguageSheet'));
  return (
    <>
      <Pressable
        role="button"
        aria-label={`${t('global-user:lang')}, ${name}`}
        onPress={() => open()}
        style={[styles.row, style]}
      >
        <Body type="regular-3" numberOfLines={1} style={styles.name}>
          {name}
        </Body>
        <CaretDownIcon size={14} color={palette.darkBlue500} />
      </Pressable>
      {Sheet && <Sheet {...sheetProps} onClose={close} />}
    </>
  );
};

/**
 * The name may shrink, so a long one is cut off on its single line and the caret keeps its place.
 */
const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1, color: palette.darkBlue500 },
});
