/*
 * Centres an icon on a coloured, slightly raised panel as wide as its parent.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { IconComponent } from '@/design-system/icons/types';
import { createElevationStyle } from './elevation';

interface IconPanelProps {
  readonly Icon: IconComponent;
  readonly iconSize?: number;
  /**
   * Has no default, as the panel does not grow with its icon. `style` comes last and can override
   * it, the colour and the shadow.
   */
  readonly height: number;
  readonly iconColor?: string;
  readonly panelColor?: string;
  readonly style?: StyleProp<ViewStyle>;
}

export const IconPanel = ({ Icon, iconSize = 65, height, iconColor, panelColor, style }: IconPanelProps) => (
  <View style={[styles.panel, createElevationStyle(3), { height, backgroundColor: panelColor }, style]}>
    <Icon size={iconSize} color={iconColor} />
  </View>
);

const styles = StyleSheet.create({
  panel: { width: '100%', alignItems: 'center', justifyContent: 'center', zIndex: 1 },
});
