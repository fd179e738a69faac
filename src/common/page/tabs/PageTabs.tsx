import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { ContrastEdge } from '@/design-system/accessibility/ContrastEdge';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { BAR_MAX_FONT_MULTIPLIER } from '@/design-system/typography/fontTokens';

interface PageTab {
  readonly id: string;
  readonly title: string;
  readonly Icon?: IconComponent;
  /** What a screen reader says instead of the title. */
  readonly spokenTitle?: string;
  /** Something new waits there. */
  readonly hasNews?: boolean;
}

interface PageTabsProps {
  readonly tabs: readonly PageTab[];
  readonly activeId: string | undefined;
  readonly onPress: (id: string) => void;
  /** As wide as their names, for rows that have more room than tabs. */
  readonly isLoose?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** The parts of a page under their names: the one look of tabs that lead from page to page. */
export const PageTabs = ({ tabs, activeId, onPress, isLoose = false, style }: PageTabsProps) => {
  const mainColor = useAppSelector(getMainColor) ?? Look.color.text;
  if (!tabs.length) return null;
  return (
    <View role="tablist" style={[styles.row, style]}>
      {tabs.map(({ id, title, Icon, spokenTitle, hasNews }) => {
        const isActive = id === activeId;
        const color = isActive ? mainColor : Look.color.hint;
        return (
          <Pressable
            key={id}
            role="tab"
            aria-selected={isActive}
            aria-label={spokenTitle}
            onPress={() => onPress(id)}
            style={({ pressed }) => [
              styles.tab,
              isLoose ? styles.loose : styles.even,
              isActive && { borderBottomColor: mainColor },
              pressed && styles.pressed,
            ]}
          >
            {isActive && <ContrastEdge />}
            {Icon && <Icon size={18} color={color} />}
            <Text
              numberOfLines={1}
              maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER}
              style={[styles.title, { color }]}
            >
              {title}
            </Text>
            {hasNews && <View style={styles.news} />}
          </Pressable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tab: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    // The names keep their height whether or not the line beneath them shows.
    borderTopWidth: 3,
    borderTopColor: 'transparent',
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  // Each the same share of what the names leave free: a long one isn't cut beside a short one.
  even: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto', paddingHorizontal: 4 },
  loose: { paddingHorizontal: 16 },
  pressed: { opacity: 0.6 },
  // One weight in both states: a weight that changes makes the words jump.
  title: { flexShrink: 1, ...Look.type.hint, fontWeight: '600' },
  news: { width: 8, height: 8, borderRadius: Look.corner.round, backgroundColor: Look.color.danger },
});
