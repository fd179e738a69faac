/*
 * Draws each icon that the design system's icon module exports, as a small cell with three
 * renderings above its name. The list is taken from the module's exports when this module loads,
 * so a new export appears without an edit here.
 */
import { StyleSheet, View } from 'react-native';
import * as designSystemIcons from '@/design-system/icons/designSystemIcons';
import type { IconComponent } from '@/design-system/icons/types';
import { HStack } from '@/design-system/layout/HStack';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { CatalogueSection, type SectionProps } from '@/shell/catalogue/CatalogueSection';

/**
 * Each runtime export of that module is treated as an icon component, so it must export nothing
 * else.
 */
const icons = Object.entries(designSystemIcons) as [name: string, Icon: IconComponent][];

/**
 * The export name is the key, and loses its first 'Icon' for the label: 'BellIcon' reads 'Bell'.
 */
export const IconsSection = ({ color }: SectionProps) => (
  <CatalogueSection title="Icons">
    <HStack spacing="sm" flexWrap="wrap">
      {icons.map(([name, Icon]) => (
        <View key={name} style={styles.icon}>
          <HStack spacing="xs" alignItems="center">
            <Icon size={16} />
            <Icon size={32} />
            <Icon size={32} weight="fill" color={color} />
          </HStack>
          <Body type="medium-3" color={Tokens.color.text.neutral.secondary} numberOfLines={1}>
            {name.replace('Icon', '')}
          </Body>
        </View>
      ))}
    </HStack>
  </CatalogueSection>
);

const styles = StyleSheet.create({ icon: { width: 100, alignItems: 'center', gap: 4, overflow: 'hidden' } });
