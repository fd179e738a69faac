/*
 * Puts the same padded content into one of two holders, chosen by the store's answer to
 * `isLargeScreen`. Both holders report closing through the one `onClose`, and the owner then stops
 * drawing this component, since the modal is drawn as visible for as long as it is mounted.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { AppBottomSheet } from '@/design-system/bottom-sheet/AppBottomSheet';
import { AppModal } from '@/design-system/modals/AppModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

interface FittedDialogOrSheetProps {
  readonly onClose: () => void;
  readonly children: ReactNode;
}

/** Holds a few lines and their buttons, as high as they are: a dialog in a large window, a sheet on a phone. */
export const FittedDialogOrSheet = ({ onClose, children }: FittedDialogOrSheetProps) => {
  const t = useTranslate();
  // The two branches are different component types, so if this flips while the dialog is open,
  // React mounts the children anew and state they hold themselves is lost.
  const isLarge = useAppSelector(isLargeScreen);
  const content = <DialogContent style={styles.content}>{children}</DialogContent>;
  return isLarge ? (
    <AppModal
      isVisible
      onClose={onClose}
      overlayAccessibilityLabel={t('global-user:closeModal')}
      style={styles.dialog}
    >
      {content}
    </AppModal>
  ) : (
    <AppBottomSheet enableDynamicSizing disableActionButton onClose={onClose}>
      {content}
    </AppBottomSheet>
  );
};

const styles = StyleSheet.create({
  dialog: { width: '100%', maxWidth: 480 },
  content: { gap: Tokens.spacing.md, padding: Tokens.spacing.xl },
});
