/*
 * Wraps a section of a page in a column with even gaps and, unless it is flat, in a padded white
 * card with a shadow. The head is drawn only for a title that isn't empty, in the client's main
 * color.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';

interface TeamCardProps {
  readonly title?: string;
  /**
   * Part of the head, so without a title it doesn't show.
   */
  readonly subtitle?: string;
  readonly onShowMorePress?: () => void;
  /** Where the page itself is white. */
  readonly isFlat?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

/** A white card, with the head of a section if it has a title. */
export const TeamCard = ({
  title,
  subtitle,
  onShowMorePress,
  isFlat = false,
  style,
  children,
}: TeamCardProps) => {
  const mainColor = useAppSelector(getMainColor);
  // Later styles win: what the caller passes overrides the card. A flat one keeps the gap of 12
  // but loses padding, corners, background and shadow.
  return (
    <View style={[styles.content, !isFlat && styles.card, style]}>
      {title ? (
        <View>
          <TitleWithShowMore title={title} color={mainColor} onShowMorePress={onShowMorePress} />
          {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
        </View>
      ) : null}
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  content: { gap: 12 },
  card: {
    padding: 16,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  subtitle: { marginStart: 14, ...Look.type.hint, color: Look.color.hint },
});
