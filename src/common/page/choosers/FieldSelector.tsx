import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { SelectDesktop } from '@/design-system/selects/SelectDesktop';
import { SelectMobile } from '@/design-system/selects/SelectMobile';

interface FieldSelectorProps {
  readonly label?: string;
  readonly description?: string;
  /** Names the field where it shows no label. */
  readonly accessibilityLabel?: string;
  /** Of the chosen option. */
  readonly value?: string;
  readonly placeholder?: string;
  readonly options: readonly { readonly value: string; readonly label?: string }[];
  readonly onChange: (value: string) => void;
  /** Its presence allows to choose nothing again. Without it choosing again keeps the choice. */
  readonly onClear?: () => void;
  /** Rows that the list of a large window shows before it scrolls. */
  readonly maxVisibleItems?: number;
}

/** A list this long can't be read at one look. */
const MOST_WITHOUT_SEARCH = 15;

/** One choice of several. */
export const FieldSelector = ({
  label,
  description,
  accessibilityLabel = label,
  value,
  placeholder,
  options,
  onChange,
  onClear,
  maxVisibleItems,
}: FieldSelectorProps) => {
  const isLarge = useAppSelector(isLargeScreen);
  const mainColor = useAppSelector(getMainColor);
  const props = {
    size: 'large',
    label,
    helperTextLabel: description,
    accessibilityLabel,
    placeholder,
    searchable: options.length > MOST_WITHOUT_SEARCH,
    items: options.map((option) => ({ id: option.value, label: option.label })),
    selectedIds: value === undefined ? [] : [value],
    onSelectedIdsChange: ([next]: readonly (string | number)[]) => {
      if (next === undefined) onClear?.();
      else if (next !== value) onChange(String(next));
    },
  } as const;
  return isLarge ? (
    <SelectDesktop {...props} maxVisibleItems={maxVisibleItems} />
  ) : (
    <SelectMobile {...props} mainColor={mainColor} />
  );
};
