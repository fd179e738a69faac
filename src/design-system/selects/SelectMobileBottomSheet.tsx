/*
 * Puts the select list into a bottom sheet with a footer under it. The footer gives way while the
 * search has the focus or the keyboard is up, and a press on an item dismisses the keyboard, which
 * brings the footer back.
 */
import { Keyboard } from 'react-native';
import { AppBottomSheet } from '@/design-system/bottom-sheet/AppBottomSheet';
import { useBooleanState } from '@/design-system/hooks/useBooleanState';
import { useKeyboardStatus } from '@/design-system/hooks/useKeyboardStatus';
import { MobileSelectFooter, type MobileSelectFooterProps } from './MobileSelectFooter';
import { SelectMobileList, type SelectMobileListProps } from './SelectMobileList';

/**
 * The two search events are left out because the sheet sets them itself to track typing.
 */
interface SelectMobileBottomSheetProps
  extends Omit<SelectMobileListProps, 'FlatListComponent' | 'onSearchBlur' | 'onSearchFocus'>,
    MobileSelectFooterProps {}

/** The list in a sheet of its own. It makes room for the search while someone types. */
export const SelectMobileBottomSheet = ({
  onClose,
  onConfirm,
  confirmBtnLabel,
  closeBtnLabel,
  mainColor,
  isConfirmBtnDisabled,
  ...listProps
}: SelectMobileBottomSheetProps) => {
  const isKeyboardShown = useKeyboardStatus();
  const { value: isSearching, setTrue: startSearch, setFalse: endSearch } = useBooleanState(false);
  // The handlers must stand after the spread, or the caller's `onItemPress` would replace the one
  // that dismisses the keyboard. `onConfirm` goes to the footer for multiple choice only, since a
  // single one needs no confirming.
  return (
    <AppBottomSheet disableActionButton enablePanDownToClose={false} enableOverDrag={false} onClose={onClose}>
      <SelectMobileList
        {...listProps}
        onItemPress={(item) => {
          // Whoever has found what they looked for wants to confirm it.
          Keyboard.dismiss();
          listProps.onItemPress(item);
        }}
        onSearchFocus={startSearch}
        onSearchBlur={endSearch}
      />
      {!isSearching && !isKeyboardShown && (
        <MobileSelectFooter
          onClose={onClose}
          onConfirm={listProps.type === 'multi-select' ? onConfirm : undefined}
          confirmBtnLabel={confirmBtnLabel}
          closeBtnLabel={closeBtnLabel}
          mainColor={mainColor}
          isConfirmBtnDisabled={isConfirmBtnDisabled}
        />
      )}
    </AppBottomSheet>
  );
};
