import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ColorInput } from '@/design-system/design/colorRules';
import { Tab, type TabItem } from './Tab';

interface TabBarProps {
  readonly tabs: readonly TabItem[];
  readonly activeTabId?: string;
  readonly onTabPress: (id: string) => void;
  /** The organisation's colour; without it the bar is drawn in the product's own. */
  readonly color?: ColorInput;
  readonly isSmall?: boolean;
  readonly containerStyle?: StyleProp<ViewStyle>;
}

/** Joined buttons, of which one is active. */
export const TabBar = ({
  tabs,
  activeTabId,
  onTabPress,
  color,
  isSmall = false,
  containerStyle,
}: TabBarProps) => (
  <View style={[styles.bar, isSmall && styles.small, containerStyle]}>
    {tabs.map((tab, index) => (
      <Tab
        key={tab.id}
        tab={tab}
        color={tab.color ?? color}
        isActive={tab.id === activeTabId}
        isFirst={index === 0}
        isLast={index === tabs.length - 1}
        // Neighbours have a border in common, which shows the earlier one's colour.
        level={tabs.length - index}
        onPress={onTabPress}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', maxWidth: '100%', height: 48 },
  small: { height: 44 },
});
