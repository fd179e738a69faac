/*
 * Shows a list to choose from in one of two frames, picked by useBottomSheet: a SelectSheet, or an
 * AppModal with the list above a row of buttons. Both take the same props, so a caller can switch
 * frames without changing anything else. Whether the frame is open is up to the caller: the
 * dialog's buttons just call onClose and onConfirm, and isVisible has to change for it to go away.
 */
import { Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { AppModal } from '@/design-system/modals/AppModal';
import type { MobileSelectFooterProps } from '@/design-system/selects/MobileSelectFooter';
import { SelectMobileList, type SelectMobileListProps } from '@/design-system/selects/SelectMobileList';
import { SelectSheet, useSelectSheetAhead } from '@/design-system/selects/SelectSheet';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

interface SelectionModalProps extends SelectMobileListProps, MobileSelectFooterProps {
  readonly isVisible: boolean;
}

/**
 * What the dialog and its footer use is taken out by name; whatever is left goes on to
 * SelectMobileList, so a new footer prop has to be named here too. Without onConfirm the cancel
 * button stands alone and fills the row.
 */
const SelectionModal = ({
  isVisible,
  onClose,
  onConfirm,
  mainColor,
  confirmBtnLabel,
  closeBtnLabel,
  isConfirmBtnDisabled,
  ...listProps
}: SelectionModalProps) => {
  const t = useTranslate();
  const { icon } = Tokens.color;
  return (
    <AppModal isVisible={isVisible} onClose={onClose} style={styles.panel}>
      <View style={styles.list}>
        <SelectMobileList {...listProps} />
      </View>
      <View style={styles.footer}>
        <APPLabelButtonDWQ
          variant="secondary-default"
          size="large"
          color={mainColor ?? icon.neutral.secondary}
          label={closeBtnLabel ?? t('design-system:cancel')}
          onPress={onClose}
          containerStyle={styles.button}
          style={styles.wide}
        />
        {onConfirm && (
          <APPLabelButtonDWQ
            variant="primary-default"
            size="large"
            color={mainColor ?? icon.success.secondary}
            label={confirmBtnLabel ?? t('design-system:confirm')}
            isDisabled={isConfirmBtnDisabled}
            onPress={onConfirm}
            containerStyle={styles.button}
            style={styles.wide}
          />
        )}
      </View>
    </AppModal>
  );
};

const SelectionSheet = ({ isVisible, ...sheetProps }: SelectionModalProps) => {
  // Stands before the visibility check, so it also runs while the sheet is still closed.
  useSelectSheetAhead();
  // The sheet is mounted only while visible, so state held inside it starts afresh at each
  // opening. Suspense has no fallback: nothing shows while the sheet is still loading.
  return (
    isVisible && (
      <Suspense>
        <SelectSheet {...sheetProps} />
      </Suspense>
    )
  );
};

interface SelectionModalOrSheetProps extends SelectionModalProps {
  readonly useBottomSheet: boolean;
}

/** A list to choose from: a sheet on phones, a dialog on large screens. */
export const SelectionModalOrSheet = ({ useBottomSheet, ...props }: SelectionModalOrSheetProps) =>
  useBottomSheet ? <SelectionSheet {...props} /> : <SelectionModal {...props} />;

/**
 * The panel's fixed height gives the list's flex something to fill: it gets what the footer leaves
 * of the 500.
 */
const styles = StyleSheet.create({
  panel: { maxWidth: 580, height: 500 },
  list: { flex: 1, paddingTop: Tokens.spacing.lg },
  footer: {
    flexDirection: 'row',
    gap: Tokens.spacing.md,
    padding: Tokens.spacing.lg,
    borderTopWidth: 1,
    borderColor: Tokens.color.border.neutral.tertiary,
  },
  button: { flex: 1 },
  wide: { width: '100%' },
});
