/*
 * Draws a notice with a line of text and a button that calls onDrop. It keeps no state and does
 * not hide itself, so the caller has to discard the restored input and stop drawing the notice.
 */
import { StyleSheet, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';

/** Says that a form shows what was typed the last time, and offers to drop it. */
export const BroughtBackNotice = ({ onDrop }: { readonly onDrop: () => void }) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // The status role lets a screen reader announce the text without moving the focus.
  return (
    <View role="status" style={styles.notice}>
      <Body type="regular-2" style={styles.text}>
        {t('global-user:copies.broughtBack')}
      </Body>
      <APPLabelButtonDWQ
        size="small"
        variant="ghost-default"
        color={mainColor}
        label={t('global-user:copies.discard')}
        containerStyle={styles.button}
        onPress={onDrop}
      />
    </View>
  );
};

/**
 * The text grows to push the button to the far end and may shrink. On a narrow screen the row
 * wraps, so the button can move below the text.
 */
const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: Tokens.spacing.xs,
    paddingVertical: Tokens.spacing.sm,
    paddingHorizontal: Tokens.spacing.md,
    borderRadius: Look.corner.field,
    backgroundColor: Look.color.softLine,
  },
  // Its words stand in line with the text.
  button: { marginHorizontal: -Tokens.spacing.lg },
  text: { flexGrow: 1, flexShrink: 1 },
});
