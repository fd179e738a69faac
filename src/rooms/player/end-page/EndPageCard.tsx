/*
 * The common frame of the end page's cards: a rounded surface with an optional title above its
 * content. The title is either a plain head or, when a colour is given, a centred band across the
 * card. It is a heading for screen readers and can take their focus when the card appears.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { AccessibilityWrapper } from '@/design-system/accessibility/AccessibilityWrapper';
import { Look } from '@/design-system/tokens/look';

/**
 * Focus and the band's colours work through the title: without one, no head or band is drawn.
 */
interface EndPageCardProps {
  readonly title?: string;
  /** It begins a new step: whoever hears the page goes on there. */
  readonly takesFocus?: boolean;
  /** Colour of a band that carries the title. */
  readonly band?: string;
  /**
   * Colour of the title on the band; a plain head ignores it.
   */
  readonly bandText?: string;
  readonly children: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * With a band the body grows, so content can be centred in a card that is stretched in height.
 */
export const EndPageCard = ({
  title,
  takesFocus = false,
  band,
  bandText,
  children,
  style,
}: EndPageCardProps) => (
  <View style={[styles.card, style]}>
    {title ? (
      <AccessibilityWrapper
        focusOnMount={takesFocus}
        style={band ? [styles.band, { backgroundColor: band }] : styles.head}
      >
        <Text
          role="heading"
          aria-level={2}
          style={[styles.title, band && [styles.bandTitle, { color: bandText }]]}
        >
          {title}
        </Text>
      </AccessibilityWrapper>
    ) : null}
    <View style={[styles.body, !!title && !band && styles.belowHead, !!band && styles.growing]}>
      {children}
    </View>
  </View>
);

/**
 * The card clips what reaches over its edge, which gives the band its round upper corners. Under a
 * plain head the body's upper padding shrinks from 18 to 14; a band keeps the full 18.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: Look.corner.card, backgroundColor: Look.color.surface },
  head: { paddingHorizontal: 18, paddingTop: 18 },
  band: { minHeight: 56, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 18 },
  title: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  bandTitle: { ...Look.type.title, textAlign: 'center' },
  body: { padding: 18, gap: 14 },
  belowHead: { paddingTop: 14 },
  growing: { flexGrow: 1 },
});
