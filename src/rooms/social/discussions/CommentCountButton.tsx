/*
 * Draws a touchable comment icon, with an optional label and a badge for a count above zero. The
 * translated label also names the button for screen readers, so it has a name when only the icon
 * is seen.
 */
import { StyleSheet, Text } from 'react-native';
import { NumberBadge } from '@/common/page/NumberBadge';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { TvlCommentIcon } from '@/design-system/icons/product/TvlCommentIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface CommentCountButtonProps {
  readonly count: number;
  /**
   * Colours the icon, the label and the fill of the badge, whose number takes `ground` instead.
   * Undefined falls back to `Look.color.text`.
   */
  readonly ink: string | undefined;
  /** What the button stands on. */
  readonly ground: string | undefined;
  /**
   * Also places the badge: in the row after the label or, without one, laid over the upper corner
   * of the button.
   */
  readonly hasLabel: boolean;
  readonly onPress: () => void;
}

/** Leads to what is said about something, and tells how much that is. */
export const CommentCountButton = ({
  count,
  ink = Look.color.text,
  ground = Look.color.surface,
  hasLabel,
  onPress,
}: CommentCountButtonProps) => {
  const t = useTranslate();
  // A count of 3 adds ' (3)' to this in the spoken name; a count of 0 leaves the label alone.
  const label = t('global-user:lesson.chapter.header.btnForum');
  return (
    <AccessibleTouchable
      accessibilityRole="button"
      accessibilityLabel={count ? `${label} (${count})` : label}
      onPress={onPress}
      customWrapperStyle={[styles.button, hasLabel && styles.wideButton]}
    >
      <TvlCommentIcon size={24} color={ink} />
      {hasLabel && <Text style={[styles.label, { color: ink }]}>{label}</Text>}
      {count > 0 && (
        <NumberBadge number={count} color={ink} textColor={ground} style={!hasLabel && styles.badge} />
      )}
    </AccessibleTouchable>
  );
};

const styles = StyleSheet.create({
  button: { minWidth: 48, height: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  wideButton: { gap: 8, paddingHorizontal: 12 },
  badge: { position: 'absolute', top: 2, right: 0, width: 20, height: 20 },
  label: { ...Look.type.text, fontWeight: '600' },
});
