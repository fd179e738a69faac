/*
 * Shows the app buttons and the back office buttons, each family with a row for every look and
 * then one row of sizes. It holds no state: the lists at the top are mapped to buttons, and a look
 * and a tone are joined into the name of a variant. Only the app buttons are given the colour of
 * the design.
 */
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { BOIconButtonDWQ } from '@/design-system/buttons/BOIconButtonDWQ';
import { BOLabelButtonDWQ } from '@/design-system/buttons/BOLabelButtonDWQ';
import { CaretRightIcon } from '@/design-system/icons/general/CaretRightIcon';
import { PlusIcon } from '@/design-system/icons/general/PlusIcon';
import { CatalogueRow, CatalogueSection, type SectionProps } from '@/shell/catalogue/CatalogueSection';

/**
 * A look and a tone are joined with a hyphen, as in 'ghost-danger', so each pair has to be a
 * variant that the button knows. "as const" keeps the words as literal types; without it the
 * joined name would be a plain string.
 */
const LOOKS = ['primary', 'secondary', 'ghost'] as const;
const APP_TONES = ['default', 'success', 'danger'] as const;
/**
 * One tone more than the app has, so the three looks give 3 x 4 = 12 variants here and 3 x 3 = 9
 * there.
 */
const BACK_OFFICE_TONES = ['default', 'success', 'danger', 'ai'] as const;
const SIZES = ['large', 'medium', 'small'] as const;
/**
 * Each entry is a set of properties spread onto a button, and the empty one leaves it in its
 * ordinary state. Keep to one key for each entry, as nameOf reads just the first.
 */
const STATES = [{}, { isLoading: true }, { isDisabled: true }] as const;

/**
 * Drops the "is" of the first key: { isLoading: true } gives "Loading", and {} has no key and
 * gives "Ready". The result also serves as the React key, so two states in a list must not share a
 * name.
 */
const nameOf = (state: object): string => Object.keys(state)[0]?.slice(2) ?? 'Ready';

/**
 * React compares keys within one array only, so the label buttons and the icon buttons of a row
 * can both use "Ready". Icon buttons have no label property, so their state or size goes into the
 * accessibility label, as in "Add, Loading".
 */
export const ButtonsSection = ({ color }: SectionProps) => (
  <CatalogueSection title="Buttons">
    {LOOKS.map((look) => (
      <CatalogueRow key={look} title={`App, ${look}`}>
        {APP_TONES.map((tone) => (
          <APPLabelButtonDWQ
            key={tone}
            variant={`${look}-${tone}`}
            size="medium"
            color={color}
            label={tone}
          />
        ))}
        {STATES.map((state) => (
          <APPLabelButtonDWQ
            key={nameOf(state)}
            variant={`${look}-default`}
            size="medium"
            color={color}
            label={nameOf(state)}
            LeadingIcon={PlusIcon}
            {...state}
          />
        ))}
        {STATES.map((state) => (
          <APPIconButtonDWQ
            key={nameOf(state)}
            variant={`${look}-default`}
            size="medium"
            color={color}
            Icon={PlusIcon}
            accessibilityLabel={`Add, ${nameOf(state)}`}
            {...state}
          />
        ))}
      </CatalogueRow>
    ))}
    <CatalogueRow title="App, sizes">
      {SIZES.map((size) => (
        <APPLabelButtonDWQ
          key={size}
          variant="primary-default"
          size={size}
          color={color}
          label={size}
          LeadingIcon={PlusIcon}
          TrailingIcon={CaretRightIcon}
        />
      ))}
      {SIZES.map((size) => (
        <APPIconButtonDWQ
          key={size}
          variant="secondary-default"
          size={size}
          color={color}
          Icon={PlusIcon}
          accessibilityLabel={`Add, ${size}`}
        />
      ))}
    </CatalogueRow>
    {LOOKS.map((look) => (
      <CatalogueRow key={look} title={`Back office, ${look}`}>
        {BACK_OFFICE_TONES.map((tone) => (
          <BOLabelButtonDWQ key={tone} variant={`${look}-${tone}`} size="medium" label={tone} />
        ))}
        <BOLabelButtonDWQ variant={`${look}-default`} size="medium" label="Disabled" isDisabled />
        <BOLabelButtonDWQ variant={`${look}-default`} size="medium" label="Loading" isLoading />
      </CatalogueRow>
    ))}
    <CatalogueRow title="Back office, sizes">
      {SIZES.map((size) => (
        <BOLabelButtonDWQ
          key={size}
          variant="secondary-default"
          size={size}
          label={size}
          LeadingIcon={PlusIcon}
        />
      ))}
      {SIZES.map((size) => (
        <BOIconButtonDWQ
          key={size}
          variant="secondary-default"
          size={size}
          Icon={PlusIcon}
          accessibilityLabel={`Add, ${size}`}
        />
      ))}
    </CatalogueRow>
  </CatalogueSection>
);
