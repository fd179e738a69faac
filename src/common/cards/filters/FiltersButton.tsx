/*
 * Draws a button with the number of filters set under filterKey and opens their bottom sheet.
 * Whether the sheet is open is state of the button itself; the filters live in the store, so the
 * badge keeps up while choices are made. The props it does not use for the button go on to the
 * sheet unchanged.
 */
import { useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { getNbFilters } from '@/core/context/appContextSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { FunnelIcon } from '@/design-system/icons/general/FunnelIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { ContentFiltersProps } from './ContentFilters';
import { ContentFiltersBottomSheet } from './ContentFiltersBottomSheet';

interface FiltersButtonProps extends Pick<ContentFiltersProps, 'filterKey' | 'hidden'> {
  /** How many capsules the filters leave. */
  readonly lessonCount?: number;
  /** Only the drawing, for headers. */
  readonly isIconOnly?: boolean;
  /**
   * Runs before the sheet opens, in addition to it; it can't prevent the opening.
   */
  readonly onPress?: () => void;
  readonly style?: StyleProp<ViewStyle>;
}

/** Opens the filters of a list, and tells how many are set. */
export const FiltersButton = ({ isIconOnly = false, onPress, style, ...filters }: FiltersButtonProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // Drives the spoken label, the filled funnel and the badge. With 3 filters set the label ends in
  // "(3)"; with none there is no number and no badge.
  const count = useAppSelector((state) => getNbFilters(state, filters.filterKey));
  const [isOpen, setIsOpen] = useState(false);
  const label = t('global-user:filters');
  // The sheet stands beside the Pressable, not inside it, and is mounted only while open, so each
  // opening starts afresh.
  return (
    <>
      <Pressable
        role="button"
        aria-label={count ? `${label} (${count})` : label}
        onPress={() => {
          onPress?.();
          setIsOpen(true);
        }}
        style={({ pressed }) => [styles.button, pressed && styles.pressed, style]}
      >
        <FunnelIcon size={22} color={mainColor} weight={count ? 'fill' : 'regular'} />
        {!isIconOnly && <Text style={[styles.label, { color: mainColor }]}>{label}</Text>}
        {count > 0 && (
          <View style={[styles.badge, { backgroundColor: mainColor }, isIconOnly && styles.corner]}>
            <Text allowFontScaling={false} style={[styles.count, { color: mainColorText }]}>
              {count}
            </Text>
          </View>
        )}
      </Pressable>
      {isOpen && <ContentFiltersBottomSheet {...filters} onClose={() => setIsOpen(false)} />}
    </>
  );
};

/**
 * The badge has a fixed height, which is why its number ignores the font scale. On the icon alone
 * it shrinks from 20 to 17 and sits in the corner; `corner` has to come after `badge` in the style
 * array to win.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    minWidth: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  pressed: { opacity: 0.6 },
  label: { ...Look.type.text, fontWeight: 'bold' },
  badge: {
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
  },
  corner: { position: 'absolute', top: 2, end: 2, minWidth: 17, height: 17 },
  count: { ...Look.type.fact, fontWeight: 'bold' },
});
