/*
 * Shows the colour scales, the headings and the body texts. Colors.client makes a scale from the
 * colour of the design, while the others are read from Colors by name, and the same strip draws
 * both kinds.
 */
import { View } from 'react-native';
import { HStack } from '@/design-system/layout/HStack';
import { VStack } from '@/design-system/layout/VStack';
import { type ColorScale, Colors } from '@/design-system/tokens/colors';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { Heading } from '@/design-system/typography/Heading';
import { CatalogueRow, CatalogueSection, type SectionProps } from '@/shell/catalogue/CatalogueSection';

/**
 * Draws one bar for each step, all equally wide through flex: 1. Hiding the overflow cuts the
 * outer bars to the rounded corners of the strip.
 */
const Scale = ({ scale }: { readonly scale: ColorScale }) => (
  <HStack flexGrow={1} flexBasis={280} borderRadius={Tokens.radius.sm} overflow="hidden">
    {Object.entries(scale).map(([step, color]) => (
      <View key={step} style={{ flex: 1, height: 32, backgroundColor: color }} />
    ))}
  </HStack>
);

/**
 * Drawn once for each of the two namespaces, which makes twelve headings.
 */
const LEVELS = [1, 2, 3, 4, 5, 6] as const;
/**
 * The three samples differ from one another in both weight and number.
 */
const TEXT_TYPES = ['regular-1', 'medium-2', 'bold-3'] as const;
const SAMPLE = 'Learn something every day';

/**
 * A missing colour reaches Colors.client as undefined, since no fallback is set here.
 */
export const FoundationsSection = ({ color }: SectionProps) => (
  <CatalogueSection title="Colours and type">
    <CatalogueRow title="The organisation's colour">
      <Scale scale={Colors.client(color)} />
    </CatalogueRow>
    <CatalogueRow title="Scales">
      {(['neutral', 'brand', 'blue', 'green', 'yellow', 'red', 'concept_ai'] as const).map((name) => (
        <Scale key={name} scale={Colors[name]} />
      ))}
    </CatalogueRow>
    {(['Ares', 'Vedo'] as const).map((namespace) => (
      <CatalogueRow key={namespace} title={`Headings "${namespace}"`}>
        <VStack>
          {LEVELS.map((level) => (
            <Heading key={level} namespace={namespace} level={level}>
              {SAMPLE}
            </Heading>
          ))}
        </VStack>
      </CatalogueRow>
    ))}
    <CatalogueRow title="Body">
      {TEXT_TYPES.map((type) => (
        <Body key={type} type={type}>
          {SAMPLE}
        </Body>
      ))}
    </CatalogueRow>
  </CatalogueSection>
);
