/*
 * Frames a feed item: a header with title, subtitle and date, then the body, then an optional
 * footer. The body becomes one large button when `onPress` is given and is otherwise left as it
 * is. The footer lies outside that button, so pressing its controls does not trigger the body's
 * action. A pin button joins the header if pinning is allowed and the item has a `pinnableId`.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { canPinItems } from '@/core/context/configuration/memberConfig';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { getShownFeedId } from '../useCurrentFeed';
import { PinButton } from './PinButton';

export interface WidgetsWrapperProps {
  /** What kind of item it is. */
  readonly title: string;
  /**
   * Trimmed and joined to the date by a dot; an empty part is dropped along with its separator.
   * "By Ann" and "today" give "By Ann · today", a date alone gives "today".
   */
  readonly subtitle?: string;
  readonly date?: string;
  /** The body has no title of its own. */
  readonly isTitleStrong?: boolean;
  /** Of the body; absent: the body has controls of its own, or leads nowhere. */
  readonly onPress?: () => void;
  /**
   * Accessible name of the body's button; it has no effect without `onPress`.
   */
  readonly pressLabel?: string;
  /** Given for what can be kept on top of its feed. */
  readonly pinnableId?: string;
  /** What people make of it, and say about it. */
  readonly footer?: ReactNode;
  readonly children?: ReactNode;
}

/** The card around each item of the feed. */
export const WidgetsWrapper = ({
  title,
  subtitle,
  date,
  isTitleStrong = false,
  onPress,
  pressLabel,
  pinnableId,
  footer,
  children,
}: WidgetsWrapperProps) => {
  const isLarge = useAppSelector(isLargeScreen);
  const mainColor = useAppSelector(getMainColor);
  // A first condition for the button to appear; `PinButton` checks separately whether this member
  // has rights over the feed.
  const canPin = useAppSelector(canPinItems);
  // The pin applies to the feed being shown, which is taken from the store and not from the item.
  const feedId = useAppSelector(getShownFeedId);
  return (
    <View role="article" aria-label={title} style={[styles.card, isLarge && styles.largeCard]}>
      <View style={styles.header}>
        <View style={styles.titles}>
          <View style={styles.kind}>
            <View style={[styles.bar, { backgroundColor: mainColor }]} />
            <Text
              role="heading"
              aria-level={3}
              numberOfLines={1}
              style={[styles.title, isTitleStrong && styles.strong]}
            >
              {title}
            </Text>
          </View>
          <Text style={styles.date}>{[subtitle?.trim(), date].filter(Boolean).join(' · ')}</Text>
        </View>
        {canPin && pinnableId ? <PinButton timelineActionCommonId={pinnableId} feedId={feedId} /> : null}
      </View>
      {onPress ? (
        <Pressable
          role="button"
          aria-label={pressLabel}
          onPress={onPress}
          style={({ pressed }) => pressed && styles.pressed}
        >
          {children}
        </Pressable>
      ) : (
        children
      )}
      {footer}
    </View>
  );
};

/**
 * Later entries in a style array win, so `largeCard` replaces the padding and bottom margin of
 * `card`, and `strong` the color of `title`. `flexShrink` lets a long title be cut to one line
 * beside the bar.
 */
const styles = StyleSheet.create({
  card: {
    gap: 14,
    padding: 16,
    marginBottom: 16,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  largeCard: { padding: 24, marginBottom: 20 },
  header: { flexDirection: 'row', gap: 12 },
  titles: { flex: 1, gap: 2 },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  bar: { width: 4, height: 16, borderRadius: Look.corner.round },
  title: { flexShrink: 1, ...Look.type.hint, fontWeight: '600', color: Look.color.hint },
  strong: { ...Look.type.title, color: Look.color.text },
  date: { ...Look.type.fact, color: Look.color.hint },
  pressed: { opacity: 0.7 },
});
