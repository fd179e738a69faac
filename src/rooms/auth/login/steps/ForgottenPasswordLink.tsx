/*
 * Shows the line for a forgotten password, underlined like a link but with the role of a button,
 * since it calls onPress and opens no address itself.
 */
import { Pressable, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';

interface ForgottenPasswordLinkProps {
  readonly onPress: () => void;
  /**
   * Comes after the default text style, so a colour given here replaces the dark blue.
   */
  readonly textStyle?: StyleProp<TextStyle>;
}

export const ForgottenPasswordLink = ({ onPress, textStyle }: ForgottenPasswordLinkProps) => {
  const t = useTranslate();
  return (
    <Pressable role="button" onPress={onPress} style={styles.touchArea}>
      <Body type="regular-2" style={[styles.text, textStyle]}>
        {t('global-user:login.password-forget-link')}
      </Body>
    </Pressable>
  );
};

/**
 * The minimum height makes the line easy to hit, and alignSelf keeps the area from stretching
 * across the column.
 */
const styles = StyleSheet.create({
  touchArea: { minHeight: Tokens.size.pressable, justifyContent: 'center', alignSelf: 'center' },
  text: {
    ...Look.type.hint,
    textAlign: 'center',
    textDecorationLine: 'underline',
    color: palette.darkBlue500,
  },
});
