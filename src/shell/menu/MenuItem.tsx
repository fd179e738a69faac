/*
 * Draws one row of the menu: the icon, the label and, for a count above zero, a badge. It knows
 * nothing of routes or of the store: the parent says whether the row is active, passes the count
 * and handles the press. The active row gets a still tint of the main colour, while the others
 * fade between two surface colours on hover.
 */
import { Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { NumberBadge } from '@/common/page/NumberBadge';
import { useSpokenCount } from '@/common/page/useSpokenCount';
import type { Design } from '@/core/model/records/organisation';
import { alpha } from '@/design-system/design/colorRules';
import { useBackgroundAnimation } from '@/design-system/hooks/animations';
import { useHover } from '@/design-system/hooks/useHover';
import { canUseHover } from '@/design-system/platformCapabilities';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { MenuEntry } from './menuEntries';

interface MenuItemProps {
  readonly entry: MenuEntry;
  readonly design: Design;
  readonly isActive: boolean;
  readonly count: number;
  readonly onPress: () => void;
}

export const MenuItem = ({ entry, design, isActive, count, onPress }: MenuItemProps) => {
  const t = useTranslate();
  const { mainColor } = design;
  const { Icon, iconSize = 25, isLarge, isSeparated } = entry;
  // The organisation's own text wins over the translation, so an entry has to bring either a label
  // or a labelKey.
  const label = entry.label ?? t(`global-user:menu-bar.header.${entry.labelKey}`);
  // The two halves belong together: the id goes on the badge, the rest on the Pressable, whose
  // aria-label would otherwise hide the drawn number from a screen reader.
  const { badgeId, spokenCount } = useSpokenCount(count);
  // The active row has its own background, so hover is off for it, as it is where the platform has
  // none.
  const { isHover, ...pointer } = useHover({ disableHover: !canUseHover || isActive });
  // Called for the active row too, since hooks must run on every render; its result is then left
  // unused.
  const background = useBackgroundAnimation({
    trigger: isHover,
    from: Look.color.surface,
    to: Look.color.touched,
  });

  return (
    <Pressable
      role="button"
      aria-label={isActive ? t('global-user:accessibilityState.checked', { label }) : label}
      onPress={onPress}
      {...spokenCount}
      {...pointer}
    >
      <Animated.View
        style={[
          styles.row,
          isSeparated && styles.separated,
          isActive ? { backgroundColor: alpha(mainColor, 0.07) } : background,
        ]}
      >
        <View style={styles.icon}>
          <Icon size={iconSize} color={mainColor} />
        </View>
        <Text
          style={[
            styles.label,
            { color: mainColor },
            isActive && styles.activeLabel,
            isLarge && styles.large,
          ]}
        >
          {label}
        </Text>
        {count > 0 && <NumberBadge id={badgeId} color={Look.color.danger} textColor="white" number={count} />}
      </Animated.View>
    </Pressable>
  );
};

/**
 * Where the row combines these, the later one wins: a separated row is at least 55 high, not 45.
 */
const styles = StyleSheet.create({
  row: { minHeight: 45, flexDirection: 'row', alignItems: 'center', paddingEnd: 16 },
  separated: { minHeight: 55, borderTopWidth: 1, borderTopColor: Look.color.line },
  icon: { width: 50, alignItems: 'center' },
  label: { flex: 1, ...Look.type.text },
  activeLabel: { fontWeight: 'bold' },
  large: Look.type.title,
});
