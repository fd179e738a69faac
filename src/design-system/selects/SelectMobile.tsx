/*
 * Draws a select whose choice is made in a sheet. Opening copies `selectedIds` into a draft, and
 * the draft's presence is the open state. Presses in the sheet work on the draft; a single choice
 * goes to the caller at once, a multiple one on confirming. Closing in any other way throws the
 * draft away.
 */
import { type ReactNode, Suspense, useState } from 'react';
import type { ColorInput } from '@/design-system/design/colorRules';
import { restPresses } from '@/platform/userInput/pressRest';
import type { SelectProps } from './SelectDesktop';
import { SelectFrame } from './SelectFrame';
import { SelectInput } from './SelectInput';
import { SelectSheet, useSelectSheetAhead } from './SelectSheet';
import { areAllSelected, getIdsAfterPress, type SelectedIds, type SelectOption } from './selection';
import { useSelectSummary, useShownItems } from './useSelectItems';

interface SelectMobileProps extends SelectProps {
  readonly confirmBtnLabel?: string;
  readonly closeBtnLabel?: string;
  readonly mainColor?: ColorInput;
  /** Shown at the top of the sheet. */
  readonly BottomSheetHeaderComponent?: ReactNode;
}

/**
 * One shared empty set for when there is no draft, so that the selection helpers need no case for
 * undefined.
 */
const NOTHING: SelectedIds = new Set();

/** A field that opens a sheet. A single choice is handed out at once, a multiple one when it is confirmed. */
export const SelectMobile = ({
  items,
  selectedIds,
  onSelectedIdsChange,
  type = 'select',
  size,
  state,
  searchable = true,
  placeholder,
  accessibilityLabel,
  style,
  confirmBtnLabel,
  closeBtnLabel,
  mainColor,
  BottomSheetHeaderComponent,
  ...fieldProps
}: SelectMobileProps) => {
  useSelectSheetAhead();
  /** The choice while the sheet is open. */
  const [pendingIds, setPendingIds] = useState<SelectedIds>();
  const [search, setSearch] = useState('');
  // Judged on the draft over all items, not on the searched ones, so the select-all mark follows
  // presses before anything is confirmed.
  const isAllSelected = areAllSelected(items, pendingIds ?? NOTHING);
  const shownItems = useShownItems({ items, search, type, isAllSelected });
  // Built from the caller's ids and not the draft, so the field keeps showing the confirmed choice
  // behind the sheet.
  const summary = useSelectSummary(items, selectedIds);

  /** The sheet may be on its way for a while: a second press must not take it back. */
  const open = () => {
    restPresses();
    setPendingIds(new Set(selectedIds));
  };
  // Hands nothing out. With a confirmed and b pressed in a multiple choice, closing leaves the
  // caller at a alone, and the next opening starts from a again.
  const close = () => {
    setSearch('');
    setPendingIds(undefined);
  };
  // The one way by which a choice reaches the caller, for a single press as for a confirmation.
  const closeWith = (ids: SelectedIds) => {
    onSelectedIdsChange([...ids]);
    close();
  };
  const press = (item: SelectOption) => {
    const next = getIdsAfterPress(item, type, items, pendingIds ?? NOTHING);
    if (type === 'select') closeWith(next);
    else setPendingIds(next);
  };

  // A draft without ids is still a Set and thus truthy, so the sheet stays open when everything is
  // deselected. Suspense has no fallback: until the sheet's code has arrived nothing is drawn for
  // it, though the field already shows as open.
  return (
    <SelectFrame {...fieldProps} size={size}>
      <SelectInput
        size={size}
        state={state}
        value={summary}
        placeholder={placeholder}
        isOpen={pendingIds !== undefined}
        isDisabled={fieldProps.isDisabled}
        onPress={pendingIds ? close : open}
        accessibilityLabel={fieldProps.label ?? accessibilityLabel}
        style={style}
      />
      {pendingIds && (
        <Suspense>
          <SelectSheet
            items={shownItems}
            selectedIds={pendingIds}
            isAllSelected={isAllSelected}
            onItemPress={press}
            onClose={close}
            onConfirm={() => closeWith(pendingIds)}
            type={type}
            size={size}
            label={fieldProps.label}
            placeholder={placeholder}
            accessibilityLabel={accessibilityLabel}
            searchValue={search}
            onSearch={searchable ? setSearch : undefined}
            onSearchClear={() => setSearch('')}
            HeaderComponent={BottomSheetHeaderComponent}
            confirmBtnLabel={confirmBtnLabel}
            closeBtnLabel={closeBtnLabel}
            mainColor={mainColor}
          />
        </Suspense>
      )}
    </SelectFrame>
  );
};
