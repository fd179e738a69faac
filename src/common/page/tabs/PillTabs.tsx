/*
 * Draws a bar of equally wide tabs with a white pill behind the active one. The parent owns
 * activeKey: a press just calls onChange, and the pill moves once the new key comes back as a
 * prop. The pill's place is animated as a tab index and multiplied by the measured width of a tab,
 * so a bar that changes its width needs no new animation.
 */
import { useEffect } from 'react';
import { Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { NumberBadge } from '@/common/page/NumberBadge';
import { ContrastEdge } from '@/design-system/accessibility/ContrastEdge';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { spring } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { useLayout } from '@/design-system/hooks/useLayout';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { BAR_MAX_FONT_MULTIPLIER } from '@/design-system/typography/fontTokens';

interface PillTab {
  readonly key: string;
  readonly title: string;
  /** What waits there. */
  readonly count?: number;
}

interface PillTabsProps {
  readonly tabs: readonly PillTab[];
  readonly activeKey: string;
  readonly onChange: (key: string) => void;
}

/**
 * The room between the bar's edge and the pill, on all sides. The bar's padding, the tab width and
 * the pill's corners all reckon with it.
 */
const GAP = 4;

/** A bar in which a white pill slides under the chosen name. */
export const PillTabs = ({ tabs, activeKey, onChange }: PillTabsProps) => {
  const { layout, onLayout } = useLayout();
  // The bar's padding comes off first: 308 with three tabs gives (308 - 8) / 3 = 100 each. A bar
  // with no width yet gives a negative number, and the pill is left out.
  const width = (layout.width - 2 * GAP) / tabs.length;
  // A key that is in none of the tabs gives -1, raised to 0 here: the pill then stands under the
  // first tab, though no tab is marked as selected.
  const index = Math.max(
    0,
    tabs.findIndex(({ key }) => key === activeKey),
  );
  // Counts in tabs, not in pixels: at 1.5 and a tab width of 100 the pill is shifted by 150,
  // halfway between the second and the third.
  const place = useAnimationValue(index);
  useEffect(() => {
    const animation = spring(place, {
      toValue: index,
      tension: 40,
      friction: 8,
      useNativeDriver: canUseNativeDriver,
    });
    animation.start();
    // Ends the spring under way before one to a newer index starts, and when the bar goes away.
    return () => animation.stop();
  }, [place, index]);
  return (
    <View role="tablist" onLayout={onLayout} style={styles.bar}>
      {width > 0 && (
        <Animated.View
          style={[styles.pill, { width, transform: [{ translateX: Animated.multiply(place, width) }] }]}
        >
          <ContrastEdge radius={HEIGHT / 2 - GAP} />
        </Animated.View>
      )}
      {tabs.map(({ key, title, count = 0 }) => (
        <Pressable
          key={key}
          role="tab"
          aria-selected={key === activeKey}
          onPress={() => onChange(key)}
          style={styles.tab}
        >
          <Text
            numberOfLines={2}
            maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER}
            style={[styles.title, key === activeKey && styles.active]}
          >
            {title}
          </Text>
          {count > 0 && (
            <NumberBadge number={count} color={Look.color.danger} textColor="white" style={styles.count} />
          )}
        </Pressable>
      ))}
    </View>
  );
};

/**
 * The bar's corners are 48 / 2 = 24, and the pill's are 24 - 4 = 20, so both curves run in
 * parallel. PillTabs can use it from above, since it reads it only when it renders.
 */
const HEIGHT = 48;

/**
 * The pill is absolute, so it takes no room from the tabs, and with top and bottom set it grows
 * along with the bar. It is drawn before the tabs and so lies beneath their names.
 */
const styles = StyleSheet.create({
  bar: {
    // Large letters need more.
    minHeight: HEIGHT,
    flexDirection: 'row',
    paddingHorizontal: GAP,
    borderRadius: HEIGHT / 2,
    backgroundColor: Look.color.softLine,
  },
  pill: {
    position: 'absolute',
    top: GAP,
    bottom: GAP,
    left: GAP,
    borderRadius: HEIGHT / 2 - GAP,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  tab: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 6,
    paddingVertical: GAP + 2,
  },
  count: { width: 20, height: 20 },
  title: {
    flexShrink: 1,
    ...Look.type.hint,
    fontWeight: '500',
    textAlign: 'center',
    color: Look.color.hint,
  },
  active: { color: Look.color.text, fontWeight: '600' },
});
