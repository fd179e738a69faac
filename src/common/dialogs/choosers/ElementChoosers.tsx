/*
 * Offers ready-made choosers for anything with a key and a label. Both exported dialogs pass their
 * props through `ElementDialog` to `ChooserDialog` and differ only in their title and in how they
 * tell what is selected.
 */
import { useTranslate } from '@/i18n/useTranslate';
import { ChoiceRow } from './ChoiceRow';
import { ChooserDialog } from './ChooserDialog';

interface Choice {
  readonly key: string;
  readonly label?: string;
}

interface ChoiceDialogProps<Element extends Choice> {
  readonly data?: readonly Element[];
  readonly onChoose?: (element: Element) => void;
  readonly onClose?: () => void;
}

interface ElementDialogProps<Element extends Choice> extends ChoiceDialogProps<Element> {
  readonly title: string;
  readonly isSelected: (element: Element) => boolean;
}

/**
 * Hands the whole element to `onChoose`, not just its key, so a caller gets back its own object
 * with any further fields. Missing `data` gives an empty list.
 */
const ElementDialog = <Element extends Choice>({
  title,
  data = [],
  isSelected,
  onChoose,
  onClose,
}: ElementDialogProps<Element>) => (
  <ChooserDialog
    title={title}
    items={data}
    getKey={({ key }) => key}
    getLabel={({ label }) => label}
    onClose={onClose}
    renderRow={(element, choose) => (
      <ChoiceRow
        label={element.label}
        isSelected={isSelected(element)}
        onPress={() => choose(() => onChoose?.(element))}
      />
    )}
  />
);

/**
 * `activeValue` is compared with the keys by `===`. If it is left out or matches no key, no row is
 * checked.
 */
interface ElementChooserModalProps extends ChoiceDialogProps<Choice> {
  /** The key of the element that is chosen now. */
  readonly activeValue?: string;
}

/** One of any elements that have a key and a label. */
export const ElementChooserModal = ({ activeValue, ...props }: ElementChooserModalProps) => {
  const t = useTranslate();
  return (
    <ElementDialog
      {...props}
      title={t('global-user:form.dropdownMenu.placeholder')}
      isSelected={({ key }) => key === activeValue}
    />
  );
};

/**
 * Here the selection travels with the data: each group carries its own flag, and one without it
 * counts as not selected. Nothing here prevents several groups from being marked at once.
 */
interface ManagedGroup extends Choice {
  readonly isSelected?: boolean;
}

/** The group that a manager looks at. */
export const ManagerGroupsModal = (props: ChoiceDialogProps<ManagedGroup>) => {
  const t = useTranslate();
  return (
    <ElementDialog
      {...props}
      title={t('global-user:team.filterModal.title')}
      isSelected={({ isSelected = false }) => isSelected}
    />
  );
};
