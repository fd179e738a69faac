/*
 * Shows text fields, a search field, quantity selectors and a choice of weekdays. The state sits
 * in the section and is shared within each kind, so typing in one text field changes the others
 * that spread textProps, and the quantity selectors all show one number.
 */
import { useState } from 'react';
import { QuantitySelector } from '@/design-system/controls/QuantitySelector';
import { RecurrenceSelector } from '@/design-system/controls/RecurrenceSelector';
import { EyeIcon } from '@/design-system/icons/general/EyeIcon';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { TextInput } from '@/design-system/inputs/TextInput';
import { CatalogueRow, CatalogueSection } from '@/shell/catalogue/CatalogueSection';

const SIZES = ['large', 'medium', 'small'] as const;
/**
 * Fields start from a width of 250 and grow to fill their line, wrapping when the next one no
 * longer fits.
 */
const COLUMN = { flexGrow: 1, flexBasis: 250 } as const;

export const FieldsSection = () => {
  // Its 15 characters stay within the limit of 40 that the fields in the first text row set.
  const [text, setText] = useState('Forklift safety');
  // A press on 'increment' turns 3 into 4, and the other change turns it into 2; onChange sets the
  // number directly. The disabled and the wrong sample show the same number but have no handler.
  const [quantity, setQuantity] = useState(3);
  // Even positions start active: M, W and F (0, 2 and 4), but neither T. The position is the id
  // because the label 'T' occurs twice and could not tell the two days apart.
  const [days, setDays] = useState(
    ['M', 'T', 'W', 'T', 'F'].map((label, index) => ({ id: `${index}`, label, isActive: index % 2 === 0 })),
  );
  // Clearing one field empties all that spread these properties. The "Code" field takes only the
  // column style, so its text is not held here.
  const textProps = { value: text, onChange: setText, onClear: () => setText(''), containerStyle: COLUMN };

  // A pressed day is found by identity, so the selector has to hand back the very object it was
  // given; a copy would match none and change nothing. The matching day is replaced by a new
  // object, and the others are kept.
  return (
    <CatalogueSection title="Fields">
      <CatalogueRow title="Text, sizes">
        {SIZES.map((size) => (
          <TextInput key={size} {...textProps} size={size} label={size} maxLength={40} placeholder="Title" />
        ))}
      </CatalogueRow>
      <CatalogueRow title="Text, states">
        <TextInput
          {...textProps}
          label="Wrong"
          hasError
          validationMessageType="error"
          validationMessageLabel="This name is taken"
        />
        <TextInput
          {...textProps}
          label="Right"
          isSuccess
          validationMessageType="success"
          validationMessageLabel="This name is free"
        />
        <TextInput
          {...textProps}
          label="Being checked"
          validationMessageType="loading"
          validationMessageLabel="One moment"
        />
        <TextInput {...textProps} label="Disabled" isDisabled isRequired />
        <TextInput
          containerStyle={COLUMN}
          label="Code"
          isRequired
          inputMode="numeric"
          keyboardType="numeric"
          placeholder="Digits only"
          helperTextLabel="Your manager has it"
          TrailingIcon={EyeIcon}
        />
        <SearchInput {...textProps} label="Search" placeholder="Search" />
      </CatalogueRow>
      <CatalogueRow title="Quantity">
        {SIZES.map((size) => (
          <QuantitySelector
            key={size}
            size={size}
            label={size}
            value={quantity}
            onChange={setQuantity}
            onPress={(change) => setQuantity(quantity + (change === 'increment' ? 1 : -1))}
          />
        ))}
        <QuantitySelector size="medium" label="Disabled" value={quantity} isDisabled />
        <QuantitySelector size="medium" label="Wrong" value={quantity} hasError />
      </CatalogueRow>
      <CatalogueRow title="Recurrence">
        <RecurrenceSelector
          label="Days"
          items={days}
          onPress={(pressed) =>
            setDays(days.map((day) => (day === pressed ? { ...day, isActive: !day.isActive } : day)))
          }
        />
      </CatalogueRow>
    </CatalogueSection>
  );
};
