import { FieldSelector } from '@/common/page/choosers/FieldSelector';
import type { Id } from '@/core/model/records/common';

interface ChooserProps {
  readonly items: readonly { readonly _id: Id; readonly title?: string }[];
  readonly selectedId?: Id;
  /** Says what is to be chosen, also to screen readers. */
  readonly placeholder: string;
  readonly onChoose: (id: Id) => void;
  /** Its presence allows to choose nothing again. */
  readonly onClear?: () => void;
}

/** One of many records, such as the leaderboard to show. */
export const Chooser = ({ items, selectedId, placeholder, onChoose, onClear }: ChooserProps) => (
  <FieldSelector
    options={items.map(({ _id, title }) => ({ value: _id, label: title }))}
    value={selectedId}
    placeholder={placeholder}
    accessibilityLabel={placeholder}
    onChange={onChoose}
    onClear={onClear}
  />
);
