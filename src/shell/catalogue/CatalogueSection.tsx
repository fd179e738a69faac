import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HStack } from '@/design-system/layout/HStack';
import { VStack } from '@/design-system/layout/VStack';
import { Tokens } from '@/design-system/tokens/tokens';
import { Heading } from '@/design-system/typography/Heading';
import { Label } from '@/design-system/typography/Label';

/** What every section of the page is given. */
export interface SectionProps {
  /** The main colour of the design that is shown. */
  readonly color?: string;
}

interface TitledProps {
  readonly title: string;
  readonly children: ReactNode;
}

/** One family of controls. */
export const CatalogueSection = ({ title, children }: TitledProps) => (
  <View role="region" aria-label={title} style={styles.section}>
    <Heading namespace="Vedo" level={2} style={styles.title}>
      {title}
    </Heading>
    <VStack spacing="xxl">{children}</VStack>
  </View>
);

/** A control in several variants, sizes or states, side by side as far as there is room. */
export const CatalogueRow = ({ title, children }: TitledProps) => (
  <VStack spacing="sm">
    <Label type="medium-3" color={Tokens.color.text.neutral.secondary}>
      {title}
    </Label>
    <HStack spacing="md" flexWrap="wrap" alignItems="center">
      {children}
    </HStack>
  </VStack>
);

const styles = StyleSheet.create({
  section: {
    padding: Tokens.spacing.lg,
    borderRadius: Tokens.radius.md,
    backgroundColor: Tokens.color.background.white,
    ...Tokens.shadow.soft,
  },
  title: { marginBottom: Tokens.spacing.lg },
});
