/*
 * A button for a header that shows how many battles are open and leaves it to the caller what a
 * press does. Large screens show the words and small ones an icon, with the count beside it in
 * both cases.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { TvlBattleIcon } from '@/design-system/icons/product/TvlBattleIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface BattleInProgressButtonProps {
  /**
   * Shown as it is, 0 included; the caller decides whether the button appears at all.
   */
  readonly count: number;
  readonly onPress: () => void;
}

/** Leads to the battles on this lesson that have no result yet. */
export const BattleInProgressButton = ({ count, onPress }: BattleInProgressButtonProps) => {
  const t = useTranslate();
  // The badge swaps the two colours, so that the count stands out from the label and the icon.
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const isLarge = useAppSelector(isLargeScreen);
  // Spoken together with the count on both screen sizes, since the icon alone says nothing to a
  // screen reader.
  const label = t('global-user:lesson.battle.battleInProgress');
  return (
    <Pressable
      role="button"
      aria-label={`${label} (${count})`}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      {isLarge ? (
        <Text style={[styles.label, { color: mainColorText }]}>{label}</Text>
      ) : (
        <TvlBattleIcon size={24} color={mainColorText} />
      )}
      <View style={[styles.badge, { backgroundColor: mainColorText }]}>
        <Text style={[styles.count, { color: mainColor }]}>{count}</Text>
      </View>
    </Pressable>
  );
};

/**
 * The button keeps at least 44 by 44 for the finger when only the icon shows. The badge has a
 * minimum width and grows with longer counts.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: 44,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 8,
  },
  pressed: { opacity: 0.6 },
  label: { ...Look.type.hint, fontWeight: 'bold' },
  badge: {
    minWidth: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 5,
    borderRadius: Look.corner.round,
  },
  count: { ...Look.type.fact, fontWeight: 'bold' },
});
