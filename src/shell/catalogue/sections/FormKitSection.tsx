/*
 * Shows check boxes, radios, chips, an input chip and a context menu. One list of names holds what
 * is chosen for both the check boxes and the chips, the radios keep a single name, and the menu
 * has a flag for being open. Samples without a handler keep the state they are given.
 */
import { useState } from 'react';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Radio } from '@/design-system/controls/Radio';
import { Checkbox } from '@/design-system/forms/Checkbox';
import { Chip } from '@/design-system/forms/Chip';
import { ContextMenu } from '@/design-system/forms/ContextMenu';
import { InputChip } from '@/design-system/forms/InputChip';
import { useBooleanState } from '@/design-system/hooks/useBooleanState';
import { PencilIcon } from '@/design-system/icons/general/PencilIcon';
import { TrashIcon } from '@/design-system/icons/general/TrashIcon';
import { CatalogueRow, CatalogueSection, type SectionProps } from '@/shell/catalogue/CatalogueSection';

const SIZES = ['large', 'medium', 'small'] as const;
/**
 * Both names also occur in SIZES, and this links the controls: pressing the chip 'small' ticks the
 * check box 'small' and the same chip of the other variant.
 */
const CHIP_SIZES = ['medium', 'small'] as const;
/**
 * "as const" keeps each type as a literal such as 'danger' instead of a plain string. The middle
 * entry shows an item that is disabled and has no icon.
 */
const MENU = [
  { id: 'edit', type: 'neutral', label: 'Edit', Icon: PencilIcon },
  { id: 'copy', type: 'neutral', label: 'Copy', isDisabled: true },
  { id: 'delete', type: 'danger', label: 'Delete', Icon: TrashIcon },
] as const;

/**
 * The colour may be undefined and is passed on as it is, to the chips and the menu button alone.
 */
export const FormKitSection = ({ color }: SectionProps) => {
  // Leaves 'small' out, so that the first view has controls in both states.
  const [chosen, setChosen] = useState<readonly string[]>(['large', 'medium']);
  // Takes a name out if it is there and appends it if not, so no name is held twice: from large
  // and medium, 'small' makes three, and 'large' then leaves medium and small. It builds a new
  // array each time, since React would not draw again for the same one changed in place.
  const toggle = (name: string) =>
    setChosen(chosen.includes(name) ? chosen.filter((one) => one !== name) : [...chosen, name]);
  // A single name makes the three sizes exclude each other: setting 'small' unchecks 'large' with
  // no further step.
  const [choice, setChoice] = useState<string>('large');
  // The button sets the flag, and both closing the menu and pressing an item clear it. Items do
  // nothing else here, whichever is pressed.
  const menu = useBooleanState(false);

  return (
    <CatalogueSection title="Choices">
      <CatalogueRow title="Check boxes">
        {SIZES.map((size) => (
          <Checkbox
            key={size}
            size={size}
            label={size}
            checked={chosen.includes(size)}
            onPress={() => toggle(size)}
          />
        ))}
        <Checkbox size="medium" label="Some" intermediate />
        <Checkbox size="medium" label="Disabled" checked isDisabled />
        <Checkbox
          size="medium"
          label="Terms"
          isRequired
          hasError
          validationMessageType="error"
          validationMessageLabel="Please accept"
        />
      </CatalogueRow>
      <CatalogueRow title="Radios">
        {SIZES.map((size) => (
          <Radio
            key={size}
            size={size}
            label={size}
            checked={choice === size}
            onPress={() => setChoice(size)}
          />
        ))}
        <Radio size="medium" label="Disabled" checked isDisabled />
        <Radio size="medium" label="Wrong" checked={false} hasError helperTextLabel="With a word of help" />
      </CatalogueRow>
      {(['client', 'neutral'] as const).map((variant) => (
        <CatalogueRow key={variant} title={`Chips, ${variant}`}>
          {CHIP_SIZES.map((size) => (
            <Chip
              key={size}
              variant={variant}
              color={color}
              size={size}
              isSelected={chosen.includes(size)}
              onPress={() => toggle(size)}
            >
              {size}
            </Chip>
          ))}
          <Chip variant={variant} color={color} IconLeft={PencilIcon}>
            With icon
          </Chip>
          <Chip variant={variant} color={color} isDisabled>
            Disabled
          </Chip>
          <Chip variant={variant} color={color} isSelected isDisabled>
            Selected, disabled
          </Chip>
        </CatalogueRow>
      ))}
      <CatalogueRow title="Input chip and context menu">
        <InputChip onPress={() => toggle('chip')}>Safety</InputChip>
        <ContextMenu items={MENU} isOpen={menu.value} onClose={menu.setFalse} onItemPress={menu.setFalse}>
          <APPLabelButtonDWQ
            variant="secondary-default"
            size="medium"
            color={color}
            label="Menu"
            onPress={menu.setTrue}
          />
        </ContextMenu>
      </CatalogueRow>
    </CatalogueSection>
  );
};
