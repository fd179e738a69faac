/*
 * Draws a bordered card with one sentence about when a session takes place, the day and the times
 * in bold. The words between them are translated, and the end is told only for a session shorter
 * than a day. Without a start date there is no card.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { LessonSession } from '@/core/model/records/tracks';
import { CalendarBlankIcon } from '@/design-system/icons/general/CalendarBlankIcon';
import { Look } from '@/design-system/tokens/look';
import dayjs, { type Dayjs } from '@/i18n/dates';
import { getLanguage } from '@/i18n/translator';
import { useTranslate } from '@/i18n/useTranslate';

interface SessionDateCardProps {
  readonly session: LessonSession;
  /**
   * Applied after the card's own style, so the caller's values win, such as another background.
   */
  readonly style?: StyleProp<ViewStyle>;
}

/** Where there is no room for one line, the times stand together on the second. */
const JOIN = '\u00a0';
/**
 * In some languages the time itself holds a space, as in "9:00 AM". That one is replaced too, or
 * the line could break inside the time.
 */
const formatTime = (date: string | Dayjs): string =>
  dayjs(date).locale(getLanguage()).format('LT').replaceAll(' ', JOIN);

/** "Fri 25 Dec from 09:00 to 12:00"; a session of a day or more tells only when it begins. */
export const StartDateCardIndicator = ({ session: { startDate, endDate }, style }: SessionDateCardProps) => {
  const t = useTranslate();
  if (!startDate) return null;
  const start = dayjs(startDate).locale(getLanguage());
  // Counts full spans of 24 hours, not calendar days: 22:00 to 02:00 gives 0 and shows both times,
  // while 09:00 to 09:00 on the next day gives 1 and shows the start alone.
  const isShort = endDate && dayjs(endDate).diff(start, 'day') < 1;
  // Marking the card as accessible makes it one element for screen readers, which read the
  // sentence as a whole instead of piece by piece.
  return (
    <View accessible style={[styles.card, style]}>
      <CalendarBlankIcon size={18} color={Look.color.hint} />
      <Text style={styles.text}>
        <Text style={styles.strong}>{start.format('ddd D MMM')}</Text>
        {` ${t(isShort ? 'global-user:fromTime' : 'global-user:atTime')}${JOIN}`}
        <Text style={styles.strong}>{formatTime(start)}</Text>
        {isShort && `${JOIN}${t('global-user:toTime')}${JOIN}`}
        {isShort && <Text style={styles.strong}>{formatTime(endDate)}</Text>}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderWidth: 1,
    borderColor: Look.color.line,
    borderRadius: Look.corner.field,
  },
  text: { flexShrink: 1, ...Look.type.hint, textAlign: 'center', color: Look.color.text },
  strong: { fontWeight: 'bold' },
});
