/*
 * Offers a list of items in the select that suits the screen size and passes a new choice to the
 * parent. It keeps no selection of its own: what is shown follows selectedId.
 */
import { isLargeScreen } from '@/app/context/appContextSelectors';
import { getMainColor } from '@/design-system/design/designSelectors';
import { SelectDesktop } from '@/design-system/selects/SelectDesktop';
import { SelectMobile } from '@/design-system/selects/SelectMobile';
import type { Id } from '@/model/records/common';
import { useAppSelector } from '@/store/hooks';

interface ChooserProps {
  readonly items: readonly { readonly _id: Id; readonly title?: string }[];
  readonly selectedId?: Id;
  /** Says what is to be chosen, also to screen readers. */
  readonly placeholder: string;
  readonly onChoose: (id: Id) => void;
}

/** Which leaderboard to show. There is always one: choosing it again keeps it. */
export const Chooser = ({ items, selectedId, placeholder, onChoose }: ChooserProps) => {
  const isLarge = useAppSelector(isLargeScreen);
  const mainColor = useAppSelector(getMainColor);
  // Both selects share these props, and the constant assertion keeps the size a literal type
  // instead of any string.
  const props = {
    size: 'large',
    items: items.map(({ _id, title }) => ({ id: _id, label: title })),
    selectedIds: selectedId ? [selectedId] : [],
    placeholder,
    accessibilityLabel: placeholder,
    onSelectedIdsChange: ([id]: readonly (string | number)[]) => {
      // An emptied selection arrives without an id and is dropped, as is the present one. Other
      // ids are made strings, since the select may also deal in numbers.
      if (id !== undefined && id !== selectedId) onChoose(String(id));
    },
  } as const;
  return isLarge ? <SelectDesktop {...props} /> : <SelectMobile {...props} mainColor={mainColor} />;
};
