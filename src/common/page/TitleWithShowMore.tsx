/*
 * Heads a section with a colored bar, its title and a button that leads to the rest. The button
 * shows only with a handler and while `hideShowMore` is false. With large fonts it drops its words
 * and the arrow grows from 16 to 28.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CaretRightIcon } from '@/design-system/icons/general/CaretRightIcon';
import { Look } from '@/design-system/tokens/look';
import { useIsLargeFontSizeEnabled } from '@/design-system/typography/fontTokens';
import { useTranslate } from '@/i18n/useTranslate';

interface TitleWithShowMoreProps {
  /**
   * Also goes into the button's label for screen readers, which tells several such buttons on a
   * page apart.
   */
  readonly title: string;
  /** "12 capsules: Safety". */
  readonly narrowedTo?: string;
  /**
   * Shared by the bar, the narrowing and the button; the title keeps the usual text color.
   */
  readonly color?: string;
  readonly onShowMorePress?: () => void;
  /**
   * Wins over the handler: true hides the button even where `onShowMorePress` is given.
   */
  readonly hideShowMore?: boolean;
  /** How many are not shown; 0 says no number. */
  readonly nbrOfRemainingItems?: number;
}

/** The head of a section, with the way to all of it. */
export const TitleWithShowMore = ({
  title,
  narrowedTo,
  color,
  onShowMorePress,
  hideShowMore = false,
  nbrOfRemainingItems = 0,
}: TitleWithShowMoreProps) => {
  const t = useTranslate();
  // The arrow alone leaves the title its words.
  const hasWords = !useIsLargeFontSizeEnabled();
  return (
    <View style={styles.row}>
      <View style={[styles.bar, { backgroundColor: color }]} />
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
        {narrowedTo ? <Text style={{ color }}>: {narrowedTo}</Text> : null}
      </Text>
      {onShowMorePress && !hideShowMore && (
        <Pressable
          role="button"
          aria-label={t('global-user:accessibility.button.seeMore.custom', { content: title })}
          hitSlop={12}
          onPress={onShowMorePress}
          style={styles.more}
        >
          {hasWords && (
            <Text style={[styles.moreText, { color }]}>
              {t('global-user:showMore')}
              {nbrOfRemainingItems > 0 ? ` (${nbrOfRemainingItems})` : ''}
            </Text>
          )}
          <CaretRightIcon size={hasWords ? 16 : 28} color={color} />
        </Pressable>
      )}
    </View>
  );
};

/**
 * The title takes the free width, which puts the button at the end of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 36 },
  bar: { width: 4, height: 22, borderRadius: Look.corner.round },
  title: { flex: 1, ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  more: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  moreText: { ...Look.type.hint, fontWeight: '600' },
});
