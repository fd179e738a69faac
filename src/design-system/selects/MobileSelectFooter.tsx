/*
 * Draws the buttons below a select: confirm, if there is a handler for it, and under it one that
 * closes. The footer keeps no state of its own; what a press does, and whether confirming is
 * possible, is up to the owner.
 */
import { StyleSheet, View } from 'react-native';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import type { ColorInput } from '@/design-system/design/colorRules';
import { Spacer } from '@/design-system/layout/Spacer';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * Taken out once at import, so these colours are the same for each footer.
 */
const { background, border, icon } = Tokens.color;

export interface MobileSelectFooterProps {
  readonly onClose: () => void;
  /** Without it there is nothing to confirm. */
  readonly onConfirm?: () => void;
  /**
   * Absent or empty, a label gives way to the translated default, here and for the close button.
   */
  readonly confirmBtnLabel?: string;
  readonly closeBtnLabel?: string;
  /**
   * Colours both buttons. Without it each takes its own default: the success colour to confirm,
   * the neutral one to close.
   */
  readonly mainColor?: ColorInput;
  /**
   * Concerns the confirm button alone, so a select with nothing valid chosen can still be closed.
   */
  readonly isConfirmBtnDisabled?: boolean;
}

export const MobileSelectFooter = ({
  onClose,
  onConfirm,
  confirmBtnLabel,
  closeBtnLabel,
  mainColor,
  isConfirmBtnDisabled,
}: MobileSelectFooterProps) => {
  const t = useTranslate();
  return (
    <View style={styles.footer}>
      {onConfirm && (
        <>
          <APPLabelButtonDWQ
            variant="primary-default"
            size="large"
            color={mainColor || icon.success.secondary}
            label={confirmBtnLabel || t('design-system:confirm')}
            isDisabled={isConfirmBtnDisabled}
            onPress={onConfirm}
            containerStyle={styles.wide}
            style={styles.wide}
          />
          <Spacer size="md" />
        </>
      )}
      <APPLabelButtonDWQ
        variant="secondary-default"
        size="large"
        color={mainColor || icon.neutral.secondary}
        label={closeBtnLabel || t('design-system:cancel')}
        onPress={onClose}
        containerStyle={styles.wide}
        style={styles.wide}
      />
    </View>
  );
};

/**
 * Without shrinking, the buttons keep their full height when the column around them is short of
 * room.
 */
const styles = StyleSheet.create({
  footer: {
    flexShrink: 0,
    width: '100%',
    alignItems: 'center',
    padding: Tokens.spacing.lg,
    borderTopWidth: 1,
    borderColor: border.neutral.tertiary,
    backgroundColor: background.white,
  },
  wide: { width: '100%' },
});
