import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { AppBottomSheet } from '@/design-system/bottom-sheet/AppBottomSheet';
import { AppModal } from '@/design-system/modals/AppModal';

interface DialogOrSheetProps {
  /** Of the dialog. The sheet has its own. */
  readonly height: number;
  readonly onClose: () => void;
  /** The sheet closes with a button of its own where the content has none. */
  readonly hasCloseButton?: boolean;
  readonly children: ReactNode;
}

/** Holds a list to scroll: a dialog in a large window, a sheet that stays put on a phone. */
export const DialogOrSheet = ({ height, onClose, hasCloseButton = false, children }: DialogOrSheetProps) => {
  const isLarge = useAppSelector(isLargeScreen);
  return isLarge ? (
    <AppModal isVisible onClose={onClose} style={[styles.dialog, { height }]}>
      {children}
    </AppModal>
  ) : (
    <AppBottomSheet
      onClose={onClose}
      enablePanDownToClose={false}
      enableOverDrag={false}
      disableActionButton={!hasCloseButton}
    >
      {children}
    </AppBottomSheet>
  );
};

const styles = StyleSheet.create({ dialog: { width: 480, maxWidth: '100%' } });
