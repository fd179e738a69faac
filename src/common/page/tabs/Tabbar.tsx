/*
 * Draws a row of equally wide tabs, an optional icon above each title, and reports presses by id.
 * Which one is active is told by each tab's own isActive, not by one shared id, so it is for the
 * caller to set it on just one. Nothing is kept here: the bar changes when new props come in.
 */
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { createElevationStyle } from '@/common/page/elevation';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';

interface TabDescriptor {
  readonly id: string;
  readonly title: string;
  readonly isActive: boolean;
  readonly Icon?: IconComponent;
}

interface TabbarProps {
  readonly tabs?: readonly TabDescriptor[];
  readonly activeColor?: string;
  readonly inactiveColor?: string;
  readonly onTabPress: (id: string) => void;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * Without tabs the result is false, which React draws as nothing, so no empty bar with a shadow
 * stays behind.
 */
export const Tabbar = ({
  tabs = [],
  activeColor = Look.color.text,
  inactiveColor = Look.color.hint,
  onTabPress,
  style,
}: TabbarProps) =>
  tabs.length > 0 && (
    <View role="tablist" style={[styles.bar, style]}>
      {tabs.map(({ id, title, isActive, Icon }) => {
        // For icon and title. The line beneath takes activeColor or is transparent. The active tab
        // is also disabled, so pressing it again doesn't reach onTabPress.
        const color = isActive ? activeColor : inactiveColor;
        return (
          <Pressable
            key={id}
            role="tab"
            aria-selected={isActive}
            disabled={isActive}
            onPress={() => onTabPress(id)}
            style={({ pressed }) => [
              styles.tab,
              { borderBottomColor: isActive ? activeColor : 'transparent' },
              pressed && styles.pressed,
            ]}
          >
            {Icon && <Icon size={22} color={color} />}
            <Text numberOfLines={1} style={[styles.title, isActive && styles.activeTitle, { color }]}>
              {title}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );

/**
 * The line of 2 is there in both states and just changes its colour, so titles don't move up or
 * down. The zIndex lifts the bar over what follows it, which would otherwise cover its shadow.
 */
const styles = StyleSheet.create({
  bar: { zIndex: 1, flexDirection: 'row', backgroundColor: 'white', ...createElevationStyle(1) },
  tab: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    paddingHorizontal: 4,
    paddingVertical: 6,
    borderBottomWidth: 2,
  },
  pressed: { opacity: 0.6 },
  title: Look.type.hint,
  activeTitle: { fontWeight: 'bold' },
});
