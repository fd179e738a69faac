/*
 * Puts the sections of the catalogue into one ordered list, each as a name with its component.
 * Whoever goes through the list can render any entry in the same way, because they all take the
 * same props.
 */
import type { ComponentType } from 'react';
import type { SectionProps } from '@/shell/catalogue/CatalogueSection';
import { AppKitSection } from './AppKitSection';
import { ButtonsSection } from './ButtonsSection';
import { DatesSection } from './DatesSection';
import { EarlierSection } from './EarlierSection';
import { FieldsSection } from './FieldsSection';
import { FormKitSection } from './FormKitSection';
import { FoundationsSection } from './FoundationsSection';
import { IconsSection } from './IconsSection';
import { NoticesSection } from './NoticesSection';
import { OverlaysSection } from './OverlaysSection';
import { SelectsSection } from './SelectsSection';
import { SmallControlsSection } from './SmallControlsSection';

/**
 * Ties a component to its name.
 */
interface CatalogueEntry {
  /**
   * A plain string: the compiler would accept two entries with the same name, so keep them
   * distinct by hand.
   */
  readonly name: string;
  /**
   * A component, not an element, so whoever renders it supplies the props. The capital lets it
   * serve as a JSX tag once destructured.
   */
  readonly Section: ComponentType<SectionProps>;
}

/** The page's sections in their order. A new family of controls gets a file and a line. */
export const sections: readonly CatalogueEntry[] = [
  { name: 'foundations', Section: FoundationsSection },
  { name: 'buttons', Section: ButtonsSection },
  { name: 'form-kit', Section: FormKitSection },
  { name: 'fields', Section: FieldsSection },
  { name: 'dates', Section: DatesSection },
  { name: 'selects', Section: SelectsSection },
  { name: 'small-controls', Section: SmallControlsSection },
  { name: 'app-kit', Section: AppKitSection },
  { name: 'notices', Section: NoticesSection },
  { name: 'overlays', Section: OverlaysSection },
  { name: 'earlier', Section: EarlierSection },
  { name: 'icons', Section: IconsSection },
];
