/*
 * Shows the earlier generation of texts, buttons and tags, without any state of its own. The texts
 * come from whatever the typography module exports, and the buttons and tags from the lists of
 * variants, sizes and states. The colour goes to the app buttons and the tags, but not to the back
 * office buttons.
 */
import { AppButton, AppIconButton, BOButton, BOIconButton } from '@/design-system/earlier/buttons';
import { Tag } from '@/design-system/earlier/Tag';
import { colors } from '@/design-system/earlier/tokens';
import * as typography from '@/design-system/earlier/typography';
import { PlusIcon } from '@/design-system/icons/general/PlusIcon';
import { StarIcon } from '@/design-system/icons/general/StarIcon';
import { CatalogueRow, CatalogueSection, type SectionProps } from '@/shell/catalogue/CatalogueSection';

/**
 * Used for the label and icon buttons of both families, so a variant added here has to be known to
 * all four components.
 */
const VARIANTS = ['primary', 'secondary', 'link'] as const;
/**
 * The largest size is 'big' here, while the sections of the newer buttons and fields say 'large',
 * so their lists cannot simply be shared.
 */
const SIZES = ['big', 'medium', 'small'] as const;
const STATES = [{}, { isLoading: true }, { isDisabled: true }] as const;
/**
 * Every value that the module exports is rendered as a component around its own name. A constant
 * exported there would therefore break this row, whereas a type leaves no entry.
 */
const TEXTS = Object.entries(typography);

/**
 * { isDisabled: true } gives "Disabled" and {} gives "Ready". The name is both the React key and
 * the text on the button.
 */
const nameOf = (state: object): string => Object.keys(state)[0]?.slice(2) ?? 'Ready';

/**
 * The purple is used only when no colour is passed. The last tag has no text, to show an icon
 * standing alone.
 */
export const EarlierSection = ({ color = colors.purple.$60 }: SectionProps) => (
  <CatalogueSection title="Earlier texts, buttons and tags">
    <CatalogueRow title="Texts">
      {TEXTS.map(([name, Text]) => (
        <Text key={name}>{name}</Text>
      ))}
    </CatalogueRow>
    {VARIANTS.map((variant) => (
      <CatalogueRow key={variant} title={`App, ${variant}`}>
        {STATES.map((state) => (
          <AppButton key={nameOf(state)} variant={variant} color={color} IconLeft={PlusIcon} {...state}>
            {nameOf(state)}
          </AppButton>
        ))}
        {SIZES.map((size) => (
          <AppButton key={size} variant={variant} color={color} size={size}>
            {size}
          </AppButton>
        ))}
        {SIZES.map((size) => (
          <AppIconButton
            key={size}
            variant={variant}
            color={color}
            size={size}
            Icon={StarIcon}
            accessibilityLabel={`Favourite, ${variant}, ${size}`}
          />
        ))}
      </CatalogueRow>
    ))}
    {VARIANTS.map((variant) => (
      <CatalogueRow key={variant} title={`Back office, ${variant}`}>
        {STATES.map((state) => (
          <BOButton key={nameOf(state)} variant={variant} size="medium" {...state}>
            {nameOf(state)}
          </BOButton>
        ))}
        {SIZES.map((size) => (
          <BOIconButton
            key={size}
            variant={variant}
            size={size}
            Icon={StarIcon}
            accessibilityLabel={`Back office favourite, ${variant}, ${size}`}
          />
        ))}
      </CatalogueRow>
    ))}
    <CatalogueRow title="Tags">
      {SIZES.map((size) => (
        <Tag key={size} size={size} color={color} Icon={StarIcon}>
          {size}
        </Tag>
      ))}
      {SIZES.map((size) => (
        <Tag key={size} size={size} color={color} variant="secondary" Icon={StarIcon}>
          {size}
        </Tag>
      ))}
      <Tag color={color} Icon={StarIcon} />
    </CatalogueRow>
  </CatalogueSection>
);
