/*
 * Offers a button for each modal and sheet of the design system and opens the one whose button was
 * pressed. A single state holds the name of what is open, so two overlays are never asked for at
 * once. The modals stay mounted and are switched by isVisible, while a sheet is mounted only as
 * long as it is open.
 */
import { type ComponentType, useState } from 'react';
import { AppBottomSheet } from '@/design-system/bottom-sheet/AppBottomSheet';
import { AppBottomSheetWithTitle } from '@/design-system/bottom-sheet/AppBottomSheetWithTitle';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { AppDeleteModal, AppQuestionModal, AppWarningModal } from '@/design-system/modals/AppConfirmModal';
import { BODeleteModal, BOQuestionModal, BOWarningModal } from '@/design-system/modals/BOModal';
import { Body } from '@/design-system/typography/Body';
import { CatalogueRow, CatalogueSection, type SectionProps } from '@/shell/catalogue/CatalogueSection';

/**
 * What the modals below have in common. A modal that requires any further prop doesn't fit the
 * record's type.
 */
interface OpenProps {
  readonly isVisible: boolean;
  readonly onClose: () => void;
  readonly onConfirm: () => void;
  readonly title: string;
  readonly description: string;
}

/**
 * A key is at once the button's label, the React key and the value kept in the state, so it must
 * differ from the names of the sheets: a shared name would open both.
 */
const MODALS: Readonly<Record<string, ComponentType<OpenProps>>> = {
  Warning: AppWarningModal,
  Delete: AppDeleteModal,
  Question: AppQuestionModal,
  'Back office warning': BOWarningModal,
  'Back office delete': BODeleteModal,
  'Back office question': BOQuestionModal,
};
/**
 * The order matters, because the sheets below are matched by index. A fifth name would get a
 * button that opens nothing until it has a branch of its own.
 */
const SHEETS = ['Sheet', 'Sheet as high as its content', 'Sheet with two heights', 'Sheet with a title'];

export const OverlaysSection = ({ color }: SectionProps) => {
  // After a press on 'Delete' this holds 'Delete', and only the modal under that key gets
  // isVisible as true.
  const [open, setOpen] = useState<string>();
  // Confirming ends here as well as closing, so a sample modal has no other effect.
  const close = () => setOpen(undefined);
  // Goes straight to map, hence the key on the button.
  const opener = (name: string) => (
    <APPLabelButtonDWQ
      key={name}
      variant="secondary-default"
      size="medium"
      color={color}
      label={name}
      onPress={() => setOpen(name)}
    />
  );
  // The four sheets can share this element.
  const content = <Body style={{ padding: 16 }}>What the sheet holds</Body>;
  return (
    <CatalogueSection title="Modals and sheets">
      <CatalogueRow title="Modals">{Object.keys(MODALS).map(opener)}</CatalogueRow>
      <CatalogueRow title="Sheets">{SHEETS.map(opener)}</CatalogueRow>
      {Object.entries(MODALS).map(([name, Modal]) => (
        <Modal
          key={name}
          isVisible={open === name}
          onClose={close}
          onConfirm={close}
          title="Leave the lesson?"
          description="Your answers are kept: you go on where you stopped."
        />
      ))}
      {open === SHEETS[0] && <AppBottomSheet onClose={close}>{content}</AppBottomSheet>}
      {open === SHEETS[1] && (
        <AppBottomSheet enableDynamicSizing onClose={close}>
          {content}
        </AppBottomSheet>
      )}
      {open === SHEETS[2] && (
        <AppBottomSheet snapPoints={['40%', '80%']} onClose={close}>
          {content}
        </AppBottomSheet>
      )}
      {open === SHEETS[3] && (
        <AppBottomSheetWithTitle title="Places" description="Where you learn" showSearchBar onClose={close}>
          {content}
        </AppBottomSheetWithTitle>
      )}
    </CatalogueSection>
  );
};
